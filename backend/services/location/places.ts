import type { Text } from '../../shop/types';

/** A district of a city. */
export interface Place {
  id: string;
  name: Text;
  city: Text;
  region: Text;
  country: CountryInfo;
  lat: number;
  lng: number;
}

type CountryInfo = { code: string; name: Text };
type Row = [en: string, ar: string, lat: number, lng: number];

function createCountry(code: string, en: string, ar: string, ...cities: Place[][]): Place[] {
  return cities.flat().map((place) => ({ ...place, country: { code, name: { en, ar } } }));
}

/** `region` is the emirate, municipality or governorate. Defaults to the name of the city. */
function createCity(en: string, ar: string, districts: Row[], region: Text = { en, ar }): Place[] {
  return districts.map(([name, arabic, lat, lng]) => ({
    id: `${en}-${name}`.toLowerCase().replace(/[^a-z0-9]+/g, '-'),
    name: { en: name, ar: arabic },
    city: { en, ar },
    region,
    country: { code: '', name: region },
    lat,
    lng,
  }));
}

const abuDhabi: Text = { en: 'Abu Dhabi', ar: 'أبوظبي' };
const muscat: Text = { en: 'Muscat', ar: 'مسقط' };

export const places: Place[] = [
  ...createCountry(
    'AE',
    'United Arab Emirates',
    'الإمارات العربية المتحدة',
    createCity('Dubai', 'دبي', [
      ['Downtown Dubai', 'وسط مدينة دبي', 25.1972, 55.2744],
      ['Business Bay', 'الخليج التجاري', 25.1857, 55.2639],
      ['Jumeirah 1', 'جميرا 1', 25.2195, 55.2577],
      ['Dubai Marina', 'دبي مارينا', 25.0805, 55.1403],
      ['Palm Jumeirah', 'نخلة جميرا', 25.1124, 55.139],
      ['Al Barsha 1', 'البرشاء 1', 25.1107, 55.203],
      ['Al Quoz', 'القوز', 25.142, 55.236],
      ['Jumeirah Village Circle', 'قرية جميرا الدائرية', 25.0602, 55.2094],
      ['Arabian Ranches', 'المرابع العربية', 25.0522, 55.266],
      ['Dubai Silicon Oasis', 'واحة دبي للسيليكون', 25.1212, 55.3773],
      ['Mirdif', 'مردف', 25.2204, 55.4213],
      ['Deira', 'ديرة', 25.2697, 55.3095],
    ]),
    createCity('Abu Dhabi', 'أبوظبي', [
      ['Al Khalidiyah', 'الخالدية', 24.47, 54.344],
      ['Al Reem Island', 'جزيرة الريم', 24.497, 54.407],
      ['Yas Island', 'جزيرة ياس', 24.496, 54.605],
      ['Khalifa City', 'مدينة خليفة', 24.4186, 54.577],
      ['Mohammed Bin Zayed City', 'مدينة محمد بن زايد', 24.335, 54.548],
    ]),
    createCity(
      'Al Ain',
      'العين',
      [
        ['Al Jimi', 'الجيمي', 24.244, 55.739],
        ['Al Towayya', 'الطوية', 24.266, 55.711],
      ],
      abuDhabi,
    ),
    createCity('Sharjah', 'الشارقة', [
      ['Al Majaz', 'المجاز', 25.326, 55.385],
      ['Al Nahda', 'النهدة', 25.304, 55.374],
      ['Muwaileh', 'مويلح', 25.303, 55.456],
    ]),
    createCity('Ajman', 'عجمان', [
      ['Al Nuaimiya', 'النعيمية', 25.39, 55.459],
      ['Al Jurf', 'الجرف', 25.407, 55.506],
    ]),
    createCity('Umm Al Quwain', 'أم القيوين', [['Al Salamah', 'السلمة', 25.49, 55.583]]),
    createCity('Ras Al Khaimah', 'رأس الخيمة', [
      ['Al Nakheel', 'النخيل', 25.795, 55.97],
      ['Al Hamra Village', 'قرية الحمراء', 25.693, 55.778],
    ]),
    createCity('Fujairah', 'الفجيرة', [['Al Faseel', 'الفصيل', 25.142, 56.354]]),
  ),
  ...createCountry(
    'BH',
    'Bahrain',
    'البحرين',
    createCity('Manama', 'المنامة', [
      ['Seef', 'السيف', 26.238, 50.533],
      ['Juffair', 'الجفير', 26.216, 50.605],
      ['Adliya', 'العدلية', 26.213, 50.59],
    ]),
    createCity('Muharraq', 'المحرق', [
      ['Busaiteen', 'البسيتين', 26.271, 50.608],
      ['Amwaj Islands', 'جزر أمواج', 26.29, 50.664],
    ]),
    createCity('Riffa', 'الرفاع', [
      ['East Riffa', 'الرفاع الشرقي', 26.128, 50.565],
      ['West Riffa', 'الرفاع الغربي', 26.124, 50.536],
    ]),
    createCity('Hamad Town', 'مدينة حمد', [['Al Lawzi', 'اللوزي', 26.13, 50.5]]),
  ),
  ...createCountry(
    'QA',
    'Qatar',
    'قطر',
    createCity('Doha', 'الدوحة', [
      ['West Bay', 'الخليج الغربي', 25.324, 51.53],
      ['The Pearl', 'اللؤلؤة', 25.37, 51.551],
      ['Al Sadd', 'السد', 25.283, 51.496],
      ['Al Waab', 'الوعب', 25.26, 51.462],
    ]),
    createCity('Lusail', 'لوسيل', [['Marina District', 'منطقة المارينا', 25.41, 51.495]]),
    createCity('Al Rayyan', 'الريان', [['Education City', 'المدينة التعليمية', 25.314, 51.439]]),
    createCity('Al Wakrah', 'الوكرة', [['Al Wukair', 'الوكير', 25.151, 51.537]]),
    createCity('Al Khor', 'الخور', [['Al Thakhira', 'الذخيرة', 25.733, 51.545]]),
  ),
  ...createCountry(
    'OM',
    'Oman',
    'عُمان',
    createCity('Muscat', 'مسقط', [
      ['Shati Al Qurum', 'شاطئ القرم', 23.6105, 58.4572],
      ['Al Khuwair', 'الخوير', 23.592, 58.425],
      ['Ruwi', 'روي', 23.593, 58.545],
      ['Bausher', 'بوشر', 23.55, 58.4],
    ]),
    createCity(
      'Seeb',
      'السيب',
      [
        ['Al Mawaleh', 'الموالح', 23.59, 58.245],
        ['Al Hail', 'الحيل', 23.633, 58.22],
      ],
      muscat,
    ),
    createCity('Sohar', 'صحار', [['Al Hambar', 'الهمبار', 24.338, 56.73]]),
    createCity('Nizwa', 'نزوى', [['Firq', 'فرق', 22.89, 57.536]]),
    createCity('Sur', 'صور', [['Al Ayjah', 'العيجة', 22.566, 59.535]]),
    createCity('Salalah', 'صلالة', [['Al Dahariz', 'الدهاريز', 17.022, 54.145]]),
  ),
  // Neighbouring countries, so that points across the border aren’t treated as deliverable.
  ...createCountry(
    'SA',
    'Saudi Arabia',
    'المملكة العربية السعودية',
    createCity('Riyadh', 'الرياض', [['Al Olaya', 'العليا', 24.69, 46.685]]),
    createCity('Al Khobar', 'الخبر', [['Al Aqrabiyah', 'العقربية', 26.293, 50.2]]),
    createCity('Al Hofuf', 'الهفوف', [['Al Mubarraz', 'المبرز', 25.41, 49.58]]),
    createCity('Salwa', 'سلوى', [['Salwa', 'سلوى', 24.73, 50.76]]),
  ),
  ...createCountry(
    'KW',
    'Kuwait',
    'الكويت',
    createCity('Kuwait City', 'مدينة الكويت', [['Salmiya', 'السالمية', 29.334, 48.076]]),
  ),
  ...createCountry(
    'IR',
    'Iran',
    'إيران',
    createCity('Bandar Abbas', 'بندر عباس', [['Bandar Abbas', 'بندر عباس', 27.183, 56.267]]),
  ),
];
