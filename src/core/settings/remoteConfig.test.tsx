import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { store } from '#/core/store';
import { setCountry } from '#/core/store/auth';
import { crashReports } from '#/platform/crashReports';
import { remoteConfig } from '#/platform/remoteConfig';

import { fetchRemoteConfig, useFetchRemoteConfig } from './remoteConfig';

jest.spyOn(crashReports, 'capture').mockImplementation();

const order = (...methods: string[]) => methods.map((method) => ({ method, enabled: true }));
const withPaymentOrder = (countries?: object) => ({
  paymentMethodOrder: JSON.stringify({ countries }),
});
const mockResponse = (values: Record<string, unknown> | Error) =>
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    if (values instanceof Error) throw values;
    return Response.json(values);
  });
const getConfig = () => store.getState().auth.remoteConfig;
const getPaymentsOrder = () => store.getState().cart.paymentsOrder;

test('fetchRemoteConfig replaces the config and applies the payment method order', async () => {
  store.dispatch(setCountry('qa'));
  const countries = { ae: [null, ...order('tabby')], bh: order('tap') };
  mockResponse({ videoCallFlag: '1', paymentMethodOrder: JSON.stringify({ countries }) });
  await fetchRemoteConfig();

  expect(getConfig()).toMatchObject({ videoCallFlag: '1', new_app_enabled: '1' });
  expect(getConfig().pdpShareSettings?.queryParams).toMatch(
    /^adj_t=\w{7}&adj_deep_link=zivovudaridevavid%3A%2F%2F$/,
  );
  expect(getPaymentsOrder()).toEqual(['tabby']);
});

test('a config without a payment method order keeps the previous one', async () => {
  mockResponse({});
  store.dispatch(setCountry('bh'));
  await fetchRemoteConfig();
  expect(getPaymentsOrder()).toEqual(['tap']);
});

test.each([
  ['contains invalid JSON', { videoCallFlag: '0', pdpShareSettings: '{' }],
  ['has an invalid payment method order for another country', withPaymentOrder({ om: ['tap'] })],
  ['has a payment method order without countries', withPaymentOrder(undefined)],
  ['fails to load', new Error('Network request failed')],
])('the config stays unchanged if the response %s', async (_, values) => {
  const before = getConfig();
  mockResponse(values);
  await fetchRemoteConfig();
  expect(getConfig()).toBe(before);
  expect(getPaymentsOrder()).toEqual(['tap']);
});

test('useFetchRemoteConfig fetches on mount and when the country changes', () => {
  const fetchAndActivate = jest.spyOn(remoteConfig, 'fetchAndActivate').mockResolvedValue();
  renderHook(useFetchRemoteConfig, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  expect(fetchAndActivate).toHaveBeenCalledTimes(1);
  act(() => void store.dispatch(setCountry('om')));
  expect(fetchAndActivate).toHaveBeenCalledTimes(2);
});
