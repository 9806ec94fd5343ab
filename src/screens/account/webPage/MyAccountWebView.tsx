import { useEffect, useState } from 'react';

import { Loader, Screen, VelmoraHeader } from '#/components';
import { WebPage } from '#/components/webPage/WebPage';
import { AppIdentity } from '#/core/config/app';
import { openUrl } from '#/core/links';
import { logError } from '#/core/report';
import { goBack, push, useParams } from '#/core/routes';
import { store, useAppSelector } from '#/core/store';
import { cookies } from '#/platform/cookies';
import { permissions } from '#/platform/permissions';

import { isSiteUrl } from './siteUrl';

/** A page of the retailer’s website, on which the customer is signed in too. */
export function MyAccountWebView() {
  const { url, header, description } = useParams<'MY_ACCOUNT_WEB_VIEW'>();
  const isLocationEnabled = useAppSelector(
    ({ auth }) => auth.remoteConfig.enableGeoInWebView === '1',
  );
  const isReady = useWebSession(url);
  const [currentUrl, setCurrentUrl] = useState(url);

  useEffect(() => {
    if (isLocationEnabled) permissions.request(['camera', 'location']).catch(logError);
  }, [isLocationEnabled]);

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
          onNavigate={(page) => setCurrentUrl(page.url)}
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
      goBack();
      void openUrl(url);
    }
  }, [url]);
  return isReady;
}

async function signInOnSite(url: string) {
  const { authToken } = store.getState().auth;
  if (authToken) await cookies.set(url, { name: '_ut', value: authToken }).catch(logError);
}

/** Opens products in the app, and other websites outside of it. */
function shouldOpenUrl(url: string) {
  const isOwnPage = isSiteUrl(url);
  const productId = isOwnPage && getProductId(url);
  if (productId) push('PDP', { productId });
  else if (!isOwnPage) void openUrl(url);
  return isOwnPage && !productId;
}

/** ".../p/noor-armchair-20110" */
const getProductId = (url: string) => /\/p\/.*-([^-/]+)\/?$/.exec(new URL(url).pathname)?.[1];
