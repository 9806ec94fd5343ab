/*
 * Turns one priced cart line into the GraphQL cart item that the client reads. The exported
 * function builds the line-level part and hands the same priced line on for the nested product,
 * which in turn pulls in its core fields and its promotion group. Quantities, prices and discounts
 * were settled before this point, so the code here selects, renames and converts. Amounts stay in
 * minor units until the last step, when the context's country decides the conversion; the
 * context's language picks one text from each translated pair.
 */
import type { introspection_types as Types } from '#/core/graphql/generated/cart';
import type { ChosenOption } from '#/core/records/cart';

import { protocolRelativeUrl } from '../../http/requestContext';
import type { RequestContext } from '../../http/requestContext';
import type { SchemaType } from '../../http/graphql';
import { assemblyOf, unitPriceOf, cutSizeOf } from '../../shop/cart/pricing';
import type { PricedLine, Promotion } from '../../shop/cart/pricing';
import { defaultDeliveryEstimate } from '../../shop/delivery';
import { currencies, fromMinorUnits } from '../../shop/money';
import type { MinorUnits } from '../../shop/money';
import { imagesOf, installationOf, inventoryOf, measuresOf } from '../productFields';

/**
 * A line without a size leaves length, width and uom undefined, because they are read through
 * optional chaining. The options come from the priced line rather than the cart line, since each
 * one there is paired with its calculated price.
 */
export function toCartItem(
  priced: PricedLine,
  context: RequestContext,
): SchemaType<Types, 'CartItem'> {
  const { line, product, options, area } = priced;
  const { country } = context;

  return {
    _id: line._id,
    sku: line.sku,
    sellerId: product.sellerId,
    qty: line.qty,
    length: line.size?.length,
    width: line.size?.width,
    uom: line.size?.unit,
    area,
    options: options.map(({ option, price }): ChosenOption => ({
      sku: option.sku,
      name: option.name[context.language],
      price: fromMinorUnits(price, country),
      uom: option.unit,
    })),
    product: toProduct(priced, context),
  };
}

function toProduct(priced: PricedLine, context: RequestContext): SchemaType<Types, 'CartProduct'> {
  const { line, product } = priced;
  const { country, language } = context;
  // The product must have three categories: a missing one would be undefined here and throw when
  // it is indexed by language below.
  const [first, second, third] = product.categories;
  const money = (minorUnits: MinorUnits) => fromMinorUnits(minorUnits, country);
  const price = (minorUnits: MinorUnits) => ({
    specialPrice: money(minorUnits),
    currency: currencies[country],
    country,
  });
  const { promotion, discount, subTotal } = priced;

  // The discount is subtracted in minor units and converted afterwards, so no decimal rounding
  // enters the total. With a subTotal of 5000 and a discount of 5000, the grandTotal is 0 and the
  // line counts as free; with both at 0 it doesn't, because the discount must be above zero.
  // Without a promotion, groupBy stays undefined.
  return {
    _id: product.sku,
    name: product.name[language],
    categoryLevel1: first[language],
    categoryLevel2: second[language],
    categoryLevel3: third[language],
    // Items of a set have their discounted price.
    selectedPrice: price(promotion?.rule === 'combo' ? unitPriceOf(priced) : priced.price),
    defaultPrice: price(priced.regularPrice),
    inventoryStock: inventoryOf(product, context),
    mediaGallery: imagesOf(product, context).map((value, sliderPosition) => ({
      media_type: 'image',
      value,
      sliderPosition,
      disabled: false,
    })),
    installationOptions: installationOf(product, context),
    customizedOptions: measuresOf(cutSizeOf(priced)),
    coreFields: toCoreFields(priced, context),
    cart: {
      sku: line.sku,
      qty: line.qty,
      subTotal: money(subTotal),
      discountApplied: money(discount),
      grandTotal: money(subTotal - discount),
      isFreeItem: discount > 0 && discount === subTotal,
      groupBy: promotion && toGroup(promotion, context),
    },
  };
}

function toCoreFields(
  { line, product }: PricedLine,
  context: RequestContext,
): SchemaType<Types, 'CoreFields'> {
  const { language } = context;
  const { design, installation, sellerId } = product;
  // Any assembly value marks assembly as required, but only 'free' marks it as provided.
  const assembly = assemblyOf(line, product);
  return {
    // In the cart, `bg` is the text colour.
    msg: product.labels?.map(({ text, textColor, borderColor }) => ({
      d: text[language],
      bg: textColor,
      br: borderColor,
    })),
    is_returnable: !product.isFinalSale && !product.cutToSize,
    itemMode: product.shippingClass ?? 'CR',
    brand: product.brand,
    material: product.material[language],
    warranty: product.warranty[language],
    country_of_manufacture: product.origin[language],
    color: product.colour[language],
    weight: design.kg,
    url_key: product.urlKey,
    assembly_required: Boolean(assembly),
    assembly_provided: assembly === 'free',
    installation_option_mandatory: Boolean(installation?.isRequired),
    installation_option_multiselect: Boolean(installation?.allowsMultiple),
    supplierInfo: {
      code: sellerId,
      id: sellerId,
      sku: product.sku,
      supplierId: sellerId,
      deliverySLA: defaultDeliveryEstimate(context.shop, product),
    },
  };
}

/**
 * The price is compared with undefined rather than tested for truth, so a set priced at 0 still
 * gets a comboPrice object. A promotion without an image gets an empty media list.
 */
const toGroup = (promotion: Promotion, context: RequestContext): SchemaType<Types, 'GroupBy'> => ({
  id: promotion.id,
  name: promotion.name[context.language],
  ruleType: promotion.rule,
  canAddMore: promotion.canAddMore,
  addMoreFrom: promotion.addMoreFrom,
  comboPrice:
    promotion.price === undefined
      ? null
      : { specialPrice: fromMinorUnits(promotion.price, context.country) },
  media: promotion.image ? [{ value: protocolRelativeUrl(context, promotion.image) }] : [],
});
