import type { CategoryPath } from './categories';

/** Room photos shown above category lists. */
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
