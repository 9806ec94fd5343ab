import { outbox } from '../../backend/shop/outbox';
import { signIn, testBackend } from '../../backend/testing';
import { store } from '#/core/store';
import { setCountry, setUserToken } from '#/core/store/auth';

import { getTovraData, getTovraScreen, getTovraTransactions, verifyOtpTovra } from './tovra';

const backend = testBackend();
const contact = { country: 'om', MobileNumber: '92123456' };

beforeEach(() => {
  store.dispatch(setCountry('om'));
  store.dispatch(setUserToken(signIn(backend.shop, 'yousef@example.com')));
});

test('a membership is found by mobile number, linked with a code, and loaded', async () => {
  expect((await getTovraScreen(contact)).data?.screen).toBe('OtpScreen');
  expect((await verifyOtpTovra({ ...contact, PIN: 'x' })).success).toBe(false);
  const [PIN = ''] = /\d{5}/.exec(outbox(backend.shop)[0]?.text ?? '') ?? [];
  expect(await verifyOtpTovra({ ...contact, PIN })).toEqual({
    success: true,
    data: null,
    error: null,
  });

  const member = { country: 'om', tovraNumber: '7100098834' };
  expect((await getTovraData(member)).data).toMatchObject({
    AvailablePoints: 180,
    TovraId: '7100098834',
  });
  expect((await getTovraTransactions({ ...member, ...contact })).data).toMatchObject([
    { type: 'reward', Points: 180 },
  ]);
});

test('only status 201 counts as a success', async () => {
  globalThis.fetch = async () =>
    Response.json({ screen: 'OtpScreen', data: { AvailablePoints: 1 } });
  const member = { country: 'om', tovraNumber: '1' };
  const results = await Promise.all([
    getTovraScreen(contact),
    verifyOtpTovra({ ...contact, PIN: '12345' }),
    getTovraData(member),
    getTovraTransactions({ ...member, ...contact }),
  ]);
  expect(results.map(({ success }) => success)).toEqual([false, false, false, false]);
});
