import { prepareZXingModule } from 'barcode-detector/ponyfill';

/** The reader of browsers that have none comes with the app, not from a foreign host. */
export function configureBarcodeReader() {
  prepareZXingModule({ overrides: { locateFile: () => '/code-reader.wasm' } });
}
