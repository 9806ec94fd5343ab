/*
 * Creates the catalogue GraphQL service with an empty resolver object.
 */
import type { introspection_types as Types } from '#/core/graphql/generated/catalogue';

import { graphqlService } from '../frame/graphql';

export const catalogueService = graphqlService<Types>('catalogue', {});
