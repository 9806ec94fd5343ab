/*
 * Lists the sellers with their delivery terms. Amounts are given separately for each country, and
 * products refer to a seller by ID.
 */
import type { Seller } from '../shop/types';

export const sellers = [
  {
    id: 'ZIVOVUDARIDEVAVID',
    name: 'Velmora Home',
    freeShippingFrom: { ae: 199, bh: 20, qa: 199, om: 20 },
    shippingCharge: { ae: 25, bh: 2.5, qa: 25, om: 2.5 },
    assemblyCharge: { ae: 75, bh: 7.5, qa: 75, om: 7.5 },
  },
  {
    id: 'RML',
    name: 'Rimal Living',
    freeShippingFrom: { ae: 299, bh: 30, qa: 299, om: 30 },
    shippingCharge: { ae: 35, bh: 3.5, qa: 35, om: 3.5 },
    assemblyCharge: { ae: 99, bh: 10, qa: 99, om: 10 },
  },
  {
    id: 'NGC',
    name: 'Northgrain Collective',
    freeShippingFrom: { ae: 149, bh: 15, qa: 149, om: 15 },
    shippingCharge: { ae: 19, bh: 1.9, qa: 19, om: 1.9 },
    excludedAreas: ['fujairah', 'الفجيرة', 'al dhafra', 'الظفرة', 'salalah', 'صلالة'],
  },
] satisfies Seller[];

/**
 * Kept by hand next to the list: a new seller’s ID has to be added here too.
 */
export type SellerId = 'ZIVOVUDARIDEVAVID' | 'RML' | 'NGC';
