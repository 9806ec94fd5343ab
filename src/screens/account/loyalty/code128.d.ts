/** Only the Code 128 encoder, because the main entry bundles all barcode formats. */
declare module 'jsbarcode/bin/barcodes/CODE128' {
  export class CODE128 {
    constructor(text: string, options: object);
    /** "1" for a black module, "0" for a white one. */
    encode(): { data: string };
  }
}
