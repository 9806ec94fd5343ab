/*
 * Translates stored customers, cards and wishlists into the shapes of the GraphQL schema. The
 * functions only read: they build new objects and leave the customer untouched. Profiles and cards
 * need nothing but the customer and a country, while wishlists are joined with the catalogue,
 * stock and prices of the request's country.
 */
import type { introspection_types as Types } from '#/core/graphql/generated/customer';

import { protocolRelativeUrl } from '../../http/requestContext';
import type { RequestContext } from '../../http/requestContext';
import type { SchemaType } from '../../http/graphql';
import { findProduct, stockOf } from '../../shop/catalogue';
import { currencies } from '../../shop/money';
import type { Card, Country, Customer } from '../../shop/types';

export function profileOf(customer: Customer): SchemaType<Types, 'Profile'> {
  const { _id, createdAt, firstName, lastName, email, provider, loyalty } = customer;
  // There is one country entry per stored mobile number, and each repeats the same membership,
  // since loyalty belongs to the customer and not to a country. The address fields taxNumber and
  // billCompany are pulled out so that they appear only under their schema names.
  return {
    _id,
    createdAt,
    firstName,
    lastName,
    email,
    authDetails: { isSocial: Boolean(provider), provider: provider ?? '' },
    country: Object.entries(customer.mobiles).map(([code, mobile]) => ({
      code,
      data: {
        basicInfo: { mobile },
        tovra: loyalty && {
          number: loyalty.number,
          tier: loyalty.tier,
          pointEarningRatio: loyalty.earningRatio,
        },
      },
    })),
    address: customer.addresses.map(({ taxNumber, billCompany, ...address }) => ({
      ...address,
      trnNo: taxNumber,
      companyInfoForBilling: billCompany,
    })),
  };
}

/** The cards of the current country are first, because the app uses only the first group. */
export function cardsOf(customer: Customer, country: Country): SchemaType<Types, 'Cards'> {
  // A set keeps insertion order and drops duplicates, so the current country stays first. For "ae"
  // with cards in "qa" and "ae" the order is "ae", "qa". Without any cards there is still one
  // group, with an empty list.
  const countries = new Set([country, ...customer.cards.map((card) => card.country)]);
  const inCountry = (code: Country) => customer.cards.filter((card) => card.country === code);
  return {
    customerId: customer._id,
    cardInfo: [...countries].map((countryCode) => ({
      countryCode,
      cards: inCountry(countryCode).map(toSavedCard),
    })),
  };
}

const toSavedCard = ({ _id, holder, maskedNumber, expiry, token, scheme }: Card) => ({
  _id,
  cardHolder: holder,
  cardNo: maskedNumber,
  expiry,
  token,
  cardType: scheme ?? '',
});

export function wishlistOf(
  customer: Customer,
  context: RequestContext,
): SchemaType<Types, 'WishlistProduct'>[] {
  const { shop, country } = context;
  // The regular price is wrapped by this function too, so it also arrives in a field called
  // specialPrice, under defaultPrice.
  const money = (specialPrice: number) => ({
    specialPrice,
    currency: currencies[country],
    country,
  });

  return customer.wishlist.flatMap(({ sku, analytics }) => {
    const product = findProduct(shop, sku);
    // An empty array makes flatMap leave out a product that the catalogue no longer finds. The
    // entry stays in the customer's wishlist and shows up again if the product returns.
    if (!product) return [];
    const qty = stockOf(shop, sku, country);
    // Each product needs three category levels; with fewer, reading the English name below would
    // throw. Only the product name follows the request's language, while categories, material,
    // warranty and origin are sent in English.
    const [first, second, third] = product.categories;
    return {
      _id: sku,
      name: product.name[context.language],
      selectedPrice: money(product.prices[country].special),
      defaultPrice: money(product.prices[country].regular),
      media_gallery: product.images.map((image, position) => ({
        value: protocolRelativeUrl(context, image),
        position,
      })),
      inventoryStock: { qty, country, inStock: qty > 0 },
      categoryLevel1: first.en,
      categoryLevel2: second.en,
      categoryLevel3: third.en,
      material: product.material.en,
      brand: product.brand,
      warranty: product.warranty.en,
      country_of_manufacture: product.origin.en,
      analytics,
    };
  });
}
