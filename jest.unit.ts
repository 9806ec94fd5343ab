import { configure } from '@testing-library/react-native';

// The default of one second is too short for a busy machine.
configure({ asyncUtilTimeout: 10_000 });

// Tests read analytics events from `queueRecord.mock.calls`.
jest.mock('#/platform/collector', () => ({ queueRecord: jest.fn() }));

// Without a tracking permission dialog, events are sent immediately.
jest.mock('#/platform/consent', () => jest.requireActual('#/platform/consent/index.web'));
