import { USER_PROFILE, VL_ONLINE_AUTH_TOKEN } from '#/core/constants/storageKeys';
import type { UserProfile } from '#/core/records/customer';
import { crashReports } from '#/platform/crashReports';
import { toast } from '#/platform/toast';

import {
  apiResponseLog,
  errorToast,
  logError,
  registerSessionRules,
  showFeedbackToast,
  showToast,
} from '.';

const capture = jest.spyOn(crashReports, 'capture').mockImplementation();
const rules = { signOut: jest.fn(), clearCart: jest.fn() };
registerSessionRules(rules);

const reported = async () => {
  await new Promise(setImmediate);
  return capture.mock.lastCall?.[1];
};

beforeEach(async () => {
  jest.clearAllMocks();
  await VL_ONLINE_AUTH_TOKEN.remove();
});

describe('a failed call of a service', () => {
  const noCart = "We couldn't find any active cart..!";
  const outlived = Object.assign(new Error('Unauthorized'), { isCurrentSession: () => false });

  test.each([
    ['Unauthorized request, Please login and try again', 1, 0],
    ['unauthorized', 0, 0],
    [`[GraphQL] ${noCart}`, 0, 1],
    [`Unauthorized. ${noCart}`, 1, 1],
    [outlived, 0, 0],
  ])('%s: signs out %d times, clears the cart %d times', (failure, signedOut, cleared) => {
    apiResponseLog('VIEW_CART', {}, {}, failure instanceof Error ? failure : new Error(failure));
    expect(rules.signOut).toHaveBeenCalledTimes(signedOut);
    expect(rules.clearCart).toHaveBeenCalledTimes(cleared);
  });

  test('is only noted when it is given in place of the answer', async () => {
    apiResponseLog('VIEW_CART', {}, new Error('Unauthorized'));
    expect(await reported()).toBeUndefined();
    expect(rules.signOut).not.toHaveBeenCalled();
  });

  test('is reported with its input and answer, but without anything secret', async () => {
    const card = { cardNo: '5123450000000008', cardExpiry: '05/30' };
    const input = { cartToken: 'c1', items: [{ sku: 'S1', otp: '12345' }], methodCode: 'duduzov' };
    const params = { a: 1, b: 2, order_token: 'o1', additionalInfo: JSON.stringify(card), input };
    apiResponseLog('PLACE_ORDER', params, { b: 3, card }, new Error('Declined'));

    expect(await reported()).toEqual({
      extra: {
        a: 1,
        b: 3,
        card: { cardExpiry: '05/30' },
        input: { items: [{ sku: 'S1' }], methodCode: 'duduzov' },
      },
      tags: { url: 'PLACE_ORDER', id: 'Guest', phoneNumber: null },
    });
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
  toast.showIn({ show, hide() {} });
  const shown = () => show.mock.lastCall?.[0];

  errorToast('', 'ar');
  expect(shown().props).toEqual({ message: 'هناك خطأ ما', success: false });
  errorToast('Sold out', 'ar');
  expect(shown().props.message).toBe('Sold out');
  showFeedbackToast({ type: 'error' });
  expect(shown()).toMatchObject({ position: 'top', props: { message: 'Something went wrong!' } });

  showToast({ message: 'No more in stock' });
  expect(shown()).toEqual({ type: 'error', text1: 'No more in stock', visibilityTime: 1500 });
  showToast({ message: 'Saved', type: 'success', visibilityTime: 3000 });
  expect(shown()).toEqual({ type: 'success', text1: 'Saved', visibilityTime: 3000 });
});
