/*
 * Registers the cart GraphQL service with an empty set of resolvers.
 */
import type { introspection_types as Types } from '#/core/graphql/generated/cart';

import { graphqlService } from '../frame/graphql';

export const cartService = graphqlService<Types>('cart', {});
