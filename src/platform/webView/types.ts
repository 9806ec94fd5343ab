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
  /** Appended to the user agent. */
  applicationName?: string;
  scrollEnabled?: boolean;
  /** Whether pages may request the location. */
  geolocationEnabled?: boolean;
  /** Return false to prevent navigation. In browsers, it’s only called for links. */
  shouldOpenUrl?: (url: string) => boolean;
  /** Called when the page starts and finishes loading. In browsers, only when it finishes. */
  onNavigate?: (state: WebViewState) => void;
  onLoadStart?: () => void;
  /** Called after success and failure. */
  onLoadEnd?: () => void;
  onLoadError?: () => void;
  /** Receives texts that the page sends with `ReactNativeWebView.postMessage`. */
  onMessage?: (text: string) => void;
  style?: StyleProp<ViewStyle>;
  /** Accessibility label. */
  label: string;
}
