const NativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');

// Jest ends a worker by removing its message listener, and waits 500 ms for it to exit. That’s too short to
// free the memory of the whole app, so the operating system does that. Disconnects first, because Jest reports
// an error if it can’t reach a connected worker.
if (process.send) {
  process.on('removeListener', (event) => event === 'message' && process.disconnect());
  process.on('disconnect', () => setTimeout(() => process.kill(process.pid, 'SIGKILL'), 50));
}

module.exports = class extends NativeEnvironment {
  constructor(...args) {
    super(...args);
    // Stops the app after its last test. Otherwise, its timers would run during the tests of the next file.
    for (const name of ['setTimeout', 'setInterval', 'setImmediate']) {
      const schedule = this.global[name];
      this.global[name] = (callback, ...rest) =>
        schedule((...params) => this.context && callback(...params), ...rest);
    }
  }
};
