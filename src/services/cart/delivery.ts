import { getAssemblySellerIds } from '#/core/cart';
import { HOME_DELIVERY } from '#/core/constants/delivery';
import { threeWayMergeList } from '#/core/threeWayMerge';
import { cartGraphql, type VariablesOf } from '#/core/graphql';
import { cartOutput, type CartOutput } from '#/core/records/cart';
import type { Address } from '#/core/records/address';
import { logError } from '#/core/report';
import { store } from '#/core/store';

import { logErrorAs } from '../clients/result';
import { matchesSentRecord } from '../confirmMutation';
import { sendCartRequest, fetchCurrentOrDisplayedCart, changeCart } from './change';

const SET_SHIPPING_ADDRESS_TO_CART = cartGraphql(
  `mutation SET_SHIPPING_ADDRESS_TO_CART($input: AddShippingAddressInput!) {
    setShippingAddress(input: $input) { ...cartOutput }
  }`,
  [cartOutput],
);

interface Destination {
  /** A saved address, a guest’s address, or the receiver and store of a pickup. */
  shippingAddress: Address;
  deliveryMethodCode?: string;
  clickAndCollectStoreCode?: string;
}

export const saveAddressInfoToCart = ({
  shippingAddress,
  deliveryMethodCode = HOME_DELIVERY,
  clickAndCollectStoreCode,
}: Destination) =>
  changeCart(
    async (cartToken) => {
      const input = {
        shippingAddress: toCartAddress(shippingAddress),
        deliveryMethodCode,
        clickAndCollectStoreCode,
        cartToken,
      };
      return (await sendCartRequest(SET_SHIPPING_ADDRESS_TO_CART, { input })).setShippingAddress;
    },
    logErrorAs('SET_SHIPPING_ADDRESS_TO_CART', { deliveryMethodCode, clickAndCollectStoreCode }),
    ({ deliveryMethod, shippingAddress: savedAddress }) =>
      deliveryMethod?.code === deliveryMethodCode &&
      matchesSentRecord(
        { ...savedAddress, _id: undefined },
        { ...toCartAddress(shippingAddress), _id: undefined },
      ),
  );

type CartAddress = NonNullable<
  VariablesOf<typeof SET_SHIPPING_ADDRESS_TO_CART>['input']['shippingAddress']
>;

/** Picks the fields of the cart service’s schema, as it rejects any others. */
const toCartAddress = (
  address: Address,
): { [Field in keyof Required<CartAddress>]: CartAddress[Field] } => ({
  _id: address._id,
  firstName: address.firstName,
  lastName: address.lastName,
  telephone: address.telephone,
  alternateTelephone: address.alternateTelephone,
  flatNo: address.flatNo,
  addressType: address.addressType,
  isVerifiedAddress: address.isVerifiedAddress,
  companyName: address.companyName,
  trn: address.trnNo,
  isUsedBilling: !!address.companyInfoForBilling,
  address1: address.address1,
  address2: address.address2,
  city: address.city,
  region: address.region,
  country: address.country,
  countryCode: address.countryCode,
  latitude: String(address.latitude ?? ''),
  longitude: String(address.longitude ?? ''),
  mapData: address.mapData,
  plusCode: address.plusCode,
});

const SET_DELIVERY_METHOD = cartGraphql(
  `mutation SET_DELIVERY_METHOD($input: DeliveryMethodInput!) {
    setDeliveryMethod(input: $input) { ...cartOutput }
  }`,
  [cartOutput],
);

export const setDeliveryMathod = (methodCode: string) =>
  changeCart(
    async (cartToken) =>
      (await sendCartRequest(SET_DELIVERY_METHOD, { input: { methodCode, cartToken } }))
        .setDeliveryMethod,
    logErrorAs('SET_DELIVERY_METHOD', { methodCode }),
    ({ deliveryMethod }) => deliveryMethod?.code === methodCode,
  );

const CALCULATE_SHIPMENTS = cartGraphql(
  `query CALCULATE_SHIPMENTS($cartToken: String) {
    calculateShipments(cartToken: $cartToken) { ...cartOutput }
  }`,
  [cartOutput],
);

export const calculateShipments = () =>
  changeCart(
    async (cartToken) =>
      (await sendCartRequest(CALCULATE_SHIPMENTS, { cartToken })).calculateShipments,
  );

const SET_SHIPMENT_TIME_SLOT = cartGraphql(
  `mutation SET_SHIPMENT_TIME_SLOT($input: ShipmentSlotSetInputs!) {
    setShipmentSlot(input: $input) { ...cartOutput }
  }`,
  [cartOutput],
);

export function setShipmentTimeAction(slot: { shipmentId: string; timeId: string }) {
  const { shipment } = store.getState().cart.cartData;
  const dates = shipment?.items?.find(({ shipmentId }) => shipmentId === slot.shipmentId)?.dates;
  const day = dates?.find(({ times }) => times?.some(({ timeId }) => timeId === slot.timeId));
  const time = day?.times?.find(({ timeId }) => timeId === slot.timeId);
  return changeCart(
    async (cartToken) =>
      (await sendCartRequest(SET_SHIPMENT_TIME_SLOT, { input: { ...slot, cartToken } }))
        .setShipmentSlot,
    undefined,
    ({ shipment }) =>
      shipment?.items?.some(
        ({ shipmentId, selected }) =>
          shipmentId === slot.shipmentId &&
          selected?.dateId === day?.dateId &&
          selected?.timeLabel === time?.timeLabel,
      ) ?? false,
  );
}

const SET_SUPPLIER_ID_FOR_ASSEMBLY_CHARGES = cartGraphql(
  `mutation SET_SUPPLIER_ID_FOR_ASSEMBLY_CHARGES($input: AssemblySupplierIdInput!) {
    setAssemblySupplierId(input: $input) { ...cartOutput }
  }`,
  [cartOutput],
);

/**
 * `ids` lists all sellers whose assembly service is selected. It’s merged with changes made on
 * another device since the cart was displayed.
 */
export function setSupplierIdsForAssemblyCharges({ ids }: { ids: string[] }) {
  const displayedIds = getAssemblySellerIds(store.getState().cart.cartData);
  const mergeWith = (cart: Partial<CartOutput>) =>
    threeWayMergeList({ current: getAssemblySellerIds(cart), base: displayedIds, edited: ids });
  return changeCart(
    async (cartToken) => {
      const input = { ids: mergeWith(await fetchCurrentOrDisplayedCart()), cartToken };
      return (await sendCartRequest(SET_SUPPLIER_ID_FOR_ASSEMBLY_CHARGES, { input }))
        .setAssemblySupplierId;
    },
    logError,
    (cart) => mergeWith(cart).join() === getAssemblySellerIds(cart).join(),
  );
}
