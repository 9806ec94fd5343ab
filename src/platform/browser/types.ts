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
   * Shows a web page over the app. Resolves once the customer returns, and rejects if the page can’t be
   * opened.
   */
  open(url: string, options?: BrowserOptions): Promise<void>;

  /** Closes an open page, which would cover the app’s screens. Only needed on iOS. */
  close(): Promise<void>;
}
