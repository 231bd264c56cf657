// Clears the timers that are left at the end of a test file. They would run during the next one, without their modules.
const waiting = new Set();
globalThis.setTimeout = new Proxy(globalThis.setTimeout, {
  apply(start, self, details) {
    const timer = Reflect.apply(start, self, details);
    waiting.add(timer);
    return timer;
  },
});
afterAll(() => waiting.forEach((timer) => clearTimeout(timer)));
