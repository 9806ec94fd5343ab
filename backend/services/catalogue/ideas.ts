/*
 * Converts a stored idea into the post that the catalogue API returns, with its media paths turned
 * into URLs for the current request.
 */
import type { introspection_types as Types } from '#/core/graphql/generated/catalogue';

import type { Idea } from '../../data/ideas';
import { protocolRelativeUrl } from '../../http/requestContext';
import type { RequestContext } from '../../http/requestContext';
import type { SchemaType } from '../../http/graphql';

/**
 * The presence of a video alone decides the post type, and without one videoUrl stays undefined.
 * The cover is sent in either case. Hotspots become tags unchanged, and the SKUs are joined with
 * commas.
 */
export function toIdea(idea: Idea, context: RequestContext): SchemaType<Types, 'IdeaPost'> {
  return {
    _id: idea.id,
    postType: idea.video ? 'video' : 'image',
    imageUrl: protocolRelativeUrl(context, idea.cover),
    label: idea.label,
    description: idea.description,
    icon: protocolRelativeUrl(context, '/media/icons/mark.svg'),
    videoUrl: idea.video && protocolRelativeUrl(context, idea.video),
    images: idea.images.map(({ path, width, height, hotspots }) => ({
      url: protocolRelativeUrl(context, path),
      width,
      height,
      tags: hotspots,
    })),
    skus: idea.skus.join(','),
  };
}
