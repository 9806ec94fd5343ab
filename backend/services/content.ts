import type { introspection_types as Types } from '#/core/graphql/generated/content';

import { graphqlService } from '../frame/graphql';

export const contentService = graphqlService<Types>('content', {});

export const cmsService = graphqlService<Types>('cms', {}, { schema: 'content' });
