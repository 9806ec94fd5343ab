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

/** A page of the retailer's web site, where the customer is signed in as in the app. */
export function MyAccountWebView() {
  const { url, header, description } = useParams<'MY_ACCOUNT_WEB_VIEW'>();
  const mayLocate = useAppSelector(({ auth }) => auth.remoteConfig.enableGeoInWebView === '1');
  const isReady = useSignedInPage(url);
  const [address, setAddress] = useState(url);

  useEffect(() => {
    if (mayLocate) permissions.request(['camera', 'location']).catch(logError);
  }, [mayLocate]);

  return (
    <Screen
      header={
        // The pages of orders have a bar of their own.
        address.includes('/orders/') ? null : (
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
          geolocationEnabled={mayLocate}
          shouldOpenUrl={mayOpen}
          onNavigate={(page) => setAddress(page.url)}
        />
      ) : (
        <Loader />
      )}
    </Screen>
  );
}

/** The first page already asks who is there. What is not the retailer's opens outside of the app. */
function useSignedInPage(url: string) {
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

/** The app has product pages itself. */
function mayOpen(address: string) {
  const isOwn = isSiteUrl(address);
  const productId = isOwn && productIn(address);
  if (productId) push('PDP', { productId });
  else if (!isOwn) void openUrl(address);
  return isOwn && !productId;
}

/** ".../p/noor-armchair-20110" */
const productIn = (address: string) => /\/p\/.*-([^-/]+)\/?$/.exec(new URL(address).pathname)?.[1];
