/** Browsers only. */
export function configureBarcodeReader() {}
