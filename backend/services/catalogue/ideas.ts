import type { introspection_types as Types } from '#/core/graphql/generated/catalogue';

import type { Idea } from '../../data/ideas';
import { protocolRelativeUrl } from '../../http/requestContext';
import type { RequestContext } from '../../http/requestContext';
import type { SchemaType } from '../../http/graphql';

export function toIdea(idea: Idea, call: RequestContext): SchemaType<Types, 'IdeaPost'> {
  return {
    _id: idea.id,
    postType: idea.video ? 'video' : 'image',
    imageUrl: protocolRelativeUrl(call, idea.cover),
    label: idea.label,
    description: idea.description,
    icon: protocolRelativeUrl(call, '/media/icons/mark.svg'),
    videoUrl: idea.video && protocolRelativeUrl(call, idea.video),
    images: idea.pictures.map(({ path, width, height, hotspots }) => ({
      url: protocolRelativeUrl(call, path),
      width,
      height,
      tags: hotspots.map(({ opens, ...mark }) => ({ ...mark, targetType: opens })),
    })),
    skus: idea.skus.join(','),
  };
}
