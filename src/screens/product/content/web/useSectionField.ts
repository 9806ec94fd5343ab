import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { useConfig } from '#/core/settings';

import { useProductPage } from '../../page';

const defaultConfig = { field: '' };

/** What the product has in the field that the settings name for a section. */
export function useSectionField(name: string): string {
  const { field } = useConfig(SCREEN_NAME_PDP, name, defaultConfig);
  return String(useProductPage().otherProductFields[field] ?? '');
}
