import { useEffectEvent, useId, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import { isWebPage, links } from '#/platform/links';

import { postForm } from './postForm';
import type { WebViewProps } from './types';

export type { WebViewHandle, WebViewProps, WebViewState } from './types';

/** An iframe. For pages of other sites, browsers only report that they have loaded. */
export function WebView({
  ref,
  url,
  form,
  scrollEnabled = true,
  geolocationEnabled = false,
  shouldOpenUrl,
  onNavigate,
  onLoadStart,
  onLoadEnd,
  onLoadError,
  onMessage,
  style,
  label,
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const historyLength = useRef(0);
  useImperativeHandle(ref, () => ({
    goBack() {
      historyLength.current -= 2;
      frame.current?.contentWindow?.history.back();
    },
    injectJavaScript(script) {
      const page = frame.current?.contentDocument;
      if (!page) return;
      const element = page.createElement('script');
      element.text = script;
      page.head.append(element);
      element.remove();
    },
  }));

  const handleLoadStart = useEffectEvent(() => onLoadStart?.());
  const receiveMessage = useEffectEvent((text: string) => onMessage?.(text));
  const handleLoadEnd = useEffectEvent((page?: Window | null) => {
    // Without access to the document, it’s a page of another site or the browser’s error page.
    const isFirstSameOriginPage = historyLength.current === 0 && isSameOrigin(url);
    if (!page && (isFirstSameOriginPage || !navigator.onLine)) onLoadError?.();
    historyLength.current += 1;
    const currentUrl = page?.location.href ?? url;
    // The history of another site isn’t accessible, either.
    const canGoBack = !!page && historyLength.current > 1;
    onNavigate?.({ url: currentUrl, canGoBack, isLoading: false });
    onLoadEnd?.();
  });
  const handleClick = useEffectEvent((event: MouseEvent) => {
    const link = (event.target as Element).closest('a')?.href;
    if (!link || isInlineContent(link)) return;
    if (isWebPage(link) && (!shouldOpenUrl || shouldOpenUrl(link))) return;
    event.preventDefault();
    if (!isWebPage(link)) void links.open(link);
  });

  useLayoutEffect(() => {
    handleLoadStart();
    if (frame.current && form !== undefined) postForm(frame.current, url, form);
  }, [url, form]);
  useLayoutEffect(() => {
    const element = frame.current;
    const handleLoad = () => {
      const page = element?.contentDocument?.defaultView;
      if (page?.location.href === 'about:blank') return;
      if (page) {
        Object.assign(page, { ReactNativeWebView: { postMessage: receiveMessage } });
        page.addEventListener('click', handleClick);
        page.addEventListener('pagehide', handleLoadStart);
      }
      handleLoadEnd(page);
    };
    element?.addEventListener('load', handleLoad);
    return () => element?.removeEventListener('load', handleLoad);
  }, []);

  return (
    <View style={style}>
      <iframe
        ref={frame}
        name={useId()}
        src={form === undefined ? url : undefined}
        title={label}
        scrolling={scrollEnabled ? undefined : 'no'}
        allow={geolocationEnabled ? 'geolocation; camera' : undefined}
        style={fill}
      />
    </View>
  );
}

const isSameOrigin = (url: string) =>
  new URL(url, window.location.href).origin === window.location.origin;

const isInlineContent = (link: string) => /^(javascript|blob|data):/.test(link);

const fill = { position: 'absolute', inset: 0, width: '100%', height: '100%', border: 0 } as const;
