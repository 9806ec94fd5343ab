import { useLanguage } from '#/components';
import { prependHttpsIfNotExists } from '#/core/links';
import type { IdeaPost } from '#/core/records/catalogue';
import type { LocalizedText } from '#/core/records/localizedText';

/** All other post types are videos. */
export const isImagePost = ({ postType }: IdeaPost) => postType === 'image';

export const getCoverUrl = ({ imageUrl }: IdeaPost) =>
  imageUrl ? prependHttpsIfNotExists(imageUrl) : undefined;

export const getPostSkus = ({ skus }: IdeaPost) => skus?.split(',').filter(Boolean) ?? [];

/** Returns a function that picks the current language of a CMS text. */
export function useLocalizedText() {
  const language = useLanguage();
  return (texts: LocalizedText | null) => texts?.[language] ?? '';
}
