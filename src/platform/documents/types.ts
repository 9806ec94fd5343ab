export interface PdfDocument {
  url: string;
  /** The file name without its extension. */
  name: string;
}

/** "shown" if the document opened in a preview, where it can be saved. */
export type DocumentResult = 'downloaded' | 'shown';

/** Downloads or shows a PDF. Rejects if it isn’t available. */
export type OpenDocument = (document: PdfDocument) => Promise<DocumentResult>;
