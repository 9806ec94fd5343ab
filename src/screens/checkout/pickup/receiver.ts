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

/** Contact details of the person who picks up the order. */
export interface ReceiverValues {
  firstName: string;
  lastName: string;
  email: string;
  mobile: string;
}

const readReceiver = () => CLICK_AND_COLLECT_RECEIVER_INFO_GAVE.get().catch(logError);

/** The last selected store and contact details. Reloads when they may have changed. */
export function usePickup(): { pickup?: ClickAndCollectReceiver; isLoading: boolean } {
  const isGuest = useAppSelector((state) => !state.auth.authToken);
  const language = useLanguage();
  const isFocused = useIsFocused();
  const [pickup, setPickup] = useState<ClickAndCollectReceiver>();
  const [isLoading, setLoading] = useState(true);
  // Another screen may change the store.
  if (!isFocused && !isLoading) setLoading(true);
  useEffect(() => {
    if (!isFocused) return;
    void readReceiver().then((saved) => {
      setPickup(saved ?? undefined);
      setLoading(false);
    });
  }, [isFocused, isGuest]);
  if (!pickup || !isComplete(pickup, isGuest)) return { isLoading };
  const localizedStore = { ...pickup.store, ...pickup.store.words?.[language] };
  return { pickup: { ...pickup, store: localizedStore }, isLoading };
}

/** The email address is only required for guests. */
const isComplete = (pickup: Partial<ClickAndCollectReceiver>, isGuest: boolean) =>
  !!pickup.store?.store_code &&
  !!pickup.firstName &&
  !!pickup.lastName &&
  !!pickup.mobile &&
  (!isGuest || !!pickup.email);

/**
 * Prefills the form from the last pickup, the customer’s profile or the guest’s address. Undefined
 * while loading.
 */
export function useDefaultReceiver(): ReceiverValues | undefined {
  const token = useAppSelector((state) => state.auth.authToken);
  const [loaded, setLoaded] = useState<{ token?: string; values: ReceiverValues }>();
  useEffect(() => {
    let isLatest = true;
    void loadDefaultReceiver().then((values) => isLatest && setLoaded({ token, values }));
    return () => void (isLatest = false);
  }, [token]);
  return loaded && loaded.token === token ? loaded.values : undefined;
}

async function loadDefaultReceiver(): Promise<ReceiverValues> {
  const person: Person =
    (await readReceiver()) ?? (await getCustomerDefaults()) ?? (await getGuestDefaults());
  const { firstName, lastName, email, mobile } = person;
  return {
    firstName: firstName ?? '',
    lastName: lastName ?? '',
    email: email ?? '',
    mobile: mobile ?? '',
  };
}

type Person = Partial<Record<keyof ReceiverValues, string | null>>;

async function getCustomerDefaults(): Promise<Person | undefined> {
  const { authToken, country } = store.getState().auth;
  const customer = authToken && (await getSignedInCustomer());
  return customer ? { ...customer, mobile: findMobileByCountry(customer, country) } : undefined;
}

async function getGuestDefaults(): Promise<Person> {
  const { auth, general } = store.getState();
  if (auth.authToken) return {};
  const { firstName, lastName, telephone } = general.currentGuestAddress;
  return { firstName, lastName, mobile: telephone, email: await readGuestEmail() };
}

export const toPickupStore = (record: StoreRecord, language: 'en' | 'ar'): PickupStore => ({
  ...getStoreTexts(language, record),
  words: { en: getStoreTexts('en', record), ar: getStoreTexts('ar', record) },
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

const getStoreTexts = (language: 'en' | 'ar', { storeName, address, timing1 }: StoreRecord) => ({
  store_name: storeName?.[language],
  address: address?.[language],
  store_timing: timing1?.[language],
});

/** The cart stores a pickup as a delivery to the store. */
export function toPickupAddress(pickup: ClickAndCollectReceiver, country: string): Address {
  const { firstName, lastName, mobile, store: pickupStore } = pickup;
  const { address } = pickupStore;
  return {
    _id: pickupStore.store_code,
    firstName,
    lastName,
    telephone: mobile,
    address1: pickupStore.store_name,
    address2: address,
    city: pickupStore.city,
    region: pickupStore.region || pickupStore.city,
    country: address,
    countryCode: country.toLowerCase(),
    latitude: pickupStore.latitude,
    longitude: pickupStore.longitude,
    plusCode: address,
    flatNo: address,
    mapData: address,
    addressType: 'home',
  };
}
