import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { store } from '#/core/store';
import { setCountry } from '#/core/store/auth';
import { crashReports } from '#/platform/crashReports';
import { remoteConfig } from '#/platform/remoteConfig';

import { fetchRemoteConfig, useFetchRemoteConfig } from './remoteConfig';

jest.spyOn(crashReports, 'capture').mockImplementation();

const order = (...methods: string[]) => methods.map((method) => ({ method, enabled: true }));
const ordered = (countries?: object) => ({
  paymentMethodOrder: JSON.stringify({ countries }),
});
const answer = (values: Record<string, unknown> | Error) =>
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    if (values instanceof Error) throw values;
    return Response.json(values);
  });
const inForce = () => store.getState().auth.remoteConfig;
const paymentsOrder = () => store.getState().cart.paymentsOrder;

test('an answer replaces the record and orders the payment methods of the country', async () => {
  store.dispatch(setCountry('qa'));
  const countries = { ae: [null, ...order('tabby')], bh: order('tap') };
  answer({ videoCallFlag: '1', paymentMethodOrder: JSON.stringify({ countries }) });
  await fetchRemoteConfig();

  expect(inForce()).toMatchObject({ videoCallFlag: '1', new_app_enabled: '1' });
  expect(inForce().pdpShareSettings?.queryParams).toMatch(
    /^adj_t=\w{7}&adj_deep_link=zivovudaridevavid%3A%2F%2F$/,
  );
  expect(paymentsOrder()).toEqual(['tabby']);
});

test('an answer without an order of payments leaves the one in force to every country', async () => {
  answer({});
  store.dispatch(setCountry('bh'));
  await fetchRemoteConfig();
  expect(paymentsOrder()).toEqual(['tap']);
});

test.each([
  ['is not readable', { videoCallFlag: '0', pdpShareSettings: '{' }],
  ['orders the payments of another country by nothing', ordered({ om: ['tap'] })],
  ['orders payments for no country', ordered(undefined)],
  ['does not come', new Error('Network request failed')],
])('nothing changes when the answer %s', async (_, values) => {
  const before = inForce();
  answer(values);
  await fetchRemoteConfig();
  expect(inForce()).toBe(before);
  expect(paymentsOrder()).toEqual(['tap']);
});

test('it is asked for at the start and in each new country', () => {
  const fetchAndActivate = jest.spyOn(remoteConfig, 'fetchAndActivate').mockResolvedValue();
  renderHook(useFetchRemoteConfig, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  expect(fetchAndActivate).toHaveBeenCalledTimes(1);
  act(() => void store.dispatch(setCountry('om')));
  expect(fetchAndActivate).toHaveBeenCalledTimes(2);
});
