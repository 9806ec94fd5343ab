import { addToCartLogErrorEvent } from '#/core/analytics';
import { GENERAL_PDP_COMPONENT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import type { ProductDetail } from '#/core/records/catalogue';
import { readTexts } from '#/core/settings';
import type { Sheets } from '#/core/sheets';
import { store } from '#/core/store';
import { useBusy } from '#/core/useBusy';
import { addAllToCart } from '#/screens/catalogue/actions/addAllToCart';
import { pageInSheet, type Wish } from '#/screens/catalogue/actions/adding';
import { addProductToCart } from '#/screens/catalogue/actions/addProductToCart';
import { adThatLedTo } from '#/screens/catalogue/actions/sponsored';

import { wantedOf } from './buy/pieces';
import type { ProductPage } from './page';
import type { MadeSize } from './records';

type Choices = Pick<
  ProductPage,
  'product' | 'productCount' | 'groupProductsListData' | 'options' | 'madeSize'
>;

type Actions = Pick<
  ProductPage,
  'handleAddToCart' | 'addGroupToTheCart' | 'isAddToCartLoaderVisible'
>;

/** The page's ways into the cart. */
export function useAddToCart(page: Choices): Actions {
  const { product, productCount, groupProductsListData, options, madeSize } = page;
  const sheet = pageInSheet(product);

  const [isAdding, handleAddToCart] = useBusy(async () => {
    const wish = { ...product, qty: madeSize ? 1 : productCount, options };
    const isAdded = await addProductToCart(await wishFor(wish, madeSize), {
      ...nextFor(wish, sheet),
      // Made to measure, the same once more is another one.
      onTop: Boolean(madeSize),
    });
    if (!isAdded) addToCartLogErrorEvent({ productData: product });
  });

  const [isAddingGroup, addGroupToTheCart] = useBusy(() =>
    addAll(
      // Services of the whole go with its first piece.
      wantedOf(groupProductsListData).map((piece, place) =>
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

async function wishFor({ _id, name, qty, options }: Wanted, size?: MadeSize, place?: object) {
  const sku = _id ?? '';
  const trail = { ...store.getState().analytic.trackData, ...(await adThatLedTo(sku)), ...place };
  const measures = size && { length: size.length, width: size.width, uom: size.uom };
  return { sku, name, qty: qty ?? 1, options, ...measures, trail };
}

const defaults = { addtoCartToastLabel: 'Product added successfully' };

const nextFor = (wanted: Wanted, sheet: Sheets['addToCart']) => ({
  sheet,
  offerMessage: readTexts(SCREEN_NAME_PDP, GENERAL_PDP_COMPONENT, defaults).addtoCartToastLabel,
  logged: { dataDefinition: 'catalog' as const, productData: asPage(wanted) },
});

/** Members of a set tell less than the product of a page, and enough for analytics. */
const asPage = (wanted: Wanted) => wanted as ProductDetail;

/**
 * Adds products on top of what the cart holds. One sheet tells in the end of all that it took;
 * `place` tells analytics where on the page they were added.
 */
export async function addAll(
  all: Wanted[],
  place: { sub_source: string },
  sheet: Sheets['addToCart'],
) {
  const wishes = await Promise.all(all.map((wanted) => wishFor(wanted, undefined, place)));
  const wantedAs = ({ sku }: Wish) => all.find(({ _id }) => _id === sku) as Wanted;
  const { refused } = await addAllToCart(wishes, {
    onTop: true,
    next: (last) => nextFor(wantedAs(last), sheet),
  });
  for (const wish of refused) addToCartLogErrorEvent({ productData: asPage(wantedAs(wish)) });
}
