import { DEFAULT_SELLER } from '#/core/constants/limits';

import type { ProductWithFields } from '../records';

export interface UspEntry {
  title?: string;
  /** The URL of an SVG. */
  icon?: string;
  infoUrl?: string;
  /** The title for products that can’t be returned. */
  header?: string;
  desc?: string;
  condition?: {
    key?: string;
    value?: unknown;
    /** Delivery is free up to this price. */
    threshold?: number;
    showConfigTitle?: boolean;
  };
}

type Rule = (
  condition: NonNullable<UspEntry['condition']>,
  productData: ProductWithFields,
) => boolean;

const isNotReturnable = ({ otherProductFields }: ProductWithFields) =>
  otherProductFields.is_returnable === 0;

const isOwnProduct = ({ product }: ProductWithFields) =>
  product.coreFields?.supplierInfo?.code === DEFAULT_SELLER;

/** Conditions by key. A point without a rule is always shown. */
const rules: Partial<Record<string, Rule>> = {
  is_returnable: ({ value }, productData) =>
    value === 0 && isNotReturnable(productData) && isOwnProduct(productData),
  freedelivery: ({ threshold = NaN }, productData) =>
    isOwnProduct(productData) &&
    (productData.product.selectedPrice?.specialPrice ?? NaN) <= threshold,
  installation_type: ({ value }, { otherProductFields: { installation_type: type } }) =>
    Boolean(type) && type !== 'Free Installation' && Array.isArray(value) && value.includes(type),
  emi_available: () => false,
};

export const getSellingPoints = (entries: UspEntry[], productData: ProductWithFields) =>
  entries.filter(
    ({ condition = {} }) => rules[condition.key ?? '']?.(condition, productData) ?? true,
  );

interface SellingPointText {
  title?: string;
  /** Shown below the title. A point with a warning has no link. */
  warning?: string;
}

export function getSellingPointText(
  entry: UspEntry,
  productData: ProductWithFields,
): SellingPointText {
  const { title, header = 'Not returnable', condition = {} } = entry;
  if (condition.key === 'is_returnable') {
    return {
      title: header,
      warning: entry.desc ?? 'This item cannot be exchanged or returned',
    };
  }
  if (condition.key === 'installation_type' && !condition.showConfigTitle) {
    return { title: productData.otherProductFields.installation_type };
  }
  return { title };
}
