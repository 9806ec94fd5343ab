/*
 * Holds the fixed list of stores and answers two questions about it: which stores a country has,
 * and how many items of a product each of them shows. The quantities are not stored anywhere. They
 * are computed on every call from the country's stock and the position of each store in the list,
 * so the order of the list is part of the data.
 */
import type { Country, Text } from './types';

export interface Store {
  /**
   * Customers keep this code as their last selected store for a country, so changing it orphans
   * saved selections.
   */
  code: string;
  country: Country;
  name: Text;
  address: Text;
  /**
   * City and region are plain English strings, unlike the name and the address, which exist in
   * both languages.
   */
  city: string;
  region: string;
  /**
   * In decimal degrees, as numbers. A customer's address keeps its coordinates as strings.
   */
  latitude: number;
  longitude: number;
  /**
   * In international form, with a plus sign and no spaces.
   */
  telephone: string;
  /**
   * Text for display only. The hours are not available in a form to calculate with.
   */
  hours: Text;
  /** Days until a pickup order is ready. */
  readyInDays: number;
  placeId: string;
  /**
   * storeStock does not look at this flag: AE03 gets its share although the flag is false.
   */
  isClickCollect: boolean;
}

/**
 * Several stores share this one object, so changing it at run time would change the hours of all
 * of them.
 */
const daily: Text = { en: 'Every day 10:00 - 22:00', ar: 'يومياً 10:00 - 22:00' };
const longWeekend: Text = {
  en: 'Saturday to Wednesday 10:00 - 22:00, Thursday and Friday 10:00 - 24:00',
  ar: 'من السبت إلى الأربعاء 10:00 - 22:00، الخميس والجمعة 10:00 - 24:00',
};

/**
 * Within a country, the order decides the stock: AE01 comes before AE02 and AE03, so it shows the
 * most.
 */
export const stores: Store[] = [
  {
    code: 'AE01',
    country: 'ae',
    name: { en: 'Velmora Home, Al Quoz', ar: 'فيلمورا هوم، القوز' },
    address: {
      en: 'Umm Suqeim Street, Al Quoz 3, Dubai',
      ar: 'شارع أم سقيم، القوز 3، دبي',
    },
    city: 'Dubai',
    region: 'Dubai',
    latitude: 25.1235,
    longitude: 55.2228,
    telephone: '+97145550101',
    hours: longWeekend,
    readyInDays: 1,
    placeId: 'dubai-al-quoz',
    isClickCollect: true,
  },
  {
    code: 'AE02',
    country: 'ae',
    name: { en: 'Velmora Home, Yas Island', ar: 'فيلمورا هوم، جزيرة ياس' },
    address: { en: 'Yas Drive, Yas Island, Abu Dhabi', ar: 'طريق ياس، جزيرة ياس، أبوظبي' },
    city: 'Abu Dhabi',
    region: 'Abu Dhabi',
    latitude: 24.4886,
    longitude: 54.6077,
    telephone: '+97125550102',
    hours: daily,
    readyInDays: 2,
    placeId: 'abu-dhabi-yas-island',
    isClickCollect: true,
  },
  {
    code: 'AE03',
    country: 'ae',
    name: { en: 'Velmora Home, Al Majaz', ar: 'فيلمورا هوم، المجاز' },
    address: { en: 'Corniche Street, Al Majaz 3, Sharjah', ar: 'شارع الكورنيش، المجاز 3، الشارقة' },
    city: 'Sharjah',
    region: 'Sharjah',
    latitude: 25.3259,
    longitude: 55.3853,
    telephone: '+97165550103',
    hours: daily,
    readyInDays: 2,
    placeId: 'sharjah-al-majaz',
    isClickCollect: false,
  },
  {
    code: 'BH01',
    country: 'bh',
    name: { en: 'Velmora Home, Seef', ar: 'فيلمورا هوم، السيف' },
    address: { en: 'Road 2825, Seef, Manama', ar: 'طريق 2825، السيف، المنامة' },
    city: 'Manama',
    region: 'Manama',
    latitude: 26.2345,
    longitude: 50.5378,
    telephone: '+97317550201',
    hours: daily,
    readyInDays: 1,
    placeId: 'manama-seef',
    isClickCollect: true,
  },
  {
    code: 'QA01',
    country: 'qa',
    name: { en: 'Velmora Home, Al Waab', ar: 'فيلمورا هوم، الوعب' },
    address: { en: 'Al Waab Street, Doha', ar: 'شارع الوعب، الدوحة' },
    city: 'Doha',
    region: 'Doha',
    latitude: 25.2606,
    longitude: 51.4614,
    telephone: '+97444550301',
    hours: daily,
    readyInDays: 1,
    placeId: 'doha-al-waab',
    isClickCollect: true,
  },
  {
    code: 'OM01',
    country: 'om',
    name: { en: 'Velmora Home, Al Khuwair', ar: 'فيلمورا هوم، الخوير' },
    address: {
      en: 'Dohat Al Adab Street, Al Khuwair, Muscat',
      ar: 'شارع دوحة الأدب، الخوير، مسقط',
    },
    city: 'Muscat',
    region: 'Muscat',
    latitude: 23.5945,
    longitude: 58.4241,
    telephone: '+96824550401',
    hours: longWeekend,
    readyInDays: 1,
    placeId: 'muscat-al-khuwair',
    isClickCollect: true,
  },
  {
    code: 'OM02',
    country: 'om',
    name: { en: 'Velmora Home, Salalah', ar: 'فيلمورا هوم، صلالة' },
    address: { en: 'Al Dahariz, Salalah', ar: 'الدهاريز، صلالة' },
    city: 'Salalah',
    region: 'Salalah',
    latitude: 17.0222,
    longitude: 54.1452,
    telephone: '+96823550402',
    hours: daily,
    readyInDays: 3,
    placeId: 'salalah-al-dahariz',
    isClickCollect: false,
  },
];

/**
 * Keeps the order of the list and returns an empty array for a country without stores. The array
 * is new, but the stores in it are the shared objects.
 */
export const storesIn = (country: Country) => stores.filter((store) => store.country === country);

/** Distributes a country’s stock over its stores. The first one has the most. */
export function storeStock(country: Country, stock: number): { store: Store; qty: number }[] {
  // The first store shows at most 6 items and each following one 3 fewer, but not below 0. A stock
  // of 10 in the Emirates gives 6, 3 and 0, and a stock of 2 gives 2, 0 and 0.
  const largestStock = Math.min(stock, 6);
  return storesIn(country).map((store, index) => ({
    store,
    qty: Math.max(0, largestStock - index * 3),
  }));
}
