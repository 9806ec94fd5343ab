import type { introspection_types as Types } from '#/core/graphql/generated/catalogue';

import type { Idea } from '../../data/ideas';
import { withoutScheme } from '../../frame/call';
import type { Call } from '../../frame/call';
import type { Wire } from '../../frame/graphql';

export function toIdea(idea: Idea, call: Call): Wire<Types, 'IdeaPost'> {
  return {
    _id: idea.id,
    postType: idea.video ? 'video' : 'image',
    imageUrl: withoutScheme(call, idea.cover),
    label: idea.label,
    description: idea.description,
    icon: withoutScheme(call, '/media/icons/mark.svg'),
    videoUrl: idea.video && withoutScheme(call, idea.video),
    images: idea.pictures.map(({ path, width, height, marks }) => ({
      url: withoutScheme(call, path),
      width,
      height,
      tags: marks.map(({ opens, ...mark }) => ({ ...mark, targetType: opens })),
    })),
    skus: idea.skus.join(','),
  };
}
