import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { useConfig } from '#/core/settings';

import { useProductPage } from '../../page';

const defaultConfig = { field: '' };

/** The value of the product field that the section’s settings name. */
export function useSectionField(name: string): string {
  const { field } = useConfig(SCREEN_NAME_PDP, name, defaultConfig);
  return String(useProductPage().otherProductFields[field] ?? '');
}
