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
import { type CodedResponse, fetchList } from './ensureSuccess';
import { KqsRestClient } from './leads';
import { PlexorGraphqlClient } from './listing';
import { LocationRestClient } from './location';
import {
  OmsDeliveryRestClient,
  OmsMobileRestClient,
  OmsRestClient,
  OmsUserRestClient,
} from './orders';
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
let requests: Request[] = [];
let respond = () => Response.json({ data: { answer: 1 } });

beforeEach(async () => {
  requests = [];
  respond = () => Response.json({ data: { answer: 1 } });
  globalThis.fetch = async (address, request) => {
    requests.push(new Request(address, request));
    return respond();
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
const withBearer = (token: string) => ({ ...common, authorization: `Bearer ${token}` });
const customer = withBearer('customer');
const customerHeaders = { 'vlrc-token': expect.any(String), country: 'bh' };

test('a request is sent synchronously, before the screen renders', async () => {
  store.dispatch(setGuestToken('guest'));
  const response = CatalogGraphqlClient.request(LIST, {});
  expect(requests).toHaveLength(1);
  await response;
});

test.each([
  [
    'customer/graphql',
    BrivoGraphqlClient,
    { ...customer, ...customerHeaders, referralcode: '%D8%A3%0A' },
  ],
  ['cart/graphql', KorvaGraphqlClient, { ...customer, language: 'ar', country: 'bh' }],
  ['catalogue/graphql', CatalogGraphqlClient, withBearer('cart-1')],
  ['cms/graphql', CmsGraphqlClient, { ...withBearer('new'), user_agent: `${userAgent}/` }],
  ['content/graphql', ContentGraphqlClient, common],
  ['listing/graphql?operationName=GET_LIST', PlexorGraphqlClient, common],
  ['ads/graphql?operationName=GET_LIST', AdsPlatformGraphqlClient, common],

  ['customer/rest/path', BrivoRestClient, { ...customer, ...customerHeaders }],
  ['stores/path', DexaRestClient, customer],
  ['wallet/path', WalletRestClient, customer],
  ['orders/path', OmsUserRestClient, customer],
  ['delivery/path', OmsDeliveryRestClient, customer],
  ['orders/path', OmsRestClient, withBearer('new')],
  ['orders/path', OmsMobileRestClient, withBearer(settings.OMS_ACCESS_TOKEN_MOBILE)],
  ['seller/path', SellerRestClient, withBearer(settings.SELLER_SERVICE_TOKEN)],
  ['leads/path', KqsRestClient, { ...withBearer(settings.KQS_ACCESS_TOKEN), country: 'bh' }],
  ['location/maps/path', LocationRestClient, common],
])('%s receives its own headers and no others', async (address, client, headers) => {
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
  const [request] = requests;
  expect(request?.url).toBe(`http://shop.test/${address}`);
  expect(Object.fromEntries(request?.headers ?? [])).toEqual(headers);
});

test('a changed endpoint applies from the next request', async () => {
  store.dispatch(setRemoteConfig({ korvaEndpoint: 'https://new.test/graphql' }));
  await KorvaGraphqlClient.request(CHANGE, {});
  expect(requests[0]?.url).toBe('https://new.test/graphql');
  expect(requests[0]?.headers.get('authorization')).toBe('');
});

test('null entries are removed from the lists in a response', async () => {
  respond = () => Response.json({ data: { answer: [null, { lines: [1, null, 2] }] } });
  expect(await KorvaGraphqlClient.request(CHANGE, {})).toEqual({ answer: [{ lines: [1, 2] }] });
});

test('null fields are removed from a REST response', async () => {
  respond = () => Response.json({ data: [{ name: 'Sofa', items: null }] });
  expect(await OmsRestClient.post('/path', {})).toEqual({ data: [{ name: 'Sofa' }] });
});

const fault = { message: 'Unexpected error.' };
const refusal = { errors: [{ message: 'Unauthorized request' }] };

test.each([
  [
    'a response with errors',
    () => Response.json({ data: { answer: null }, ...refusal }),
    'Unauthorized request',
  ],
  [
    'errors with an HTTP error status',
    () => Response.json(refusal, { status: 401 }),
    'Unauthorized request',
  ],
  ['an HTML page', () => new Response('<!doctype html>'), 'The response is not valid JSON'],
  ['an empty response', () => Response.json(null), 'The service gave no data'],
])('a request fails with a message: %s', async (_, getResponse, message) => {
  respond = getResponse;
  await expect(KorvaGraphqlClient.request(CHANGE, {})).rejects.toThrow(message);
});

test.each([
  ['the service’s message', () => Response.json(refusal), 'Unauthorized request'],
  [
    'the service’s message without the technical error next to it',
    () => Response.json({ errors: [{ message: 'Sold out' }, fault] }),
    'Sold out',
  ],
  ['no message for an HTML page', () => new Response('<!doctype html>'), ''],
  ['no message if the service is down', () => new Response('', { status: 503 }), ''],
])('customers see %s', async (_, getResponse, message) => {
  respond = getResponse;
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
  ['firstName is required', ''],
  ['Something went wrong! Please try again later.', ''],
  ['حدث خطأ ما، يرجى المحاولة مرة أخرى', ''],
  ['eGift is not available in Oman', undefined],
  ['"Sofa Noor" is sold out', undefined],
  ['The requested quantity is not available', undefined],
  ['Something went wrong with your card', undefined],
  ['The coupon summer_20 has expired: it was valid until 1/12.', undefined],
  ['An account with sara.haddad@example.com already exists.', undefined],
  ['The password must have at least 8 characters (one digit)', undefined],
  ['الكمية المطلوبة غير متوفرة', undefined],
])(
  'technical messages are hidden from customers, others aren’t: %s',
  async (message, displayed = message) => {
    respond = () => Response.json({ code: 17, message }, { status: 400 });
    const { error } = await toResult(() => OmsRestClient.post('/path', {}));
    expect(error).toMatchObject({ message: displayed, ...(!displayed && { isTechnical: true }) });
  },
);

test.each([
  ['rejects the request', true, { code: 400, message: 'No records found' }, 200],
  ['finds nothing', true, { code: 404, message: 'Not found' }, 200],
  ['reports a technical error', false, { code: 500, message: 'Something went wrong' }, 200],
  ['is down', false, { message: 'No records found' }, 503],
  ['responds with an HTTP error', false, { code: 401, message: 'Unauthorized request' }, 401],
  [
    'reports that the session has ended',
    false,
    { code: 401, message: 'Unauthorized request' },
    200,
  ],
])('a list is empty if the service %s: %s', async (_case, isEmpty, body, status) => {
  respond = () => Response.json(body, { status });
  const list = fetchList(OmsUserRestClient.post<CodedResponse>('/path', {}));
  if (isEmpty) expect(await list).toBeUndefined();
  else await expect(list).rejects.toThrow();
});

test('files are sent as multipart form data, with their paths in the variables', async () => {
  const photo = (name: string) => ({ file: { uri: `file:///${name}`, name, type: 'image/jpeg' } });
  const variables = { review: { rating: 5, media: [photo('a.jpg'), photo('b.jpg')] } };
  await CatalogUploadGraphqlClient.request(CHANGE, variables as never);

  const form = (await requests[0]?.formData()) as unknown as Map<string, unknown>;
  expect(JSON.parse(String(form.get('operations'))).variables).toEqual({
    review: { rating: 5, media: [{ file: null }, { file: null }] },
  });
  expect(JSON.parse(String(form.get('map')))).toEqual({
    0: ['variables.review.media.0.file'],
    1: ['variables.review.media.1.file'],
  });
  expect(form.get('1')).toMatchObject({ name: 'b.jpg' });
});
