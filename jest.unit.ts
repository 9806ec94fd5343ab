import { configure } from '@testing-library/react-native';

// A busy machine may take longer than the second that is usual to wait for something on the screen.
configure({ asyncUtilTimeout: 10_000 });

// Tests look at what the app would report in `queueRecord.mock.calls`.
jest.mock('#/platform/collector', () => ({ queueRecord: jest.fn() }));

// Nobody is asked whether adverts may follow.
jest.mock('#/platform/consent', () => jest.requireActual('#/platform/consent/index.web'));
