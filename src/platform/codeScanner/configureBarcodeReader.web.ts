import { prepareZXingModule } from 'barcode-detector/ponyfill';

/** Loads the polyfill’s WASM file from our own server instead of a CDN. */
export function configureBarcodeReader() {
  prepareZXingModule({ overrides: { locateFile: () => '/code-reader.wasm' } });
}
