/*
 * Registers a GraphQL service named `listing` with an empty resolver map.
 */
import type { introspection_types as Types } from '#/core/graphql/generated/listing';

import { graphqlService } from '../frame/graphql';

export const listingService = graphqlService<Types>('listing', {});
