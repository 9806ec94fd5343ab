const { setFlagsFromString } = require('node:v8');
const { runInNewContext } = require('node:vm');

const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');

// Jest ends a worker by removing its message listener, and waits 500 ms for it to exit. That’s too short to
// free the memory of the whole app, so the operating system does that.
if (process.send) {
  process.on(
    'removeListener',
    (event) => event === 'message' && process.kill(process.pid, 'SIGKILL'),
  );
}

setFlagsFromString('--expose-gc');
const collectGarbage = runInNewContext('gc');

/** Frees the memory of each test file. Otherwise, a worker grows until it can’t exit in time. */
module.exports = class extends ReactNativeEnvironment {
  timers = [];

  async setup() {
    await super.setup();
    for (const name of ['setTimeout', 'setInterval']) {
      this.global[name] = new Proxy(this.global[name], {
        apply: (start, _, args) => {
          const timer = start(...args);
          this.timers.push(timer);
          return timer;
        },
      });
    }
  }

  async teardown() {
    // The query cache sets timers of several minutes, which keep all modules in memory.
    this.timers.forEach(clearTimeout);
    this.timers = [];
    await super.teardown();
    collectGarbage();
  }
};
