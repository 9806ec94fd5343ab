import { addToCartLogErrorEvent } from '#/core/analytics';
import { GENERAL_PDP_COMPONENT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import type { ProductDetail } from '#/core/records/catalogue';
import { readTexts } from '#/core/settings';
import type { Sheets } from '#/core/sheets';
import { store } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';
import { addAllToCart } from '#/screens/catalogue/actions/addAllToCart';
import { sheetDataFromProduct, type ItemToAdd } from '#/screens/catalogue/actions/addItem';
import { addProductToCart } from '#/screens/catalogue/actions/addProductToCart';
import { getReferringAd } from '#/screens/catalogue/actions/sponsored';

import { getSelectedItems } from './buy/setItems';
import type { ProductPage } from './page';
import type { CustomSize } from './records';

type Choices = Pick<
  ProductPage,
  'product' | 'productCount' | 'groupProductsListData' | 'options' | 'customSize'
>;

type Actions = Pick<
  ProductPage,
  'handleAddToCart' | 'addGroupToTheCart' | 'isAddToCartLoaderVisible'
>;

/** The page's ways into the cart. */
export function useAddToCart(page: Choices): Actions {
  const { product, productCount, groupProductsListData, options, customSize } = page;
  const sheet = sheetDataFromProduct(product);

  const [isAdding, handleAddToCart] = useAsyncAction(async () => {
    const wish = { ...product, qty: customSize ? 1 : productCount, options };
    const isAdded = await addProductToCart(await wishFor(wish, customSize), {
      ...nextFor(wish, sheet),
      // Made to measure, the same once more is another one.
      addToExisting: Boolean(customSize),
    });
    if (!isAdded) addToCartLogErrorEvent({ productData: product });
  });

  const [isAddingGroup, addGroupToTheCart] = useAsyncAction(() =>
    addProducts(
      // Services of the whole go with its first piece.
      getSelectedItems(groupProductsListData).map((piece, place) =>
        place === 0 ? { ...piece, options } : piece,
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

interface Wanted {
  _id: string | null;
  name: string | null;
  qty?: number | null;
  /** Its services; without them a line keeps those that it has. */
  options?: string[];
}

async function wishFor({ _id, name, qty, options }: Wanted, size?: CustomSize, place?: object) {
  const sku = _id ?? '';
  const trail = {
    ...store.getState().analytic.trackData,
    ...(await getReferringAd(sku)),
    ...place,
  };
  const measures = size && { length: size.length, width: size.width, uom: size.uom };
  return { sku, name, qty: qty ?? 1, options, ...measures, trail };
}

const defaults = { addtoCartToastLabel: 'Product added successfully' };

const nextFor = (wanted: Wanted, sheet: Sheets['addToCart']) => ({
  sheet,
  offerMessage: readTexts(SCREEN_NAME_PDP, GENERAL_PDP_COMPONENT, defaults).addtoCartToastLabel,
  analyticsProduct: { dataDefinition: 'catalog' as const, productData: asPage(wanted) },
});

/** Members of a set tell less than the product of a page, and enough for analytics. */
const asPage = (wanted: Wanted) => wanted as ProductDetail;

/**
 * Adds products on top of what the cart holds. One sheet tells in the end of all that it took;
 * `place` tells analytics where on the page they were added.
 */
export async function addProducts(
  all: Wanted[],
  place: { sub_source: string },
  sheet: Sheets['addToCart'],
) {
  const wishes = await Promise.all(all.map((wanted) => wishFor(wanted, undefined, place)));
  const wantedAs = ({ sku }: ItemToAdd) => all.find(({ _id }) => _id === sku) as Wanted;
  const { failed } = await addAllToCart(wishes, {
    addToExisting: true,
    getFeedback: (last) => nextFor(wantedAs(last), sheet),
  });
  for (const wish of failed) addToCartLogErrorEvent({ productData: asPage(wantedAs(wish)) });
}
