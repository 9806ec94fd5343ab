import type { introspection_types as Types } from '#/core/graphql/generated/cart';
import type { ChosenOption } from '#/core/records/cart';

import { withoutScheme } from '../../frame/call';
import type { Call } from '../../frame/call';
import type { Wire } from '../../frame/graphql';
import { assemblyOf, costOfPiece, cutSizeOf } from '../../shop/cart/pricing';
import type { PricedLine, Promotion } from '../../shop/cart/pricing';
import { lastPieceOf, usualEstimate } from '../../shop/delivery';
import { currencies, toAmount } from '../../shop/money';
import type { Coins } from '../../shop/money';
import { installationOf, measuresOf, picturesOf } from '../goods';

/** `left` tells how many can be had of the line. */
export function toCartItem(priced: PricedLine, left: number, call: Call): Wire<Types, 'CartItem'> {
  const { line, product, options, area } = priced;
  const { country } = call;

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
      name: option.name[call.language],
      price: toAmount(price, country),
      uom: option.unit,
    })),
    product: toProduct(priced, left, call),
  };
}

function toProduct(priced: PricedLine, left: number, call: Call): Wire<Types, 'CartProduct'> {
  const { line, product } = priced;
  const { country, language } = call;
  const [first, second, third] = product.categories;
  const money = (coins: Coins) => toAmount(coins, country);
  const price = (coins: Coins) => ({
    specialPrice: money(coins),
    currency: currencies[country],
    country,
  });
  const { promotion, saving, subTotal } = priced;

  return {
    _id: product.sku,
    name: product.name[language],
    categoryLevel1: first[language],
    categoryLevel2: second[language],
    categoryLevel3: third[language],
    // A set's pieces are told at the price that they have within it.
    selectedPrice: price(promotion?.rule === 'combo' ? costOfPiece(priced) : priced.price),
    defaultPrice: price(priced.usualPrice),
    inventoryStock: { qty: left, country, inStock: left > 0 },
    mediaGallery: picturesOf(product, call).map((value, sliderPosition) => ({
      media_type: 'image',
      value,
      sliderPosition,
      disabled: false,
    })),
    installationOptions: installationOf(product, call),
    customizedOptions: measuresOf(cutSizeOf(priced)),
    coreFields: toCoreFields(priced, call),
    cart: {
      sku: line.sku,
      qty: line.qty,
      subTotal: money(subTotal),
      discountApplied: money(saving),
      grandTotal: money(subTotal - saving),
      isFreeItem: saving > 0 && saving === subTotal,
      groupBy: promotion && toGroup(promotion, call),
    },
  };
}

function toCoreFields({ line, product }: PricedLine, call: Call): Wire<Types, 'CoreFields'> {
  const { language } = call;
  const { design, installation, sellerId } = product;
  const assembly = assemblyOf(line, product);
  return {
    // Here the first colour is that of the text.
    msg: product.notes?.map(({ text, ink, border }) => ({
      d: text[language],
      bg: ink,
      br: border,
    })),
    is_returnable: !product.isFinalSale && !product.cutToSize,
    itemMode: product.freight ?? 'CR',
    brand: product.brand,
    material: product.material[language],
    warranty: product.warranty[language],
    country_of_manufacture: product.origin[language],
    color: product.colour[language],
    weight: design.kg,
    url_key: product.urlKey,
    assembly_required: Boolean(assembly),
    assembly_provided: assembly === 'free',
    installation_option_mandatory: Boolean(installation?.mandatory),
    installation_option_multiselect: Boolean(installation?.several),
    supplierInfo: {
      code: sellerId,
      id: sellerId,
      sku: product.sku,
      supplierId: sellerId,
      deliverySLA: usualEstimate(call.shop, lastPieceOf(call.shop, product)),
    },
  };
}

const toGroup = (group: Promotion, call: Call): Wire<Types, 'GroupBy'> => ({
  id: group.id,
  name: group.name[call.language],
  ruleType: group.rule,
  canAddMore: group.canAddMore,
  addMoreFrom: group.addMoreFrom,
  comboPrice:
    group.price === undefined ? null : { specialPrice: toAmount(group.price, call.country) },
  media: group.picture ? [{ value: withoutScheme(call, group.picture) }] : [],
});
