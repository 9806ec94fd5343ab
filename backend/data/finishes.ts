import type { Text } from '../shop/types';
import { text } from './text';

/** The name of each finish, and the colour used in filters. */
export const finishes: Record<string, { name: Text; colour: Text; hex: string }> = {};

const colours = {
  beige: text('Beige', 'بيج'),
  black: text('Black', 'أسود'),
  blue: text('Blue', 'أزرق'),
  brown: text('Brown', 'بني'),
  gold: text('Gold', 'ذهبي'),
  green: text('Green', 'أخضر'),
  grey: text('Grey', 'رمادي'),
  orange: text('Orange', 'برتقالي'),
  pink: text('Pink', 'وردي'),
  white: text('White', 'أبيض'),
  yellow: text('Yellow', 'أصفر'),
};

const table: [finish: string, en: string, ar: string, colour: keyof typeof colours, hex: string][] =
  [
    ['arches', 'Arches', 'أقواس', 'orange', '#C9825B'],
    ['black', 'Black', 'أسود', 'black', '#232323'],
    ['blush', 'Blush', 'وردي هادئ', 'pink', '#DDB1A5'],
    ['brass', 'Brass', 'نحاسي', 'gold', '#B8924A'],
    ['cactus', 'Cactus', 'صبار', 'green', '#5F7F57'],
    ['cognac', 'Cognac', 'كونياك', 'brown', '#9A5A32'],
    ['dunes', 'Dunes', 'كثبان', 'beige', '#D8B98E'],
    ['fern', 'Fern', 'سرخس', 'green', '#4E7A4C'],
    ['gold', 'Gold', 'ذهبي', 'gold', '#C9A24B'],
    ['graphite', 'Graphite', 'غرافيت', 'grey', '#4A4D52'],
    ['grey', 'Grey', 'رمادي', 'grey', '#9B9DA0'],
    ['ivory', 'Ivory', 'عاجي', 'white', '#EFE8DA'],
    ['leaves', 'Leaves', 'أوراق', 'green', '#7D8F69'],
    ['marble', 'Marble', 'رخامي', 'white', '#E9E7E3'],
    ['mustard', 'Mustard', 'خردلي', 'yellow', '#CE9B34'],
    ['navy', 'Navy', 'كحلي', 'blue', '#27364F'],
    ['oak', 'Oak', 'بلوط', 'beige', '#C79F6B'],
    ['oatmeal', 'Oatmeal', 'شوفاني', 'beige', '#D9CDB8'],
    ['olive', 'Olive', 'زيتي', 'green', '#6F7350'],
    ['olive-tree', 'Olive tree', 'شجرة زيتون', 'green', '#808B63'],
    ['rattan', 'Rattan', 'روطان', 'brown', '#B48A5A'],
    ['rust', 'Rust', 'صدئي', 'orange', '#A9532F'],
    ['sage', 'Sage', 'أخضر مريمي', 'green', '#A3AE93'],
    ['sand', 'Sand', 'رملي', 'beige', '#D6C2A1'],
    ['slate', 'Slate', 'أردوازي', 'grey', '#5D6469'],
    ['teal', 'Teal', 'أزرق مخضر', 'blue', '#2F6F73'],
    ['terracotta', 'Terracotta', 'تراكوتا', 'orange', '#BE6B47'],
    ['walnut', 'Walnut', 'جوز', 'brown', '#6E4A31'],
    ['white', 'White', 'أبيض', 'white', '#F6F5F2'],
  ];

for (const [finish, en, ar, colour, hex] of table)
  finishes[finish] = { name: text(en, ar), colour: colours[colour], hex };
