import { useEffectEvent, useId, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import { isWebPage, links } from '#/platform/links';

import { postForm } from './postForm';
import type { WebViewProps } from './types';

export type { WebViewHandle, WebViewProps, WebViewState } from './types';

/**
 * A web page inside of the app. Only pages of the app's own site can be looked into: of others
 * nothing is known but that they have loaded.
 */
export function WebView({
  ref,
  address,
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
  const pagesSeen = useRef(0);
  useImperativeHandle(ref, () => ({
    goBack() {
      pagesSeen.current -= 2;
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

  const start = useEffectEvent(() => onLoadStart?.());
  const hear = useEffectEvent((text: string) => onMessage?.(text));
  const end = useEffectEvent((page?: Window | null) => {
    // What cannot be looked into is another site's page, or the browser's word that there is none.
    const isFirstOfOwn = pagesSeen.current === 0 && isOwn(address);
    if (!page && (isFirstOfOwn || !navigator.onLine)) onLoadError?.();
    pagesSeen.current += 1;
    const shown = page?.location.href ?? address;
    onNavigate?.({ address: shown, canGoBack: pagesSeen.current > 1, isLoading: false });
    onLoadEnd?.();
  });
  const follow = useEffectEvent((event: MouseEvent) => {
    const link = (event.target as Element).closest('a')?.href;
    if (!link || isOwnContent(link)) return;
    if (isWebPage(link) && (!shouldOpenUrl || shouldOpenUrl(link))) return;
    event.preventDefault();
    // As on a phone, links to telephones, mails and the app itself are not pages.
    if (!isWebPage(link)) void links.open(link);
  });

  useLayoutEffect(() => {
    start();
    if (frame.current && form !== undefined) postForm(frame.current, address, form);
  }, [address, form]);
  useLayoutEffect(() => {
    const element = frame.current;
    const load = () => {
      const page = element?.contentDocument?.defaultView;
      if (page?.location.href === 'about:blank') return;
      if (page) {
        Object.assign(page, { ReactNativeWebView: { postMessage: hear } });
        page.addEventListener('click', follow);
        page.addEventListener('pagehide', start);
      }
      end(page);
    };
    element?.addEventListener('load', load);
    return () => element?.removeEventListener('load', load);
  }, []);

  return (
    <View style={style}>
      <iframe
        ref={frame}
        name={useId()}
        src={form === undefined ? address : undefined}
        title={label}
        scrolling={scrollEnabled ? undefined : 'no'}
        allow={geolocationEnabled ? 'geolocation; camera' : undefined}
        style={fill}
      />
    </View>
  );
}

const isOwn = (address: string) =>
  new URL(address, window.location.href).origin === window.location.origin;

const isOwnContent = (link: string) => /^(javascript|blob|data):/.test(link);

const fill = { position: 'absolute', inset: 0, width: '100%', height: '100%', border: 0 } as const;
