import { configure } from '@testing-library/react-native';

// The default of one second is too short for a busy machine.
configure({ asyncUtilTimeout: 10_000 });

// Responses of the backend update components at any time, not only while a test waits for them.
beforeAll(() => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
});

// Tests read analytics events from `queueRecord.mock.calls`.
jest.mock('#/platform/collector', () => ({ queueRecord: jest.fn() }));

// Without a tracking permission dialog, events are sent immediately.
jest.mock('#/platform/consent', () => jest.requireActual('#/platform/consent/index.web'));
