import type { CustomerAddress } from './customer';

type Known<Field extends keyof CustomerAddress> = Partial<Pick<CustomerAddress, Field>>;

/** Where a delivery goes, as the map tells it. */
export interface Place extends Known<
  'address1' | 'address2' | 'city' | 'region' | 'country' | 'countryCode' | 'mapData' | 'plusCode'
> {
  latitude?: number | string | null;
  longitude?: number | string | null;
}

/** Who takes it, and behind which door. */
export interface Receiver extends Partial<Omit<CustomerAddress, keyof Place>> {
  email?: string;
}

/** A customer's saved address, a guest's, or as much of it as is known yet. */
export type Address = Place & Receiver;
