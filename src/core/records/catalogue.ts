import { catalogueGraphql, type ResultOf } from '#/core/graphql';

/**
 * Used by the surface calculators. In production, these fields require their type condition, except in
 * `buyFamily`.
 */
const tileDetails = catalogueGraphql(`
  fragment tileDetails on GroupedProductItemPdp @_unmask {
    pack_size_meter_square
    uom
    customized_uom
    tile_family { lang { en } }
    color
  }
`);

const variant = catalogueGraphql(`
  fragment variant on GroupedProductItemPdp @_unmask {
    related_base_id
    related_base_label
    related_display_value
    related_display_image
    _id
    urlKey
    name
    base_value { key value }
    defaultPrice { specialPrice currency }
    selectedPrice { specialPrice currency }
    inventoryStock { qty inStock }
    media_gallery { media_type position value video_url }
  }
`);

const relatedProduct = catalogueGraphql(
  `
  fragment relatedProduct on GroupedProductItemPdp @_unmask {
    ...variant
    ... on GroupedProductItemPdp { ...tileDetails }
  }
`,
  [tileDetails, variant],
);

const groupedProduct = catalogueGraphql(
  `
  fragment groupedProduct on GroupedProductItemPdp @_unmask {
    _id
    name
    selectedPrice { specialPrice currency }
    defaultPrice { specialPrice currency }
    media_gallery { media_type position value video_url }
    qty
    seaterLabel
    inventoryStock { qty country inStock }
    ... on GroupedProductItemPdp { ...tileDetails }
  }
`,
  [tileDetails],
);

const setMember = catalogueGraphql(`
  fragment setMember on SetMember @_unmask {
    _id
    name
    urlKey
    qty
    inventoryStock { qty inStock }
    selectedPrice { specialPrice currency }
    defaultPrice { specialPrice currency }
    media_gallery { media_type position value }
  }
`);

const ratingReview = catalogueGraphql(`
  fragment ratingReview on Rating @_unmask {
    totalReviews
    ratingAverage
    star5 { percent count }
    star4 { percent count }
    star3 { percent count }
    star2 { percent count }
    star1 { percent count }
    reviews {
      _id
      orderId
      typeIdentifier
      typeId
      rating
      title
      sellerId
      itemInfo {
        itemId {
          _id
          fields {
            name { lang { en ar } }
            url_key { lang { en ar } }
          }
        }
        sameItem
      }
      review
      wentWrong
      reviewBy { email name customerId }
      media { name url type }
      reviewDate
      reviewStatus
      reportReason
      rejectReason
    }
  }
`);

/** `_id` is the SKU. */
export const productDetail = catalogueGraphql(
  `
  fragment productDetail on ProductDetail @_unmask {
    _id
    name
    categoryLevel1
    categoryLevel2
    categoryLevel3
    inventoryStock { qty country inStock }
    storeInventory { storeCode qty inStock country title timing placeId }
    otherFields { key field_id value }
    pdpBanners {
      isSlider
      media {
        appLink { isInternal targetLink targetMode }
        imgAppUrl
        promoTitle
        promoDescription
        couponCode
        shortDescription
      }
    }
    installationOptions {
      name
      price
      currency
      country
      description
      sku
      uom
      pricePerQty
      videoLink { en ar }
      defaultSelected
    }
    ratingReview { ...ratingReview }
    coreFields {
      msg { icon t d h bg br learn_more c }
      fullfillment
      flexidelivery
      hub
      fixing_time
      cbm
      itemMode
      customizedMsg
      supplierInfo {
        name
        code
        deliverySLA { nextDeliveryDate orderWithin }
      }
      installation_option_mandatory
      installation_option_multiselect
      installation_type
    }
    selectedPrice {
      currency
      specialPrice
      isFlashSale
      soldQty
      salableQty
      offerPeriod { startDate endDate }
      offerPriceDisplay
    }
    defaultPrice { specialPrice currency }
    media_gallery { media_type position video_url value }
    fieldset {
      pdpGroups {
        name
        expand_by_default
        fields {
          code
          name
          value
          display_as_paragraph
          display_as_image
          display_as_link
        }
      }
    }
    groupedProducts { ...groupedProduct }
    buyTogether { ...setMember }
    buyFamily {
      ...setMember
      relatedProducts { ...variant ...tileDetails number_of_pcs_box qty }
      relatedProducts2 { ...variant ...tileDetails number_of_pcs_box }
    }
    relatedProducts { ...relatedProduct }
    relatedProducts2 { ...relatedProduct }
  }
`,
  [groupedProduct, ratingReview, relatedProduct, setMember, tileDetails, variant],
);

export type ProductDetail = ResultOf<typeof productDetail>;
export type RelatedProduct = ResultOf<typeof relatedProduct>;
export type GroupedProduct = ResultOf<typeof groupedProduct>;
export type SetMemberProduct = ResultOf<typeof setMember>;
export type ProductReview = NonNullable<ResultOf<typeof ratingReview>['reviews']>[number];
export type InstallationOptionRecord = NonNullable<ProductDetail['installationOptions']>[number];

export const deliveryEstimate = catalogueGraphql(`
  fragment deliveryEstimate on DeliveryEstimate @_unmask {
    nextDeliveryDate
    orderWithin
    startDay
    endDay
    message
  }
`);

export type DeliveryEstimate = ResultOf<typeof deliveryEstimate>;

export const ideaPost = catalogueGraphql(`
  fragment ideaPost on IdeaPost @_unmask {
    _id
    postType
    imageUrl
    label
    description
    icon
    videoUrl
    images {
      height
      width
      url
      tags {
        x
        y
        title { en ar }
        target
        targetType
      }
    }
    products
    skus
  }
`);

export type IdeaPost = ResultOf<typeof ideaPost>;

export const cartCoupon = catalogueGraphql(`
  fragment cartCoupon on CartCoupon @_unmask {
    _id
    cartPageTitle { en ar }
    cartPageDescription { en ar }
    codes
    showInCartPage
    isBankOffer
    promoBadge { en ar }
    tcUrl { en ar }
  }
`);

export type CartCoupon = ResultOf<typeof cartCoupon>;
