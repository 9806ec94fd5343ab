import type { introspection_types as Types } from '#/core/graphql/generated/ads';

import { graphqlService } from '../frame/graphql';
import type { Wire } from '../frame/graphql';
import { collect } from '../shop/collected';

/** Counts how often sponsored products are seen and tapped. */
export const adsService = graphqlService<Types>('ads', {
  Mutation: {
    logImpressions({ input }: { input: Wire<Types, 'ImpressionArrayInput'> }, { shop }) {
      const shown = (input.impressions ?? []).filter((each) => each !== null);
      collect(
        shop,
        'ads',
        shown.map((each) => ({ type: 'impression', ...each })),
      );
      return { success: true };
    },
    logClick({ input }: { input: Wire<Types, 'ClickInput'> }, { shop }) {
      collect(shop, 'ads', [{ type: 'click', ...input }]);
      return { success: true };
    },
  },
});
