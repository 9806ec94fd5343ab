import { skuOf } from '../backend/data/products';
import { advanceOrder, returnsOf } from '../backend/shop/orders/afterSales';
import { buy, signIn, testBackend } from '../backend/testing';
import { press, persistSession, findImage, start, type, waitFor } from './app';

const { shop } = testBackend();

const picture = {
  width: 900,
  height: 1200,
  renderAsync: async () => picture,
  release() {},
  async saveAsync() {
    const { Paths } = require('expo-file-system');
    const file = Paths.cache.createFile('photo.jpg', 'image/jpeg');
    file.write('a photo');
    return { uri: file.uri };
  },
};

Object.assign(globalThis.expo.modules, {
  ExpoImageManipulator: { manipulate: () => picture },
  ExponentImagePicker: {
    launchImageLibraryAsync: async () => ({ assets: [{ uri: 'file:///photos/cushion.heic' }] }),
  },
});

test('a customer keeps the invoice of what was delivered, and sends it back with a photo', async () => {
  const by = 'noor@example.com';
  const { reference } = buy(shop, {
    customer: by,
    country: 'qa',
    items: { [skuOf('cushion', 'teal')]: 3 },
  });
  for (let station = 0; station < 3; station += 1) advanceOrder(shop, reference);
  await persistSession(signIn(shop, by));
  await start();
  sendFormsAsPhonesDo();
  await press('Qatar');
  await press('Me');
  await press('Orders');
  await press('Order Details', 0);

  const files = keepFiles();
  await press(/^Download Invoice/);
  await waitFor(() => expect(files).toEqual([expect.stringMatching(/Invoice\w+\.pdf$/)]));

  await press('Return Request');

  await choose(/^Reason for return/, 'Wrong Size');
  await choose(/^Item Condition/, 'Opened');
  await choose(/^Resolution mode/, 'Wallet');
  await press('Upload product images');
  await findImage('photo.jpg');
  await type(/^Comments/, 'Too small for the sofa');
  await press('Submit');
  await waitFor(() =>
    expect(returnsOf(shop, 'demo-noor')).toMatchObject([{ photos: [{ type: 'image/jpeg' }] }]),
  );
});

async function choose(field: RegExp, answer: string) {
  await press(field);
  await press(answer);
  await press('CONFIRM');
}

/** The forms of Node do not take the files of a phone. */
function sendFormsAsPhonesDo() {
  const { installFormDataPatch } = jest.requireActual('expo/src/winter/FormData');
  const { convertFormDataAsync } = require('expo/src/winter/fetch/convertFormData');
  const { default: PhoneForm } = require('react-native/Libraries/Network/FormData');
  globalThis.FormData = installFormDataPatch(PhoneForm);

  const { fetch } = globalThis;
  globalThis.fetch = async (address, request) => {
    if (!(request?.body instanceof FormData)) return fetch(address, request);
    const { body, boundary } = await convertFormDataAsync(request.body);
    const headers = new Headers(request.headers);
    headers.set('content-type', `multipart/form-data; boundary=${boundary}`);
    return fetch(address, { ...request, body, headers });
  };
}

/** What the phone would do with a file: Android downloads it by itself, iPhones show it. */
function keepFiles(): string[] {
  const kept: string[] = [];
  require('react-native').NativeModules.ReactNativeBlobUtil = {
    addListener() {},
    removeListeners() {},
    getConstants: () => ({ CacheDir: '/cache' }),
    async fetchBlob(...[options, , , address, , , tell]: FetchBlob) {
      const { status } = await fetch(address);
      if (options.addAndroidDownloads) kept.push(options.addAndroidDownloads.title);
      tell(null, 'path', options.path, { status });
    },
    fetchBlobForm() {},
    presentPreview: async (file: string) => void kept.push(file),
  };
  return kept;
}

type FetchBlob = [
  options: { path?: string; addAndroidDownloads?: { title: string } },
  task: string,
  method: string,
  address: string,
  headers: object,
  body: unknown,
  tell: (error: null, kind: string, path: string | undefined, info: object) => void,
];
