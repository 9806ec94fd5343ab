import { useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import { links } from '#/platform/links';

import type { WebViewProps } from './types';

export type { WebViewHandle, WebViewProps, WebViewState } from './types';

/**
 * A web page inside of the app. Only pages of the app's own site can be looked into: of others
 * nothing is known but that they have loaded.
 */
export function WebView({
  ref,
  address,
  withLocation = false,
  onNavigate,
  onLoadStart,
  onLoadEnd,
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
    run(script) {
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
    pagesSeen.current += 1;
    onNavigate?.({ address: page?.location.href ?? address, canGoBack: pagesSeen.current > 1 });
    onLoadEnd?.();
  });

  useLayoutEffect(() => start(), [address]);
  useLayoutEffect(() => {
    const element = frame.current;
    const load = () => {
      const page = element?.contentDocument?.defaultView;
      if (page) {
        Object.assign(page, { ReactNativeWebView: { postMessage: hear } });
        page.addEventListener('click', leaveToApp);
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
        src={address}
        title={label}
        allow={withLocation ? 'geolocation; camera' : undefined}
        style={fill}
      />
    </View>
  );
}

/** As on a phone, a page's links to telephones, mails and the app itself are not pages. */
function leaveToApp(event: MouseEvent) {
  const link = (event.target as Element).closest('a')?.href;
  if (!link || /^(https?|javascript|blob|data):/.test(link)) return;
  event.preventDefault();
  void links.open(link);
}

const fill = { position: 'absolute', inset: 0, width: '100%', height: '100%', border: 0 } as const;
