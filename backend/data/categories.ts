import type { Text } from '../shop/types';
import { text } from './text';

/** Category names by path, which is also the URL of the list. */
export const categories = {
  furniture: text('Furniture', 'أثاث'),
  'furniture/living-room': text('Living Room', 'غرفة المعيشة'),
  'furniture/living-room/sofas': text('Sofas', 'كنب'),
  'furniture/living-room/armchairs': text('Armchairs & Recliners', 'كراسي جلوس واسترخاء'),
  'furniture/living-room/ottomans': text('Ottomans & Poufs', 'بوف ومساند قدم'),
  'furniture/living-room/tables': text('Coffee Tables', 'طاولات القهوة'),
  'furniture/living-room/tv-units': text('TV Units', 'طاولات التلفاز'),
  'furniture/bedroom': text('Bedroom', 'غرفة النوم'),
  'furniture/bedroom/beds': text('Beds', 'أسرّة'),
  'furniture/bedroom/bedside-tables': text('Bedside Tables', 'طاولات جانبية'),
  'furniture/bedroom/wardrobes': text('Wardrobes & Drawers', 'خزائن وأدراج'),
  'furniture/bedroom/dressing-tables': text('Dressing Tables', 'تسريحات'),
  'furniture/dining': text('Dining', 'السفرة'),
  'furniture/dining/tables': text('Dining Tables', 'طاولات السفرة'),
  'furniture/dining/chairs': text('Chairs & Stools', 'كراسي ومقاعد عالية'),
  'furniture/dining/sets': text('Dining Sets', 'أطقم السفرة'),
  'furniture/office': text('Home Office', 'المكتب المنزلي'),
  'furniture/office/desks': text('Desks', 'مكاتب'),
  'furniture/office/chairs': text('Office Chairs', 'كراسي مكتب'),
  'furniture/office/bookshelves': text('Bookshelves', 'رفوف كتب'),
  outdoor: text('Outdoor', 'المساحات الخارجية'),
  'outdoor/furniture': text('Outdoor Furniture', 'أثاث خارجي'),
  'outdoor/furniture/sets': text('Lounge Sets', 'جلسات خارجية'),
  'outdoor/garden': text('Garden', 'الحديقة'),
  'outdoor/garden/grass-carpets': text('Grass Carpets', 'عشب صناعي'),
  mattresses: text('Mattresses & Bedding', 'مراتب ومفارش'),
  'mattresses/mattresses': text('Mattresses', 'مراتب'),
  'mattresses/mattresses/spring': text('Spring Mattresses', 'مراتب بنوابض'),
  'mattresses/linen': text('Pillows & Linen', 'مخدات ومفارش'),
  'mattresses/linen/pillows': text('Pillows', 'مخدات'),
  'mattresses/linen/sets': text('Bedding Sets', 'أطقم مفارش'),
  decor: text('Décor & Lighting', 'ديكور وإضاءة'),
  'decor/lighting': text('Lighting', 'إضاءة'),
  'decor/lighting/floor-lamps': text('Floor Lamps', 'مصابيح أرضية'),
  'decor/lighting/table-lamps': text('Table Lamps', 'مصابيح طاولة'),
  'decor/lighting/pendants': text('Pendant Lamps', 'مصابيح معلقة'),
  'decor/textiles': text('Home Textiles', 'منسوجات منزلية'),
  'decor/textiles/carpets': text('Carpets', 'سجاد'),
  'decor/textiles/curtains': text('Curtains', 'ستائر'),
  'decor/textiles/cushions': text('Cushions', 'وسائد'),
  'decor/accents': text('Accents', 'قطع ديكور'),
  'decor/accents/plants': text('Plants', 'نباتات'),
  'decor/accents/vases': text('Vases', 'مزهريات'),
  'decor/accents/mirrors': text('Mirrors', 'مرايا'),
  'decor/accents/wall-art': text('Wall Art', 'لوحات جدارية'),
  bath: text('Bath & Flooring', 'الحمام والأرضيات'),
  'bath/textiles': text('Bath Textiles', 'منسوجات الحمام'),
  'bath/textiles/towels': text('Towels', 'مناشف'),
  'bath/flooring': text('Flooring', 'أرضيات'),
  'bath/flooring/tiles': text('Tiles', 'بلاط'),
  kitchen: text('Kitchen & Tableware', 'المطبخ وأدوات المائدة'),
  'kitchen/cooking': text('Cooking', 'الطهي'),
  'kitchen/cooking/cookware': text('Cookware', 'أواني الطهي'),
  'kitchen/tableware': text('Tableware', 'أدوات المائدة'),
  'kitchen/tableware/dinner-sets': text('Dinner Sets', 'أطقم عشاء'),
  'gift-cards': text('Gift Cards', 'بطاقات الهدايا'),
  'gift-cards/cards': text('Gift Cards', 'بطاقات الهدايا'),
  'gift-cards/cards/store': text('Store Gift Cards', 'بطاقات هدايا المتجر'),
} satisfies Record<string, Text>;

export type CategoryPath = keyof typeof categories;

/** Names of all three levels of a category. */
export function categoryNames(path: CategoryPath): [Text, Text, Text] {
  const [level1 = '', level2 = ''] = path.split('/');
  return [
    categories[level1 as CategoryPath],
    categories[`${level1}/${level2}` as CategoryPath],
    categories[path],
  ];
}
