import { initGraphQLTada } from 'gql.tada';

import type { introspection as ads } from './generated/ads';
import type { introspection as cart } from './generated/cart';
import type { introspection as catalogue } from './generated/catalogue';
import type { introspection as content } from './generated/content';
import type { introspection as customer } from './generated/customer';
import type { introspection as listing } from './generated/listing';

/** One document builder per service: a field that the service does not know fails to compile. */
type Scalars = { JSON: unknown; Upload: unknown };

export const adsGraphql = initGraphQLTada<{ introspection: ads; scalars: Scalars }>();
export const cartGraphql = initGraphQLTada<{ introspection: cart; scalars: Scalars }>();
export const catalogueGraphql = initGraphQLTada<{ introspection: catalogue; scalars: Scalars }>();
export const contentGraphql = initGraphQLTada<{ introspection: content; scalars: Scalars }>();
export const customerGraphql = initGraphQLTada<{ introspection: customer; scalars: Scalars }>();
export const listingGraphql = initGraphQLTada<{ introspection: listing; scalars: Scalars }>();

export { readFragment } from 'gql.tada';
export type { FragmentOf, ResultOf, VariablesOf } from 'gql.tada';
