import { prependHttpsIfNotExists } from '#/core/links';
import { logError } from '#/core/report';

/** Returns the embed URL of a video. Links contain its ID as "/embed/<id>" or "?v=<id>". */
export function getVideoEmbedUrl(link?: string | null): string | undefined {
  if (!link) return undefined;
  try {
    const { origin, pathname, searchParams } = new URL(prependHttpsIfNotExists(link));
    const id = pathname.split('/')[2] || searchParams.get('v');
    return id ? `${origin}/embed/${id}` : undefined;
  } catch (error) {
    logError(error);
    return undefined;
  }
}
