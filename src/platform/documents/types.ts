export interface PdfDocument {
  address: string;
  /** What the file is to be called, without its ending. */
  name: string;
}

/** "shown" where the shopper reads it at once, and can keep it from there. */
export type DocumentResult = 'downloaded' | 'shown';

/** Gives the shopper a PDF. Fails where it cannot be had. */
export type OpenDocument = (document: PdfDocument) => Promise<DocumentResult>;
