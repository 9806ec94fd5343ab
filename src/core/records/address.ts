import type { CustomerAddress } from './customer';

type Optional<Field extends keyof CustomerAddress> = Partial<Pick<CustomerAddress, Field>>;

/** The location, as selected on the map. */
export interface Place extends Optional<
  'address1' | 'address2' | 'city' | 'region' | 'country' | 'countryCode' | 'mapData' | 'plusCode'
> {
  latitude?: number | string | null;
  longitude?: number | string | null;
}

/** The recipient, and details such as the flat number. */
export interface Receiver extends Partial<Omit<CustomerAddress, keyof Place>> {
  email?: string;
}

/** A saved or a guest’s address, which may be incomplete. */
export type Address = Place & Receiver;
