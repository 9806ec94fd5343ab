import {
  useEffectEvent,
  useId,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { View } from 'react-native';

import { isWebPage, links } from '#/platform/links';

import { postForm } from './postForm';
import type { WebViewProps } from './types';

export type { WebViewHandle, WebViewProps, WebViewState } from './types';

/**
 * An iframe. For pages of other sites, browsers only report that they have loaded. Links replace the page, and
 * forms are submitted in a new iframe, because the browser’s back button would go back within the iframe first.
 */
export function WebView(props: WebViewProps) {
  const [submission, setSubmission] = useState<Submission>();
  const isCurrent = submission?.startUrl === props.url;
  return (
    <PageFrame
      key={isCurrent ? submission.id : 0}
      {...props}
      {...(isCurrent && { url: submission.url, form: submission.form })}
      onSubmit={(url, form) =>
        setSubmission({ startUrl: props.url, id: (submission?.id ?? 0) + 1, url, form })
      }
    />
  );
}

interface Submission {
  /** The first page of the web view that contains the form. */
  startUrl: string;
  id: number;
  url: string;
  form: string;
}

interface PageFrameProps extends WebViewProps {
  onSubmit: (url: string, form: string) => void;
}

function PageFrame({
  ref,
  url,
  form,
  onSubmit,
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
}: PageFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const hasLoaded = useRef(false);
  useImperativeHandle(ref, () => ({
    goBack() {},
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
    const isFirstSameOriginPage = !hasLoaded.current && isSameOrigin(url);
    if (!page && (isFirstSameOriginPage || !navigator.onLine)) onLoadError?.();
    hasLoaded.current = true;
    onNavigate?.({ url: page?.location.href ?? url, canGoBack: false, isLoading: false });
    onLoadEnd?.();
  });
  const handleClick = useEffectEvent((event: MouseEvent) => {
    // The navigation counts taps, which don’t leave the iframe.
    frame.current?.dispatchEvent(new MouseEvent('click'));
    const link = (event.target as Element).closest('a');
    if (!link?.href || event.defaultPrevented || isInlineContent(link.href)) return;
    const canOpen = isWebPage(link.href) && (!shouldOpenUrl || shouldOpenUrl(link.href));
    if (canOpen && link.target) return;
    event.preventDefault();
    if (canOpen) frame.current?.contentWindow?.location.replace(link.href);
    else if (!isWebPage(link.href)) void links.open(link.href);
  });
  const handleSubmit = useEffectEvent((event: SubmitEvent) => {
    const element = event.target as HTMLFormElement;
    if (event.defaultPrevented || element.enctype === 'multipart/form-data') return;
    event.preventDefault();
    const { name, value } = (event.submitter ?? {}) as Partial<HTMLButtonElement>;
    const fields = new URLSearchParams(new FormData(element) as unknown as Record<string, string>);
    if (name) fields.append(name, value ?? '');
    const action = new URL(element.getAttribute('action') ?? '', element.baseURI);
    if (element.method === 'post') return onSubmit(action.href, fields.toString());
    action.search = fields.toString();
    frame.current?.contentWindow?.location.replace(action);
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
        page.addEventListener('submit', handleSubmit);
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
