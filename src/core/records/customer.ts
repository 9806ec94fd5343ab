import { customerGraphql, type ResultOf } from '#/core/graphql';

const customerAddress = customerGraphql(`
  fragment customerAddress on CustomerAddress @_unmask {
    isVerifiedAddress
    _id
    countryCode
    firstName
    lastName
    telephone
    alternateTelephone
    address1
    address2
    city
    region
    country
    mapData
    latitude
    longitude
    addressType
    isDefault
    plusCode
    flatNo
    companyName
    trnNo
    companyInfoForBilling
  }
`);

export const basicProfile = customerGraphql(`
  fragment basicProfile on Profile @_unmask {
    _id
    createdAt
    updatedAt
    firstName
    lastName
    email
    country {
      code
      data { basicInfo { mobile } }
    }
  }
`);

/** Returned by other mutations, without the loyalty membership and the sign-in provider. */
export const changedProfile = customerGraphql(
  `
  fragment changedProfile on Profile @_unmask {
    ...basicProfile
    address { ...customerAddress }
  }
`,
  [customerAddress, basicProfile],
);

export const fullProfile = customerGraphql(
  `
  fragment fullProfile on Profile @_unmask {
    ...changedProfile
    country {
      data {
        tovra { number tier pointEarningRatio }
      }
    }
    authDetails { isSocial provider }
  }
`,
  [changedProfile],
);

type FullProfile = ResultOf<typeof fullProfile>;
type FullCountry = NonNullable<FullProfile['country']>[number];
type FullCountryData = NonNullable<FullCountry['data']>;

export type CustomerAddress = ResultOf<typeof customerAddress>;

/** A customer’s data for one store country. */
interface CustomerCountry {
  code: string | null;
  data: (Pick<FullCountryData, 'basicInfo'> & Partial<Pick<FullCountryData, 'tovra'>>) | null;
}

export interface UserProfile extends Omit<FullProfile, 'country' | 'authDetails'> {
  country: CustomerCountry[] | null;
  authDetails?: FullProfile['authDetails'];
  currentSelectedCountry?: string;
  language?: string;
  /** Set to update the profile in the marketing and push services. */
  updateAnalytics?: boolean;
}

const savedCard = customerGraphql(`
  fragment savedCard on SavedCard @_unmask {
    _id
    cardHolder
    cardNo
    expiry
    token
  }
`);

export const customerCards = customerGraphql(
  `
  fragment customerCards on Cards @_unmask {
    customerId
    cardInfo {
      countryCode
      cards { ...savedCard cardType }
    }
  }
`,
  [savedCard],
);

/** Returned by mutations, without the card type. */
export const changedCards = customerGraphql(
  `
  fragment changedCards on Cards @_unmask {
    customerId
    cardInfo {
      countryCode
      cards { ...savedCard }
    }
  }
`,
  [savedCard],
);

export type SavedCard = ResultOf<typeof savedCard> & {
  cardType?: string | null;
};

export const socialAuthResult = customerGraphql(`
  fragment socialAuthResult on SocialAuth @_unmask {
    firstName
    lastName
    email
    provider
    source
    accessToken
    screenType
    token
  }
`);

export const giftVoucher = customerGraphql(`
  fragment giftVoucher on GiftVoucher @_unmask {
    giftVoucherNumber
    amount
    currentBalance
    validUpTo
    gvType
  }
`);

export type GiftVoucher = ResultOf<typeof giftVoucher>;

export const availableCoupon = customerGraphql(`
  fragment availableCoupon on AvailableCoupon @_unmask {
    title
    description
    expiryDate
    couponCode
    howToUse { step description }
    termsAndConditions
  }
`);

export type AvailableCoupon = ResultOf<typeof availableCoupon>;

/** Returned by mutations. */
export const shortWishlistProduct = customerGraphql(`
  fragment shortWishlistProduct on WishlistProduct @_unmask {
    _id
    name
    selectedPrice { specialPrice currency country }
    defaultPrice { specialPrice currency country }
    media_gallery { value position }
    inventoryStock { qty country inStock }
  }
`);

export const wishlistProduct = customerGraphql(
  `
  fragment wishlistProduct on WishlistProduct @_unmask {
    ...shortWishlistProduct
    categoryLevel1
    categoryLevel2
    categoryLevel3
    material
    brand
    warranty
    country_of_manufacture
    childSkus
    analytics
  }
`,
  [shortWishlistProduct],
);

export type WishlistProduct = ResultOf<typeof shortWishlistProduct> &
  Partial<ResultOf<typeof wishlistProduct>>;
