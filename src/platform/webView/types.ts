import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewHandle {
  /** One page back in its own history. */
  goBack(): void;
  /** Runs in the page that is now shown. */
  injectJavaScript(script: string): void;
}

export interface WebViewState {
  address: string;
  canGoBack: boolean;
  isLoading: boolean;
}

export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  address: string;
  /** Sent to the address as the fields of a form: "name=value&…". */
  form?: string;
  /** Added to the name by which the phone's browser introduces itself. */
  applicationName?: string;
  /** Whether a page that is higher than its frame can be scrolled in it. */
  scrollEnabled?: boolean;
  /** Whether pages may ask where the shopper is. */
  geolocationEnabled?: boolean;
  /** The page is about to go to another address: whether it may. A browser asks for links alone. */
  shouldOpenUrl?: (address: string) => boolean;
  /** The page has changed its address: told while it loads, and once it has. */
  onNavigate?: (state: WebViewState) => void;
  onLoadStart?: () => void;
  /** After success and failure alike. */
  onLoadEnd?: () => void;
  /** There is no page to show. */
  onLoadError?: () => void;
  /** What a page says by `ReactNativeWebView.postMessage(text)`. */
  onMessage?: (text: string) => void;
  style?: StyleProp<ViewStyle>;
  /** What screen readers call it. */
  label: string;
}
