import { DEFAULT_SELLER } from '#/core/constants/limits';

import type { ProductWithFields } from '../records';

/** Something that speaks for buying here. */
export interface UspEntry {
  title?: string;
  /** The address of a vector picture. */
  icon?: string;
  infoUrl?: string;
  /** Of what cannot be returned. */
  header?: string;
  desc?: string;
  condition?: {
    key?: string;
    value?: unknown;
    /** The greatest price with free delivery. */
    threshold?: number;
    showConfigTitle?: boolean;
  };
}

type Rule = (condition: NonNullable<UspEntry['condition']>, known: ProductWithFields) => boolean;

const isNotReturnable = ({ otherProductFields }: ProductWithFields) =>
  otherProductFields.is_returnable === 0;

const isOwnProduct = ({ product }: ProductWithFields) =>
  product.coreFields?.supplierInfo?.code === DEFAULT_SELLER;

/** When a point is made; one without a rule always is. */
const rules: Partial<Record<string, Rule>> = {
  is_returnable: ({ value }, known) => value === 0 && isNotReturnable(known) && isOwnProduct(known),
  freedelivery: ({ threshold = NaN }, known) =>
    isOwnProduct(known) && (known.product.selectedPrice?.specialPrice ?? NaN) <= threshold,
  installation_type: ({ value }, { otherProductFields: { installation_type: type } }) =>
    Boolean(type) && type !== 'Free Installation' && Array.isArray(value) && value.includes(type),
  emi_available: () => false,
};

export const getSellingPoints = (entries: UspEntry[], productData: ProductWithFields) =>
  entries.filter(
    ({ condition = {} }) => rules[condition.key ?? '']?.(condition, productData) ?? true,
  );

interface Words {
  title?: string;
  /** With its heading it says what the shopper has to know, and leads nowhere. */
  warning?: string;
}

export function getSellingPointText(entry: UspEntry, productData: ProductWithFields): Words {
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
