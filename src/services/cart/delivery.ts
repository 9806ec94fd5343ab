import { HOME_DELIVERY } from '#/core/constants/delivery';
import { cartGraphql, type VariablesOf } from '#/core/graphql';
import { cartOutput } from '#/core/records/cart';
import type { Address } from '#/core/records/address';
import { logError } from '#/core/report';

import { KorvaGraphqlClient } from '../clients/cart';
import { logErrorAs } from '../clients/result';
import { changeCart } from './change';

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
      return (await KorvaGraphqlClient.request(SET_SHIPPING_ADDRESS_TO_CART, { input }))
        .setShippingAddress;
    },
    logErrorAs('SET_SHIPPING_ADDRESS_TO_CART', { deliveryMethodCode, clickAndCollectStoreCode }),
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
      (await KorvaGraphqlClient.request(SET_DELIVERY_METHOD, { input: { methodCode, cartToken } }))
        .setDeliveryMethod,
    logErrorAs('SET_DELIVERY_METHOD', { methodCode }),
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
      (await KorvaGraphqlClient.request(CALCULATE_SHIPMENTS, { cartToken })).calculateShipments,
  );

const SET_SHIPMENT_TIME_SLOT = cartGraphql(
  `mutation SET_SHIPMENT_TIME_SLOT($input: ShipmentSlotSetInputs!) {
    setShipmentSlot(input: $input) { ...cartOutput }
  }`,
  [cartOutput],
);

export const setShipmentTimeAction = (slot: { shipmentId: string; timeId: string }) =>
  changeCart(
    async (cartToken) =>
      (await KorvaGraphqlClient.request(SET_SHIPMENT_TIME_SLOT, { input: { ...slot, cartToken } }))
        .setShipmentSlot,
  );

const SET_SUPPLIER_ID_FOR_ASSEMBLY_CHARGES = cartGraphql(
  `mutation SET_SUPPLIER_ID_FOR_ASSEMBLY_CHARGES($input: AssemblySupplierIdInput!) {
    setAssemblySupplierId(input: $input) { ...cartOutput }
  }`,
  [cartOutput],
);

/** `ids` lists all sellers whose assembly service is selected. */
export const setSupplierIdsForAssemblyCharges = ({ ids }: { ids: string[] }) =>
  changeCart(
    async (cartToken) =>
      (
        await KorvaGraphqlClient.request(SET_SUPPLIER_ID_FOR_ASSEMBLY_CHARGES, {
          input: { ids, cartToken },
        })
      ).setAssemblySupplierId,
    logError,
  );
