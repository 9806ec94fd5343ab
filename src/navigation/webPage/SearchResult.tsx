import { useParams } from '#/core/routes';

import { CustomWebView } from './CustomWebView';

/** Shows a page of the retailer's website. */
export const SearchResult = () => <CustomWebView url={useParams<'SearchResult'>().url} />;
