import { useParams } from '#/core/routes';

import { CustomWebView } from './CustomWebView';

/** A page of the retailer's web site as a screen of the app. */
export const SearchResult = () => <CustomWebView url={useParams<'SearchResult'>().url} />;
