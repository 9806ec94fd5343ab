// Jest ends a worker by removing its message listener, and waits 500 ms for it to exit. That’s too short to
// free the memory of the whole app, so the operating system does that.
if (process.send) {
  process.on(
    'removeListener',
    (event) => event === 'message' && process.kill(process.pid, 'SIGKILL'),
  );
}

module.exports = require('@react-native/jest-preset/jest/react-native-env');
