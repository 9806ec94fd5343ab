/** One kind of code alone: the package's own entry brings all that it knows. */
declare module 'jsbarcode/bin/barcodes/CODE128' {
  export class CODE128 {
    constructor(text: string, options: object);
    /** A "1" for each black module, a "0" for each white one. */
    encode(): { data: string };
  }
}
