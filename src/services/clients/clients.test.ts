import { parse } from '@0no-co/graphql.web';

import { VL_ONLINE_GUEST_TOKEN } from '#/core/constants/storageKeys';
import { store } from '#/core/store';
import {
  setCountry,
  setGuestToken,
  setLanguage,
  setLogout,
  setReferralCode,
  setRemoteConfig,
  setUserToken,
} from '#/core/store/auth';
import { device } from '#/platform/device';

import settings from '../../../settings.json';
import { AdsPlatformGraphqlClient } from './ads';
import { KorvaGraphqlClient } from './cart';
import { CatalogGraphqlClient, CatalogUploadGraphqlClient } from './catalogue';
import { CmsGraphqlClient, ContentGraphqlClient } from './content';
import { BrivoGraphqlClient, BrivoRestClient } from './customer';
import { KqsRestClient } from './leads';
import { PlexorGraphqlClient } from './listing';
import { LocationRestClient } from './location';
import {
  OmsDeliveryRestClient,
  OmsMobileRestClient,
  OmsRestClient,
  OmsUserRestClient,
} from './orders';
import { createQueue } from './queue';
import { toResult } from './result';
import { SellerRestClient } from './seller';
import { DexaRestClient } from './stores';
import { WalletRestClient } from './wallet';

jest.mock('#/platform/form', () => ({
  appendFile: async (
    form: FormData,
    name: string,
    { uri, name: fileName }: Record<string, string>,
  ) => form.append(name, new Blob([uri ?? '']), fileName),
}));

const { fetch } = globalThis;
let asked: Request[] = [];
let answer = () => Response.json({ data: { answer: 1 } });

beforeEach(async () => {
  asked = [];
  answer = () => Response.json({ data: { answer: 1 } });
  globalThis.fetch = async (address, request) => {
    asked.push(new Request(address, request));
    return answer();
  };
  store.dispatch(setLogout());
  store.dispatch(setRemoteConfig({}));
});
afterAll(() => {
  globalThis.fetch = fetch;
});

const LIST = parse('query GET_LIST($page: Int) { answer(page: $page) }') as never;
const CHANGE = parse('mutation CHANGE { answer }') as never;

const userAgent = `zivovudaridevavid/${device.appVersion}`;
const common = {
  'content-type': 'application/json',
  'accept-language': 'ar',
  version: device.appVersion,
  platform: 'mobileApp',
  os: 'ios',
  osversion: expect.any(String),
  user_agent: `${userAgent}/code`,
};
const bearing = (token: string) => ({ ...common, authorization: `Bearer ${token}` });
const customer = bearing('customer');
const told = { 'vlrc-token': expect.any(String), country: 'bh' };

test('the request of a screen leaves while that is being drawn', async () => {
  store.dispatch(setGuestToken('guest'));
  const answered = CatalogGraphqlClient.request(LIST, {});
  expect(asked).toHaveLength(1);
  await answered;
});

test.each([
  [
    'customer/graphql',
    BrivoGraphqlClient,
    { ...customer, ...told, language: 'ar', referralcode: '%D8%A3%0A' },
  ],
  ['cart/graphql', KorvaGraphqlClient, { ...customer, language: 'ar', country: 'bh' }],
  ['catalogue/graphql', CatalogGraphqlClient, bearing('cart-1')],
  ['cms/graphql', CmsGraphqlClient, { ...bearing('new'), user_agent: `${userAgent}/` }],
  ['content/graphql', ContentGraphqlClient, common],
  ['listing/graphql?operationName=GET_LIST', PlexorGraphqlClient, common],
  ['ads/graphql?operationName=GET_LIST', AdsPlatformGraphqlClient, common],

  ['customer/rest/path', BrivoRestClient, { ...customer, ...told }],
  ['stores/path', DexaRestClient, customer],
  ['wallet/path', WalletRestClient, { ...customer, language: 'ar' }],
  ['orders/path', OmsUserRestClient, customer],
  ['delivery/path', OmsDeliveryRestClient, customer],
  ['orders/path', OmsRestClient, bearing('new')],
  ['orders/path', OmsMobileRestClient, bearing(settings.OMS_ACCESS_TOKEN_MOBILE)],
  ['seller/path', SellerRestClient, bearing(settings.SELLER_SERVICE_TOKEN)],
  ['leads/path', KqsRestClient, { ...bearing(settings.KQS_ACCESS_TOKEN), country: 'bh' }],
  ['location/maps/path', LocationRestClient, common],
])('%s gets its own headers and no others', async (address, client, headers) => {
  await VL_ONLINE_GUEST_TOKEN.set('cart-1');
  store.dispatch(setUserToken('customer'));
  store.dispatch(setCountry('bh'));
  store.dispatch(setLanguage('ar'));
  store.dispatch(setReferralCode('أ\n'));
  store.dispatch(
    setRemoteConfig({
      securityCode: 'code',
      contentfulCdaToken: 'new',
      omsAccessToken: 'new',
      sellerServiceToken: 'too late for this run',
      omsAccessUrl: 'https://too.late',
    }),
  );

  if ('request' in client) await client.request(LIST, {});
  else await client.post('/path', {});
  expect(asked[0]?.url).toBe(`http://shop.test/${address}`);
  expect(Object.fromEntries(asked[0]?.headers ?? [])).toEqual(headers);
});

test('a new address counts from the next request on', async () => {
  store.dispatch(setRemoteConfig({ korvaEndpoint: 'https://new.test/graphql' }));
  await KorvaGraphqlClient.request(CHANGE, {});
  expect(asked[0]?.url).toBe('https://new.test/graphql');
  expect(asked[0]?.headers.get('authorization')).toBe('');
});

test('only what may come from memory does', async () => {
  const ask = (page: number, memory?: object) =>
    ContentGraphqlClient.request(LIST, { page }, memory);
  const count = async (...questions: object[]) => {
    asked = [];
    for (const memory of questions) await ask(1, memory);
    return asked.length;
  };

  expect(await count({}, { cache: true }, {})).toBe(3);
  expect(await count({ cache: true })).toBe(0);
  expect(await count({ cache: true, refetch: true }, { cache: true })).toBe(1);
  await ask(2, { cache: true });
  expect(asked).toHaveLength(2);
});

test('an answer has no holes in its lists', async () => {
  answer = () => Response.json({ data: { answer: [null, { lines: [1, null, 2] }] } });
  expect(await KorvaGraphqlClient.request(CHANGE, {})).toEqual({ answer: [{ lines: [1, 2] }] });
});

test('a plain service may write null for what it does not know', async () => {
  answer = () => Response.json({ data: [{ name: 'Sofa', items: null }] });
  expect(await OmsRestClient.post('/path', {})).toEqual({ data: [{ name: 'Sofa' }] });
});

const fault = { message: 'Unexpected error.' };
const refusal = { errors: [{ message: 'Unauthorized request' }] };

test.each([
  [
    'an answer with errors',
    () => Response.json({ data: { answer: null }, ...refusal }),
    'Unauthorized request',
  ],
  ['errors with a status', () => Response.json(refusal, { status: 401 }), 'Unauthorized request'],
  ['a page', () => new Response('<!doctype html>'), 'The service did not answer in JSON'],
  ['nothing', () => Response.json(null), 'The service gave no data'],
])('%s fails the call in words', async (_, given, message) => {
  answer = given;
  await expect(KorvaGraphqlClient.request(CHANGE, {})).rejects.toThrow(message);
});

test.each([
  ['what the service said', () => Response.json(refusal), 'Unauthorized request'],
  [
    'why, but no fault beside it',
    () => Response.json({ errors: [{ message: 'Sold out' }, fault] }),
    'Sold out',
  ],
  ['nothing of a page', () => new Response('<!doctype html>'), ''],
  ['nothing of a service that is down', () => new Response('', { status: 503 }), ''],
])('shoppers read %s', async (_, given, message) => {
  answer = given;
  const { error } = await toResult(() => KorvaGraphqlClient.request(CHANGE, {}));
  expect(error?.message).toBe(message);
});

test.each([
  ['Variable "$input" got invalid value { firstName: "Sara" }; Field "nick" is not defined.', ''],
  ['Cannot return null for non-nullable field Cart.items.', ''],
  ['"shippingAddress.telephone" is not allowed to be empty', ''],
  ['Cart validation failed: shippingAddress.trn: Path `trn` is required.', ''],
  ["TypeError: Cannot read properties of undefined (reading 'qty')\n    at add (cart.js:7:1)", ''],
  ['connect ECONNREFUSED 10.0.0.3:443', ''],
  ['Unexpected error.', ''],
  ['{"code":17}', ''],
  ['"Sofa Noor" is sold out', undefined],
  ['The requested quantity is not available', undefined],
  ['The coupon summer_20 has expired: it was valid until 1/12.', undefined],
  ['An account with sara.haddad@example.com already exists.', undefined],
  ['The password must have at least 8 characters (one digit)', undefined],
  ['الكمية المطلوبة غير متوفرة', undefined],
])('of "%s" shoppers read %s', async (message, read = message) => {
  answer = () => Response.json({ code: 17, message }, { status: 400 });
  const { error } = await toResult(() => OmsRestClient.post('/path', {}));
  expect(error).toMatchObject({ message: read, ...(!read && { isTechnical: true }) });
});

test.each([
  ['the customer', OmsUserRestClient, undefined],
  ['the app', OmsRestClient, 'customer'],
])('a plain service that refuses %s leaves signed in: %3$s', async (_, client, signedIn) => {
  store.dispatch(setUserToken('customer'));
  answer = () => Response.json({}, { status: 401 });
  await expect(client.post('/path', {})).rejects.toThrow('401');
  expect(store.getState().auth.authToken).toBe(signedIn);
});

test('files travel beside the request, each with its place in it', async () => {
  const photo = (name: string) => ({ file: { uri: `file:///${name}`, name, type: 'image/jpeg' } });
  const variables = { review: { rating: 5, media: [photo('a.jpg'), photo('b.jpg')] } };
  await CatalogUploadGraphqlClient.request(CHANGE, variables as never);

  const form = (await asked[0]?.formData()) as unknown as Map<string, unknown>;
  expect(JSON.parse(String(form.get('operations'))).variables).toEqual({
    review: { rating: 5, media: [{ file: null }, { file: null }] },
  });
  expect(JSON.parse(String(form.get('map')))).toEqual({
    0: ['variables.review.media.0.file'],
    1: ['variables.review.media.1.file'],
  });
  expect(form.get('1')).toMatchObject({ name: 'b.jpg' });
});

test('work that waits for more of its own queue holds up nothing for ever', async () => {
  jest.useFakeTimers();
  const inTurn = createQueue();
  const outer = inTurn(() => inTurn(async () => 'inner'));
  const next = inTurn(async () => 'next');
  await jest.advanceTimersByTimeAsync(4 * 60_000);
  expect(await Promise.all([outer, next])).toEqual(['inner', 'next']);
  jest.useRealTimers();
});
