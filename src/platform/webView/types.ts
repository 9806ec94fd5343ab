import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewHandle {
  goBack(): void;
  /** Runs the script in the current page. */
  injectJavaScript(script: string): void;
}

export interface WebViewState {
  url: string;
  canGoBack: boolean;
  isLoading: boolean;
}

export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  url: string;
  /** Loads the URL by POSTing this form-encoded body. */
  form?: string;
  /** The URL of the page that embeds this one. Browsers send it themselves. */
  referrer?: string;
  /** Appended to the user agent. */
  applicationName?: string;
  scrollEnabled?: boolean;
  /** Whether pages may request the location. On Android, the app asks for permission first. */
  geolocationEnabled?: boolean;
  /**
   * Return false to prevent navigation. Redirects of the first page are always followed. In
   * browsers, it’s only called for links.
   */
  shouldOpenUrl?: (url: string) => boolean;
  /** Opens links to new windows, which replace the page otherwise. Browsers open them in a tab. */
  onOpenWindow?: (url: string) => void;
  /** Called if a link to another app can’t be opened, such as an Android intent. Phones only. */
  onUnsupportedLink?: () => void;
  /** Whether the page may open the apps of banks and wallets. */
  isPaymentPage?: boolean;
  /** Called when the page starts and finishes loading. In browsers, only when it finishes. */
  onNavigate?: (state: WebViewState) => void;
  /** Isn’t called for navigation within the page. */
  onLoadStart?: () => void;
  /** Called after success and failure, and if `shouldOpenUrl` has prevented the navigation. */
  onLoadEnd?: () => void;
  onLoadError?: () => void;
  /** Called when the page is loaded again, because the system has killed it in the background. Phones only. */
  onReload?: () => void;
  /** Receives texts that the page sends with `ReactNativeWebView.postMessage`. */
  onMessage?: (text: string) => void;
  style?: StyleProp<ViewStyle>;
  /** Accessibility label. */
  label: string;
}
