import type { introspection_types as Types } from '#/core/graphql/generated/ads';

import { graphqlService } from '../frame/graphql';

export const adsService = graphqlService<Types>('ads', {});
