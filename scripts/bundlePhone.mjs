// Simulates a phone without native code, on which a bundle can run.
import vm from 'node:vm';

/** Stands in for native code: has every property, and each can be called. */
export function standIn(name) {
  const members = new Map();
  return new Proxy(function () {}, {
    get(native, key) {
      if (key === Symbol.toPrimitive) return () => 0;
      if (key === 'prototype') return native.prototype;
      if (typeof key === 'symbol' || key === 'then' || key === 'toJSON') return undefined;
      if (!members.has(key)) members.set(key, standIn(`${name}.${key}`));
      return members.get(key);
    },
    set: (_, key, value) => Boolean(members.set(key, value)),
    apply: () => (name.endsWith('Async') ? Promise.resolve(null) : standIn(`${name}()`)),
    construct: () => standIn(`new ${name}`),
    has: () => true,
  });
}

/** Native modules by name. `ExpoGo` is missing, as on customers' phones. */
const modulesBy = (make) =>
  new Proxy(
    {},
    {
      get(modules, name) {
        if (typeof name === 'symbol' || name === 'ExpoGo') return undefined;
        return (modules[name] ??= make(name));
      },
    },
  );

class EventEmitter {
  addListener() {
    return { remove() {} };
  }
  removeListener() {}
  removeAllListeners() {}
  emit() {}
}
class SharedObject extends EventEmitter {}
class SharedRef extends SharedObject {}
class NativeModule extends EventEmitter {}

const makeExpoModule = (name, own = {}) =>
  new Proxy(new NativeModule(), {
    get(module, key) {
      if (key in own) return own[key];
      if (key in module || typeof key === 'symbol') return module[key];
      return /^[A-Z]/.test(key) ? class extends SharedObject {} : standIn(`${name}.${key}`);
    },
  });

/**
 * @param modules React's native modules that need a real implementation; null for those that the phone lacks.
 * @param expoModules the same for Expo's native modules.
 */
export function createPhone({ modules = {}, expoModules = {}, ...own } = {}) {
  const phone = {
    ...{
      console: { ...console, error() {}, warn() {} },
      performance,
      queueMicrotask,
      TextDecoder,
      TextEncoder,
    },
    ...{ atob, btoa, setTimeout, clearTimeout, setInterval, clearInterval, setImmediate, clearImmediate },
    HermesInternal: { getRuntimeProperties: () => ({}), hasPromise: () => true },
    nativePerformanceNow: () => performance.now(),
    nativeLoggingHook() {},
    nativeModuleProxy: modulesBy((name) => (name in modules ? modules[name] : standIn(name))),
    nativeFabricUIManager: standIn('nativeFabricUIManager'),
    nativeRuntimeScheduler: standIn('nativeRuntimeScheduler'),
    RN$Bridgeless: true,
    RN$registerCallableModule() {},
    __nativeComponentRegistry__hasComponent: () => true,
    __workletsModuleProxy: standIn('worklets'),
    __reanimatedModuleProxy: standIn('reanimated'),
    expo: {
      ...{ EventEmitter, SharedObject, SharedRef, NativeModule },
      modules: modulesBy((name) =>
        expoModules[name] === null ? undefined : makeExpoModule(name, expoModules[name]),
      ),
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    },
    ...own,
  };
  phone.global = phone.globalThis = phone.self = phone.window = phone;
  return phone;
}

export const runCode = (phone, code) =>
  vm.runInContext(code, vm.createContext(phone), { filename: 'bundle' });
