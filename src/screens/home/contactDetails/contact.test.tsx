import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { IS_OPEN_EMAIL_MOBILE_POPUP } from '#/core/constants/storageKeys';
import { store } from '#/core/store';
import { setCountry } from '#/core/store/auth';
import { queueRecord } from '#/platform/collector';
import { getScreensAndSettings } from '#/services/content';

import { testBackend } from '../../../../backend/testing';
import { EmailMobPopup } from './EmailMobPopup';

testBackend();

const type = (field: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(new RegExp(`^${field}`)), text);
const submit = () => fireEvent.press(screen.getByRole('button', { name: 'SUBMIT' }));

test('the contact form validates its fields and sends the number in international format', async () => {
  store.dispatch(setCountry('bh'));
  await getScreensAndSettings({ language: 'en', country: 'bh' });
  renderWithProviders(<EmailMobPopup onClose={() => {}} />);
  expect(await IS_OPEN_EMAIL_MOBILE_POPUP.get()).toBe(false);

  submit();
  screen.getByText('Please enter your mobile number');
  type('Please enter your mobile here', ' 1234 ');
  expect(screen.queryByText('Please enter your mobile number')).toBeNull();
  submit();
  screen.getByText('Please enter a valid Bahraini mobile number');
  type('Please enter your mobile here', ' +97336001234 ');
  submit();
  screen.getByText('Please enter your email address');
  type('Please enter your email here', 'lina@mail');
  submit();
  screen.getByText('Please enter a valid email address');
  type('Please enter your email here', 'lina+home@mail.com');

  jest.useFakeTimers();
  submit();
  await act(() => jest.advanceTimersByTimeAsync(2000));
  jest.useRealTimers();
  screen.getByText('Thank you for sharing your details');
  await act(async () => {});
  expect(jest.mocked(queueRecord).mock.calls).toContainEqual([
    'marketing',
    expect.objectContaining({
      event: 'App Launch',
      payload: { mobile: '97336001234', email: 'lina+home@mail.com' },
    }),
  ]);
});
