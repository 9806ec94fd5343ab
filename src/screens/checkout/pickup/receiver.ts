import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { useLanguage } from '#/components';
import { CLICK_AND_COLLECT_RECEIVER_INFO_GAVE } from '#/core/constants/storageKeys';
import { findMobileByCountry } from '#/core/format';
import type { Address } from '#/core/records/address';
import type { ClickAndCollectReceiver, PickupStore, StoreRecord } from '#/core/records/stores';
import { logError } from '#/core/report';
import { store, useAppSelector } from '#/core/store';
import { readGuestEmail } from '#/screens/address/guestEmail';
import { getSignedInCustomer } from '#/services/customer';

/** What is typed about who collects the order. */
export interface ReceiverValues {
  firstName: string;
  lastName: string;
  email: string;
  mobile: string;
}

const readReceiver = () => CLICK_AND_COLLECT_RECEIVER_INFO_GAVE.get().catch(logError);

/** The store that was chosen last, here or in another tab, and who comes there. */
export function usePickup(): ClickAndCollectReceiver | undefined {
  const isGuest = useAppSelector((state) => !state.auth.authToken);
  const language = useLanguage();
  const isFocused = useIsFocused();
  const [pickup, setPickup] = useState<ClickAndCollectReceiver>();
  useEffect(() => {
    if (!isFocused) return undefined;
    const read = () => void readReceiver().then((saved) => setPickup(saved ?? undefined));
    read();
    return CLICK_AND_COLLECT_RECEIVER_INFO_GAVE.subscribe(read);
  }, [isFocused, isGuest]);
  if (!pickup || !isWhole(pickup, isGuest)) return undefined;
  return { ...pickup, store: { ...pickup.store, ...pickup.store.words?.[language] } };
}

/** Customers may have no e-mail address. */
const isWhole = (pickup: Partial<ClickAndCollectReceiver>, isGuest: boolean) =>
  !!pickup.store?.store_code &&
  !!pickup.firstName &&
  !!pickup.lastName &&
  !!pickup.mobile &&
  (!isGuest || !!pickup.email);

/** Who came last time, else the customer, else what the guest has told. Undefined until it is known. */
export function useDefaultReceiver(): ReceiverValues | undefined {
  const token = useAppSelector((state) => state.auth.authToken);
  const [known, setKnown] = useState<{ token?: string; values: ReceiverValues }>();
  useEffect(() => {
    let isLatest = true;
    void findReceiver().then((values) => isLatest && setKnown({ token, values }));
    return () => void (isLatest = false);
  }, [token]);
  return known && known.token === token ? known.values : undefined;
}

async function findReceiver(): Promise<ReceiverValues> {
  const person: Person = (await readReceiver()) ?? (await theCustomer()) ?? (await theGuest());
  const { firstName, lastName, email, mobile } = person;
  return {
    firstName: firstName ?? '',
    lastName: lastName ?? '',
    email: email ?? '',
    mobile: mobile ?? '',
  };
}

type Person = Partial<Record<keyof ReceiverValues, string | null>>;

async function theCustomer(): Promise<Person | undefined> {
  const { authToken, country } = store.getState().auth;
  const customer = authToken && (await getSignedInCustomer());
  return customer ? { ...customer, mobile: findMobileByCountry(customer, country) } : undefined;
}

async function theGuest(): Promise<Person> {
  const { auth, general } = store.getState();
  if (auth.authToken) return {};
  const { firstName, lastName, telephone } = general.currentGuestAddress;
  return { firstName, lastName, mobile: telephone, email: await readGuestEmail() };
}

export const toPickupStore = (record: StoreRecord, language: 'en' | 'ar'): PickupStore => ({
  ...wordsIn(language, record),
  words: { en: wordsIn('en', record), ar: wordsIn('ar', record) },
  city: record.city,
  email: record.storeEmailId,
  fulfillment_days: record.fullfillmentDays,
  id: record.storeCode,
  latitude: record.latitude,
  longitude: record.longitude,
  phone: record.telephone1,
  place_id: record.PlaceID,
  position: record.sortOrder,
  region: record.region,
  store_code: record.storeCode,
  working_hours: '',
});

const wordsIn = (language: 'en' | 'ar', { storeName, address, timing1 }: StoreRecord) => ({
  store_name: storeName?.[language],
  address: address?.[language],
  store_timing: timing1?.[language],
});

/** The cart knows a pickup as a delivery to the store. */
export function pickupAddress(pickup: ClickAndCollectReceiver, country: string): Address {
  const { firstName, lastName, mobile, store: place } = pickup;
  const { address } = place;
  return {
    _id: place.store_code,
    firstName,
    lastName,
    telephone: mobile,
    address1: place.store_name,
    address2: address,
    city: place.city,
    region: place.region || place.city,
    country: address,
    countryCode: country.toLowerCase(),
    latitude: place.latitude,
    longitude: place.longitude,
    plusCode: address,
    flatNo: address,
    mapData: address,
    addressType: 'home',
  };
}
