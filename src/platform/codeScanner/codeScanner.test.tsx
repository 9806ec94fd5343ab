import { act, render, screen } from '@testing-library/react-native';
import { type PermissionResponse, PermissionStatus } from 'expo';
import { Text } from 'react-native';

import { CodeScanner } from './index';

const mockCamera = { get: jest.fn(), request: jest.fn() };

jest.mock('expo-camera', () => ({
  CameraView: 'CameraView',
  useCameraPermissions: jest.requireActual('expo').createPermissionHook({
    getMethod: () => mockCamera.get(),
    requestMethod: () => mockCamera.request(),
  }),
}));

const { UNDETERMINED, DENIED, GRANTED } = PermissionStatus;
const respond = (status: PermissionStatus, canAskAgain = true): PermissionResponse => ({
  status,
  canAskAgain,
  granted: status === GRANTED,
  expires: 'never',
});

test.each([
  ['requested the first time', respond(UNDETERMINED), 1],
  ['requested again after a refusal', respond(DENIED), 1],
  ['not requested if it’s blocked', respond(DENIED, false), 0],
  ['not requested if it’s granted', respond(GRANTED), 0],
])('camera access is %s', async (_case, permission, requestCount) => {
  mockCamera.get.mockResolvedValue(permission);
  // A refusal must not lead to another request.
  mockCamera.request.mockReset().mockResolvedValue(respond(DENIED));
  render(<CodeScanner onScan={() => {}} fallback={<Text>No access</Text>} />);
  await act(async () => {});
  expect(mockCamera.request).toHaveBeenCalledTimes(requestCount);
  expect(screen.queryByText('No access') === null).toBe(permission.granted);
});
