import { useParams } from '#/core/routes';

import { CustomWebView } from './CustomWebView';

export const SearchResult = () => <CustomWebView url={useParams<'SearchResult'>().url} />;
