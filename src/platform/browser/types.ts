/** How the page looks; a phone takes what its browser knows. */
interface BrowserOptions {
  ios?: {
    dismissButton?: 'done' | 'close' | 'cancel';
    readerMode?: boolean;
    collapsingBars?: boolean;
  };
  android?: {
    showTitle?: boolean;
    toolbarColor?: string;
    secondaryToolbarColor?: string;
    hideAddressOnScroll?: boolean;
    shareItem?: boolean;
  };
}

export interface Browser {
  /**
   * Shows a web page over the app. Resolves once the shopper is back, and fails where the page
   * cannot be opened.
   */
  open(address: string, options?: BrowserOptions): Promise<void>;
}
