import { USER_PROFILE, VL_ONLINE_AUTH_TOKEN } from '#/core/constants/storageKeys';
import type { UserProfile } from '#/core/records/customer';
import { store } from '#/core/store';
import { setLanguage } from '#/core/store/auth';
import { crashReports } from '#/platform/crashReports';
import { toast } from '#/platform/toast';

import { apiResponseLog, errorToast, logError, showFeedbackToast, showToast } from '.';

const capture = jest.spyOn(crashReports, 'capture').mockImplementation();

const getReportedContext = async () => {
  await new Promise(setImmediate);
  return capture.mock.lastCall?.[1];
};

beforeEach(async () => {
  jest.clearAllMocks();
  await VL_ONLINE_AUTH_TOKEN.remove();
});

describe('apiResponseLog', () => {
  test('doesn’t report an error that is passed as the response', async () => {
    apiResponseLog('VIEW_CART', {}, new Error('Lost'));
    expect(await getReportedContext()).toBeUndefined();
  });

  test('reports an error with its params and response', async () => {
    const response = { success: false, b: 3 };
    apiResponseLog('VIEW_CART', { a: 1, b: 2 }, response, { message: 'Declined' });
    expect(await getReportedContext()).toEqual({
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
  ])('removes secrets from %j', async (params: object, expected) => {
    apiResponseLog('PLACE_ORDER', { input: params }, {}, new Error('Request failed: ?token=a1'));
    expect((await getReportedContext())?.extra).toEqual({ input: expected ?? params });
    expect(capture.mock.lastCall?.[0]).toEqual(new Error('Request failed: ?token=[hidden]'));
  });
});

test('an error report identifies the signed-in customer', async () => {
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
  expect((await getReportedContext())?.tags).toEqual({
    id: 'c7',
    email: 'noor@example.com',
    phoneNumber: '36001234',
  });
});

test('toasts default to a generic error message in the current language', () => {
  const show = jest.fn();
  toast.registerHost({ show, hide() {} });
  const getShownToast = () => show.mock.lastCall?.[0];

  store.dispatch(setLanguage('ar'));
  errorToast();
  expect(getShownToast().props).toEqual({ message: 'هناك خطأ ما', success: false });
  errorToast('Sold out');
  expect(getShownToast().props.message).toBe('Sold out');
  store.dispatch(setLanguage('en'));
  showFeedbackToast({ type: 'error' });
  expect(getShownToast()).toMatchObject({
    position: 'top',
    props: { message: 'Something went wrong!' },
  });

  showToast({ message: 'No more in stock' });
  expect(getShownToast()).toEqual({
    type: 'error',
    text1: 'No more in stock',
    visibilityTime: 1500,
  });
  showToast({ message: 'Saved', type: 'success', visibilityTime: 3000 });
  expect(getShownToast()).toEqual({ type: 'success', text1: 'Saved', visibilityTime: 3000 });
});
