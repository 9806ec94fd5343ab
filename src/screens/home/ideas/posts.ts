import { useLanguage } from '#/components';
import { prependHttpsIfNotExists } from '#/core/links';
import type { IdeaPost } from '#/core/records/catalogue';
import type { LocalizedText } from '#/core/records/localizedText';

/** Every other kind is a film. */
export const isImagePost = ({ postType }: IdeaPost) => postType === 'image';

export const getCoverUrl = ({ imageUrl }: IdeaPost) =>
  imageUrl ? prependHttpsIfNotExists(imageUrl) : undefined;

/** The products that a post shows. */
export const getPostSkus = ({ skus }: IdeaPost) => skus?.split(',').filter(Boolean) ?? [];

/** Reads what editors write in both languages. */
export function useLocalizedText() {
  const language = useLanguage();
  return (texts: LocalizedText | null) => texts?.[language] ?? '';
}
