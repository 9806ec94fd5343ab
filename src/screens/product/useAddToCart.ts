import { addToCartLogErrorEvent } from '#/core/analytics';
import { GENERAL_PDP_COMPONENT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import type { ProductDetail } from '#/core/records/catalogue';
import { readTexts } from '#/core/settings';
import type { Sheets } from '#/core/sheets';
import { store } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';
import { addAllToCart } from '#/screens/catalogue/actions/addAllToCart';
import { sheetDataFromProduct } from '#/screens/catalogue/actions/addToCartFeedback';
import type { ItemToAdd } from '#/screens/catalogue/actions/itemToAdd';
import { addProductToCart } from '#/screens/catalogue/actions/addProductToCart';
import { getReferringAd } from '#/screens/catalogue/actions/sponsored';

import { getSelectedItems } from './buy/setItems';
import { isGrassCarpet } from './madeToMeasure/carpet/carpetSize';
import type { ProductPage } from './page';
import type { CustomSize } from './records';
import type { useProductSelection } from './useProductSelection';

type Selection = Pick<ProductPage, 'product' | 'otherProductFields'> &
  Pick<
    ReturnType<typeof useProductSelection>,
    'productCount' | 'groupProductsListData' | 'options' | 'customSize' | 'resetSelection'
  >;

type Actions = Pick<
  ProductPage,
  'handleAddToCart' | 'addGroupToTheCart' | 'isAddToCartLoaderVisible'
>;

export function useAddToCart(page: Selection): Actions {
  const { product, productCount, groupProductsListData, options, customSize } = page;
  const sheet = sheetDataFromProduct(product);

  const [isAdding, handleAddToCart] = useAsyncAction(async () => {
    const item = { ...product, qty: customSize ? 1 : productCount, options };
    const isAdded = await addProductToCart(await toCartItem(item, customSize), {
      ...getFeedback(item, sheet),
      // Adding the same custom size again increases its quantity.
      quantityMode: customSize ? 'increase' : 'replace',
      // Shows why a size was rejected.
      getErrorMessage: isGrassCarpet(page) ? ({ message }) => message : undefined,
    });
    if (!isAdded) addToCartLogErrorEvent({ productData: product });
    // The selected services are kept for the next custom size.
    else if (!customSize) page.resetSelection();
  });

  const [isAddingGroup, addGroupToTheCart] = useAsyncAction(() =>
    addProducts(
      // Services for the whole set are attached to its first item.
      getSelectedItems(groupProductsListData).map((item, index) =>
        index === 0 ? { ...item, options } : item,
      ),
      { sub_source: 'group_product' },
      sheet,
    ),
  );

  return {
    handleAddToCart,
    addGroupToTheCart,
    isAddToCartLoaderVisible: isAdding || isAddingGroup,
  };
}

interface SelectedProduct {
  _id: string | null;
  name: string | null;
  qty?: number | null;
  /** Its services. If undefined, the line item keeps its current ones. */
  options?: string[];
}

async function toCartItem(
  { _id, name, qty, options }: SelectedProduct,
  size?: CustomSize,
  extraTrail?: object,
) {
  const sku = _id ?? '';
  const trail = {
    ...store.getState().analytic.trackData,
    ...(await getReferringAd(sku)),
    ...extraTrail,
  };
  const measurements = size && { length: size.length, width: size.width, uom: size.uom };
  return { sku, name, qty: qty ?? 1, options, ...measurements, trail };
}

const defaults = { addtoCartToastLabel: 'Product added successfully' };

const getFeedback = (product: SelectedProduct, sheet: Sheets['addToCart']) => ({
  sheet,
  offerMessage: readTexts(SCREEN_NAME_PDP, GENERAL_PDP_COMPONENT, defaults).addtoCartToastLabel,
  analyticsProduct: { dataDefinition: 'catalog' as const, productData: toProductDetail(product) },
});

/** Set items lack some details of a product, but nothing that analytics needs. */
const toProductDetail = (product: SelectedProduct) => product as ProductDetail;

/**
 * Adds products to the existing quantities, then shows a single sheet for all of them. `extraTrail`
 * describes the place on the page for analytics.
 */
export async function addProducts(
  products: SelectedProduct[],
  extraTrail: { sub_source: string },
  sheet: Sheets['addToCart'],
) {
  const items = await Promise.all(
    products.map((product) => toCartItem(product, undefined, extraTrail)),
  );
  const findProduct = ({ sku }: ItemToAdd) =>
    products.find(({ _id }) => _id === sku) as SelectedProduct;
  const { failed } = await addAllToCart(items, {
    quantityMode: 'increase',
    getFeedback: (last) => getFeedback(findProduct(last), sheet),
  });
  for (const item of failed)
    addToCartLogErrorEvent({ productData: toProductDetail(findProduct(item)) });
}
