import type { CategoryPath } from './categories';

/** The room that stands at the head of a department's list. */
export const listBanners: Partial<Record<CategoryPath, string>> = {
  'furniture/living-room': 'living-teal',
  'furniture/bedroom': 'bedroom-navy',
  'furniture/dining': 'dining-oak',
  'furniture/office': 'office-white',
  outdoor: 'outdoor',
  mattresses: 'bedroom-oatmeal',
  bath: 'bath',
  kitchen: 'kitchen',
};
