import { fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { renderWithProviders } from '#/components/testing';
import { device } from '#/platform/device';
import { getScreensAndSettings } from '#/services/content';

import { testBackend } from '../../../backend/testing';
import { ForceUpdateScreen } from './ForceUpdateScreen';

testBackend();

test('an unsupported version has to be updated in the app store', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  await getScreensAndSettings({ country: 'ae', language: 'en' });
  const { rerender } = renderWithProviders(<ForceUpdateScreen />);
  expect(screen.queryByText('Time for an update')).toBeNull();

  jest.replaceProperty(device, 'appVersion', '0.9.0');
  rerender(<ForceUpdateScreen />);
  fireEvent.press(screen.getByRole('button', { name: 'UPDATE NOW' }));
  expect(openURL).toHaveBeenCalledWith(expect.stringContaining('/web/ae/en/'));
});
