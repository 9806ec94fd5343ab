import { timeoutManager } from '@tanstack/react-query';
import { configure } from '@testing-library/react-native';

// Otherwise Jest waits five minutes for the last queries to be garbage-collected.
timeoutManager.setTimeoutProvider({
  setTimeout: (callback, delay) => {
    const timer = setTimeout(callback, delay);
    timer.unref?.();
    return timer;
  },
  clearTimeout,
  setInterval,
  clearInterval,
});

// The default of one second is too short for a busy machine.
configure({ asyncUtilTimeout: 10_000 });

// Tests read analytics events from `queueRecord.mock.calls`.
jest.mock('#/platform/collector', () => ({ queueRecord: jest.fn() }));

// Without a tracking permission dialog, events are sent immediately.
jest.mock('#/platform/consent', () => jest.requireActual('#/platform/consent/index.web'));
