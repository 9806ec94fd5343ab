import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { useSwitches } from '#/core/settings';

import { useProductPage } from '../../page';

const switches = { field: '' };

/** What the product has in the field that the settings name for a section. */
export function useFieldOfSection(name: string): string {
  const { field } = useSwitches(SCREEN_NAME_PDP, name, switches);
  return String(useProductPage().otherProductFields[field] ?? '');
}
