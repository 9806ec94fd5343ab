import { signInAsync } from 'expo-apple-authentication';

import { signInWith } from '.';

jest.mock('expo-apple-authentication', () => ({
  ...jest.requireActual('expo-apple-authentication'),
  signInAsync: jest.fn(() => new Promise(() => {})),
}));

test('a double tap opens one sign-in dialog; a later tap works even if the first one never ended', () => {
  jest.useFakeTimers();
  void signInWith('apple');
  void signInWith('apple');
  expect(signInAsync).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(5000);
  void signInWith('apple');
  expect(signInAsync).toHaveBeenCalledTimes(2);
});
