// Whatever a test leaves waiting ends with its file: it would run in the middle of the next one, without its modules.
const waiting = new Set();
globalThis.setTimeout = new Proxy(globalThis.setTimeout, {
  apply(start, self, details) {
    const timer = Reflect.apply(start, self, details);
    waiting.add(timer);
    return timer;
  },
});
afterAll(() => waiting.forEach((timer) => clearTimeout(timer)));
