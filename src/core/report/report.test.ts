import { USER_PROFILE, VL_ONLINE_AUTH_TOKEN } from '#/core/constants/storageKeys';
import type { UserProfile } from '#/core/records/customer';
import { store } from '#/core/store';
import { setLanguage } from '#/core/store/auth';
import { crashReports } from '#/platform/crashReports';
import { toast } from '#/platform/toast';

import {
  apiResponseLog,
  errorToast,
  logError,
  showFeedbackToast,
  showToast,
  successToast,
  warningToast,
} from '.';

const capture = jest.spyOn(crashReports, 'capture').mockImplementation();

const reported = async () => {
  await new Promise(setImmediate);
  return capture.mock.lastCall?.[1];
};

beforeEach(async () => {
  jest.clearAllMocks();
  await VL_ONLINE_AUTH_TOKEN.remove();
});

describe('a failed call of a service', () => {
  test('is only noted when it is given in place of the answer', async () => {
    apiResponseLog('VIEW_CART', {}, new Error('Lost'));
    expect(await reported()).toBeUndefined();
  });

  test('is reported with its input and answer', async () => {
    const answer = { success: false, b: 3 };
    apiResponseLog('VIEW_CART', { a: 1, b: 2 }, answer, { message: 'Declined' });
    expect(await reported()).toEqual({
      extra: { a: 1, b: 3, success: false },
      tags: { url: 'VIEW_CART', id: 'Guest', phoneNumber: null },
    });
    expect(capture.mock.lastCall?.[0]).toEqual(new Error('Declined'));
  });

  test.each([
    [{ order_token: 'o1', savedCardNo: '1', 'vlrc-token': 't', cvv2: 1, isCvcTyped: true }, {}],
    [{ otp: '12345', giftPin: 1, newPassword: 'p', oldPin: 1 }, {}],
    [{ shippingAddress: 1, methodCode: 'duduzov', opinion: 2 }, undefined],
    [
      { body: '{"cardInfo":{"cardNo":"1"},"device":"phone"}', list: [{ sku: 'S1', pin: 1 }] },
      { body: '{"device":"phone"}', list: [{ sku: 'S1' }] },
    ],
    [
      { note: 'paid with 5123 4500 0000 0008', amount: 5123450000000008, total: 512345 },
      { note: 'paid with [hidden]', amount: '[hidden]', total: 512345 },
    ],
    [{ path: '/reset?token=a1&step=2' }, { path: '/reset?token=[hidden]&step=2' }],
  ])('keeps what is secret in %j to itself', async (params: object, told) => {
    apiResponseLog('PLACE_ORDER', { input: params }, {}, new Error('No answer from ?token=a1'));
    expect((await reported())?.extra).toEqual({ input: told ?? params });
    expect(capture.mock.lastCall?.[0]).toEqual(new Error('No answer from ?token=[hidden]'));
  });
});

test('a report tells who was signed in', async () => {
  const profile = {
    _id: 'c7',
    email: 'noor@example.com',
    currentSelectedCountry: 'bh',
    country: [
      { code: 'ae', data: { basicInfo: { mobile: '501234567' } } },
      { code: 'bh', data: { basicInfo: { mobile: '36001234' } } },
    ],
  };
  await VL_ONLINE_AUTH_TOKEN.set('bearer');
  await USER_PROFILE.set(profile as UserProfile);

  logError(new Error('Lost'));
  expect((await reported())?.tags).toEqual({
    id: 'c7',
    email: 'noor@example.com',
    phoneNumber: '36001234',
  });
});

test('toasts say what went wrong in the language of the app', () => {
  const show = jest.fn();
  toast.registerHost({ show, hide() {} });
  const shown = () => show.mock.lastCall?.[0];

  store.dispatch(setLanguage('ar'));
  errorToast();
  expect(shown().props).toEqual({ message: 'هناك خطأ ما', success: false });
  errorToast('Sold out');
  expect(shown().props.message).toBe('Sold out');
  store.dispatch(setLanguage('en'));
  showFeedbackToast({ type: 'error' });
  expect(shown()).toMatchObject({ position: 'top', props: { message: 'Something went wrong!' } });

  showToast({ message: 'No more in stock' });
  expect(shown()).toEqual({ type: 'error', text1: 'No more in stock', visibilityTime: 1500 });
  showToast({ message: 'Saved', type: 'success', visibilityTime: 3000 });
  expect(shown()).toEqual({ type: 'success', text1: 'Saved', visibilityTime: 3000 });
});

test('what the shopper did not ask for is covered by nothing', () => {
  const show = jest.fn();
  toast.registerHost({ show, hide() {} });
  warningToast('A gift has left');
  successToast('Removed');
  expect(show).toHaveBeenCalledTimes(1);
  errorToast('Sold out');
  expect(show.mock.lastCall?.[0].props.message).toBe('A gift has left\nSold out');
  successToast('Removed');
  expect(show).toHaveBeenCalledTimes(3);
});
