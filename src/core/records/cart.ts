import { cartGraphql, type ResultOf } from '#/core/graphql';

const cartMeta = cartGraphql(`
  fragment cartMeta on CartMeta @_unmask {
    freebieInfo {
      priceLeftToAddFreebie
      freebiePrice
      isFreebieApplicable
      promoBadge
      productSkus { sku qty }
    }
    deliveryMode
    couponDiscount
    couponError
    couponDescription
    sellers {
      orderTotal
      totalShippingCharge
      shippingApplicableBelow
      freeShippingApplicableAbove
      deliveryMode
      sellerId
      shippingAllowed
      supplierWebId
      installationCharge
      sellerInfo { name }
    }
    sellerAssemblyInfo
    couponwiseDiscount {
      couponTitle
      couponDiscount
      couponDescription
      couponType
      couponRuleId
    }
  }
`);

const cartItem = cartGraphql(`
  fragment cartItem on CartItem @_unmask {
    _id
    sellerId
    qty
    sku
    options
    width
    length
    area
    uom
    product {
      _id
      name
      categoryLevel1
      categoryLevel2
      categoryLevel3
      installationOptions
      customizedOptions
      coreFields {
        msg
        is_returnable
        itemMode
        brand
        material
        warranty
        country_of_manufacture
        color
        cbm
        fixing_time
        weight
        installation_type
        url_key
        budget_category
        delivery_method
        assembly_required
        assembly_provided
        installation_option_mandatory
        installation_option_multiselect
        supplierInfo {
          code
          id
          sku
          supplierId
          deliverySLA { nextDeliveryDate orderWithin }
        }
      }
      selectedPrice { specialPrice currency country }
      defaultPrice { specialPrice currency country }
      inventoryStock { qty country inStock }
      mediaGallery { media_type value disabled sliderPosition }
      cart {
        subTotal
        sku
        qty
        grandTotal
        discountProportional
        discardSubsequent
        discountApplied
        isFreeItem
        groupBy {
          name
          id
          canAddMore
          addMoreFrom
          ruleType
          comboPrice { specialPrice }
          media { value }
        }
      }
    }
  }
`);

/** Part of every cart service response, except when placing an order. */
export const cartOutput = cartGraphql(
  `
  fragment cartOutput on Cart @_unmask {
    _id
    email
    country
    language
    shipment
    cartMeta { ...cartMeta }
    coupon { code }
    paymentMethod { code charge }
    deliveryMethod { code title }
    availableDeliveryMethods {
      isEnabled
      code
      title { en ar }
      instructions { en ar }
      sortOrder
      logo
    }
    optionsTotal
    availablePaymentMethods {
      isEnabled
      code
      widget
      title { en ar }
      instructions { en ar }
      platform
      minAmount
      maxAmount
      sortOrder
      icon { src height width }
      logo { src position height width }
    }
    items { ...cartItem }
    totalItems
    grandTotal
    discountApplied
    subTotal
    orderInfo { reference createdDate }
    countryInfo { name code flag currency }
    shippingAddress {
      _id
      firstName
      lastName
      telephone
      alternateTelephone
      address1
      address2
      city
      region
      country
      latitude
      longitude
      countryCode
      mapData
      addressType
      flatNo
      plusCode
      companyName
      trn
      isUsedBilling
      isVerifiedAddress
    }
    orderCanPlace
    orderCantPlaceReason
    minimumCartValue
    minimumShippingFreeValue
    isGuest
    customerId
    createdAt
    updatedAt
    giftCard { giftVoucherNumber currentBalance redeemedAmount validUpTo gvType }
    tovraReward {
      currentBalance
      currentPoints
      number
      tierType
      redeemedAmount
      isApplied
      isEligible
    }
    wallet { walletId currentBalance redeemedAmount isApplied }
  }
`,
  [cartMeta, cartItem],
);

export type CartOutput = ResultOf<typeof cartOutput>;
export type CartItem = ResultOf<typeof cartItem>;
export type CartSeller = NonNullable<ResultOf<typeof cartMeta>['sellers']>[number];
export type CouponDiscount = NonNullable<ResultOf<typeof cartMeta>['couponwiseDiscount']>[number];
export type PaymentMethodRecord = NonNullable<CartOutput['availablePaymentMethods']>[number];

type PromotionGroup = NonNullable<NonNullable<NonNullable<CartItem['product']>['cart']>['groupBy']>;

/** The cart items of one promotion, with the promotion’s details from the first item. */
export type CartItemGroup = Partial<PromotionGroup> & { items: CartItem[] };

/** Cart items by promotion type ("general" if there is none), then by promotion. */
export type CartModifiedData = Record<string, Record<string, CartItemGroup>>;

/** The shipments, once the service has calculated them. */
export interface CartShipments {
  items?: CartShipment[] | null;
  /** Total charge of the selected express slots. */
  charge?: number | null;
}

export interface CartShipment {
  shipmentId?: string | null;
  /** "WH", "ST" or "CR", or the name of a third-party supplier. */
  provider?: string | null;
  isSupplier?: boolean | null;
  items?: { image?: string | null; nextDeliveryDate?: string | null }[] | null;
  showCalendar?: boolean | null;
  dates?: ShipmentDateSlot[] | null;
  selected?: {
    dateId?: string | null;
    timeId?: string | null;
    timeLabel?: string | null;
    date?: string | null;
    isExpress?: boolean | null;
  } | null;
}

export interface ShipmentDateSlot {
  dateId: string;
  dayLabel?: string | null;
  dateLabel?: string | null;
  isExpress?: boolean | null;
  charge?: number | null;
  times?: ShipmentTimeSlot[] | null;
}

export interface ShipmentTimeSlot {
  timeId: string;
  timeLabel?: string | null;
}

/** An installation option that was selected for a cart item. */
export interface ChosenOption {
  sku: string;
  name?: string | null;
  price?: number | null;
  /** Set if the price is per unit. */
  uom?: string | null;
}

export interface OfferedOption extends ChosenOption {
  pricePerQty?: boolean | null;
  description?: string | null;
  /** Installation video by language. */
  videoLink?: { en?: string | null; ar?: string | null } | null;
  defaultSelected?: boolean | null;
}

export interface MadeToMeasure {
  uom?: string | null;
  area?: number | string | null;
  isCustomized?: boolean | null;
  length?: number | string | null;
  width?: number | string | null;
  /** "grasscarpet" or "mattress". */
  customizedCategory?: string | null;
}

/** A message on a cart item. Despite its name, `bg` is the colour of the text; `br` is the border. */
export interface LineMessage {
  d?: string | null;
  bg?: string | null;
  br?: string | null;
}
