import { initGraphQLTada } from 'gql.tada';

import type {
  CartShipments,
  ChosenOption,
  LineMessage,
  MadeToMeasure,
  OfferedOption,
} from '../records/cart';
import type { PageRow, PageTab } from '../records/content';
import type { PlpMetaData, SubCategories } from '../records/listing';
import type { LocalizedLines, LocalizedText } from '../records/localizedText';
import type { introspection as ads } from './generated/ads';
import type { introspection as cart } from './generated/cart';
import type { introspection as catalogue } from './generated/catalogue';
import type { introspection as content } from './generated/content';
import type { introspection as customer } from './generated/customer';
import type { introspection as listing } from './generated/listing';

/** Custom scalars: objects without a selection of fields. */
type Scalars = { JSON: unknown; Upload: unknown };
type CartScalars = Scalars & {
  Shipments: CartShipments;
  ChosenOption: ChosenOption;
  OfferedOption: OfferedOption;
  MadeToMeasure: MadeToMeasure;
  LineMessage: LineMessage;
};
type CatalogueScalars = Scalars & { Texts: LocalizedText; Lines: LocalizedLines };
type ContentScalars = Scalars & {
  JSONRecord: Record<string, unknown>;
  PageRow: PageRow;
  PageTab: PageTab;
};
type ListingScalars = Scalars & { PlpMetaData: PlpMetaData; SubCategories: SubCategories };

/** Documents are type-checked against the schema of their service. */
export const adsGraphql = initGraphQLTada<{ introspection: ads; scalars: Scalars }>();
export const cartGraphql = initGraphQLTada<{ introspection: cart; scalars: CartScalars }>();
export const catalogueGraphql = initGraphQLTada<{
  introspection: catalogue;
  scalars: CatalogueScalars;
}>();
export const contentGraphql = initGraphQLTada<{
  introspection: content;
  scalars: ContentScalars;
}>();
export const customerGraphql = initGraphQLTada<{ introspection: customer; scalars: Scalars }>();
export const listingGraphql = initGraphQLTada<{
  introspection: listing;
  scalars: ListingScalars;
}>();

export type { ResultOf, VariablesOf } from 'gql.tada';
