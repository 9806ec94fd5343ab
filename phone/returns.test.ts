import { skuOf } from '../backend/data/products';
import { advanceOrder, returnsOf } from '../backend/shop/orders/afterSales';
import { buy, signIn, testBackend } from '../backend/testing';
import { press, persistSession, findImage, start, type, waitFor } from './app';

const { shop } = testBackend();

const image = {
  width: 900,
  height: 1200,
  renderAsync: async () => image,
  release() {},
  async saveAsync() {
    const { Paths } = require('expo-file-system');
    const file = Paths.cache.createFile('photo.jpg', 'image/jpeg');
    file.write('a photo');
    return { uri: file.uri };
  },
};

Object.assign(globalThis.expo.modules, {
  ExpoImageManipulator: { manipulate: () => image },
  ExponentImagePicker: {
    launchImageLibraryAsync: async () => ({ assets: [{ uri: 'file:///photos/cushion.heic' }] }),
  },
});

test('a customer downloads an invoice and requests a return with a photo', async () => {
  const email = 'noor@example.com';
  const { reference } = buy(shop, {
    customer: email,
    country: 'qa',
    items: { [skuOf('cushion', 'teal')]: 3 },
  });
  for (let step = 0; step < 3; step += 1) advanceOrder(shop, reference);
  await persistSession(signIn(shop, email));
  await start();
  useNativeFormData();
  await press('Qatar');
  await press('Me');
  await press('Orders');
  await press('Order Details', 0);

  const files = mockFileDownloads();
  await press(/^Download Invoice/);
  await waitFor(() => expect(files).toEqual([expect.stringMatching(/Invoice\w+\.pdf$/)]));

  await press('Return Request');

  await selectOption(/^Reason for return/, 'Wrong Size');
  await selectOption(/^Item Condition/, 'Opened');
  await selectOption(/^Resolution mode/, 'Wallet');
  await press('Upload product images');
  await findImage('photo.jpg');
  await type(/^Comments/, 'Too small for the sofa');
  await press('Submit');
  await waitFor(() =>
    expect(returnsOf(shop, 'demo-noor')).toMatchObject([{ photos: [{ type: 'image/jpeg' }] }]),
  );
});

async function selectOption(field: RegExp, option: string) {
  await press(field);
  await press(option);
  await press('CONFIRM');
}

/** Node’s FormData doesn’t support React Native files. */
function useNativeFormData() {
  const { installFormDataPatch } = jest.requireActual('expo/src/winter/FormData');
  const { convertFormDataAsync } = require('expo/src/winter/fetch/convertFormData');
  const { default: NativeFormData } = require('react-native/Libraries/Network/FormData');
  globalThis.FormData = installFormDataPatch(NativeFormData);

  const { fetch } = globalThis;
  globalThis.fetch = async (url, request) => {
    if (!(request?.body instanceof FormData)) return fetch(url, request);
    const { body, boundary } = await convertFormDataAsync(request.body);
    const headers = new Headers(request.headers);
    headers.set('content-type', `multipart/form-data; boundary=${boundary}`);
    return fetch(url, { ...request, body, headers });
  };
}

/** Collects the files that Android downloads and iOS previews. */
function mockFileDownloads(): string[] {
  const openedFiles: string[] = [];
  require('react-native').NativeModules.ReactNativeBlobUtil = {
    addListener() {},
    removeListeners() {},
    getConstants: () => ({ CacheDir: '/cache' }),
    async fetchBlob(...[options, , , url, , , callback]: FetchBlob) {
      const { status } = await fetch(url);
      if (options.addAndroidDownloads) openedFiles.push(options.addAndroidDownloads.title);
      callback(null, 'path', options.path, { status });
    },
    fetchBlobForm() {},
    presentPreview: async (file: string) => void openedFiles.push(file),
  };
  return openedFiles;
}

type FetchBlob = [
  options: { path?: string; addAndroidDownloads?: { title: string } },
  task: string,
  method: string,
  url: string,
  headers: object,
  body: unknown,
  callback: (error: null, kind: string, path: string | undefined, info: object) => void,
];
