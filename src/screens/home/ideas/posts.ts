import { useLanguage } from '#/components';
import { prependHttpsIfNotExists } from '#/core/links';
import type { IdeaPost } from '#/core/records/catalogue';
import type { Texts } from '#/core/records/texts';

/** Every other kind is a film. */
export const isImagePost = ({ postType }: IdeaPost) => postType === 'image';

export const coverOf = ({ imageUrl }: IdeaPost) =>
  imageUrl ? prependHttpsIfNotExists(imageUrl) : undefined;

/** The products that a post shows. */
export const skusOf = ({ skus }: IdeaPost) => skus?.split(',').filter(Boolean) ?? [];

/** Reads what editors write in both languages. */
export function useInLanguage() {
  const language = useLanguage();
  return (texts: Texts | null) => texts?.[language] ?? '';
}
