import { useEffect, useState } from 'react';

import { Loader, Screen, VelmoraHeader } from '#/components';
import { WebPage } from '#/components/webPage/WebPage';
import { AppIdentity } from '#/core/config/app';
import { openUrl } from '#/core/links';
import { logError } from '#/core/report';
import { goBack, goHome, push, useParams } from '#/core/routes';
import { store, useAppSelector } from '#/core/store';
import { cookies } from '#/platform/cookies';
import { links, toAppLink } from '#/platform/links';
import type { WebViewState } from '#/platform/webView';

import { isShopUrl, isSiteUrl } from './siteUrl';

/** A page of the retailer’s website, on which the customer is signed in too. */
export function MyAccountWebView() {
  const { url, header, description } = useParams<'MY_ACCOUNT_WEB_VIEW'>();
  const isLocationEnabled = useAppSelector(
    ({ auth }) => auth.remoteConfig.enableGeoInWebView === '1',
  );
  const isReady = useWebSession(url);
  const [currentUrl, setCurrentUrl] = useState(url);

  function handleNavigate(page: WebViewState) {
    // Forms and scripts can lead to the shop, too.
    if (isShopUrl(page.url) && !page.isLoading) leaveTo(page.url);
    else setCurrentUrl(page.url);
  }

  return (
    <Screen
      header={
        // Order pages have their own header.
        currentUrl.includes('/orders/') ? null : (
          <VelmoraHeader
            type="profile_header"
            showBackButton
            header={header}
            description={description}
          />
        )
      }
    >
      {isReady ? (
        <WebPage
          url={url}
          label={header || AppIdentity.displayName}
          geolocationEnabled={isLocationEnabled}
          shouldOpenUrl={shouldOpenUrl}
          onNavigate={handleNavigate}
        />
      ) : (
        <Loader />
      )}
    </Screen>
  );
}

/** Signs in before the first page loads. Other websites open outside the app. */
function useWebSession(url: string) {
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    if (isSiteUrl(url)) {
      void signInOnSite(url).then(() => setReady(true));
    } else {
      leaveTo(url);
    }
  }, [url]);
  return isReady;
}

function leaveTo(url: string) {
  goBack();
  openOutside(url);
}

async function signInOnSite(url: string) {
  const { authToken } = store.getState().auth;
  if (authToken) await cookies.set(url, { name: '_ut', value: authToken }).catch(logError);
}

/** Only the retailer’s pages open here, except for products. */
function shouldOpenUrl(url: string) {
  const productId = isSiteUrl(url) && getProductId(url);
  if (productId) push('PDP', { productId });
  else if (!isSiteUrl(url)) openOutside(url);
  return isSiteUrl(url) && !productId;
}

/** Opens the shop in the app, and other websites outside of it. */
function openOutside(url: string) {
  const path = isShopUrl(url) ? new URL(url).pathname : undefined;
  if (path && /^\/([a-z]{2}\/(en|ar)\/?)?$/.test(path)) goHome();
  else if (path && /^\/[a-z]{2}\/(en|ar)\//.test(path)) void links.open(toAppLink(url));
  else void openUrl(url);
}

/** ".../p/noor-armchair-20110" */
const getProductId = (url: string) => /\/p\/.*-([^-/]+)\/?$/.exec(new URL(url).pathname)?.[1];
