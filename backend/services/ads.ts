/*
 * Handles the two mutations of the ads service by passing their input to the shop's collected
 * events under `ads`. The added `type` tells impressions and clicks apart, and both mutations
 * answer with success.
 */
import type { introspection_types as Types } from '#/core/graphql/generated/ads';

import { graphqlService } from '../http/graphql';
import type { SchemaType } from '../http/graphql';
import { collectEvents } from '../shop/collectedEvents';

/** Records impressions and clicks of sponsored products. */
export const adsService = graphqlService<Types>('ads', {
  Mutation: {
    logImpressions({ input }: { input: SchemaType<Types, 'ImpressionArrayInput'> }, { shop }) {
      // The list may be missing or contain nulls; a missing one counts as empty.
      const impressions = (input.impressions ?? []).filter((each) => each !== null);
      collectEvents(
        shop,
        'ads',
        impressions.map((each) => ({ type: 'impression', ...each })),
      );
      return { success: true };
    },
    logClick({ input }: { input: SchemaType<Types, 'ClickInput'> }, { shop }) {
      collectEvents(shop, 'ads', [{ type: 'click', ...input }]);
      return { success: true };
    },
  },
});
