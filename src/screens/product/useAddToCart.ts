import { addToCartLogErrorEvent } from '#/core/analytics';
import { GENERAL_PDP_COMPONENT } from '#/core/constants/components';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import type { ProductDetail, SetMemberProduct } from '#/core/records/catalogue';
import { readTexts } from '#/core/settings';
import { openSheet, type Sheets } from '#/core/sheets';
import { store } from '#/core/store';
import { useBusy } from '#/core/useBusy';
import { addProductToCart } from '#/screens/catalogue/actions/addProductToCart';
import { adThatLedTo } from '#/screens/catalogue/actions/sponsored';

import { wantedOf } from './buy/groupTotals';
import type { ProductPage } from './page';
import type { MattressSize } from './records';

type Choices = Pick<
  ProductPage,
  | 'product'
  | 'otherProductFields'
  | 'productCount'
  | 'groupProductsListData'
  | 'productSummery'
  | 'setProductSummery'
>;

type Actions = Pick<
  ProductPage,
  | 'handleAddToCart'
  | 'addGroupToTheCart'
  | 'addSetToTheCart'
  | 'isAddToCartLoaderVisible'
  | 'addAsSetLoader'
>;

/** The page's ways into the cart. */
export function useAddToCart(page: Choices): Actions {
  const { product, productCount, groupProductsListData, productSummery } = page;
  const options = productSummery?.selectedInstallationOptions?.flatMap(({ sku }) => sku ?? []);

  const [isAdding, handleAddToCart] = useBusy((size?: MattressSize) =>
    add(
      { ...product, qty: size ? 1 : productCount, options: options ?? [] },
      { ...size, sheet: sheetOf(page) },
    ),
  );

  const [isAddingGroup, addGroupToTheCart] = useBusy(() =>
    addAll(
      // Services of the whole go with its first piece.
      wantedOf(groupProductsListData).map((piece, place) =>
        place === 0 ? { ...piece, options } : piece,
      ),
      { sub_source: 'group_product', sheetOf: () => sheetOf(page) },
    ),
  );

  const [addAsSetLoader, addSetToTheCart] = useBusy((members: SetMemberProduct[]) =>
    addAll(wantedOf([{ ...product, qty: 1, options }, ...members]), {
      sub_source: 'i_want_this_set',
      sheetOf: (names) => sheetOf(page, names),
    }),
  );

  return {
    handleAddToCart,
    addGroupToTheCart,
    isAddToCartLoaderVisible: isAdding || isAddingGroup,
    addSetToTheCart,
    addAsSetLoader,
  };
}

/** The sheet tells of the page's product, or names the members of its set. */
const sheetOf = (
  { product, otherProductFields, setProductSummery }: Choices,
  buyTogetherProductsAddedToCart: string[] = [],
): Sheets['addToCart'] => ({
  type: 'pdp',
  currentItem: product,
  otherProductFields,
  setProductSummery,
  buyTogetherProductsAddedToCart,
});

interface Wish {
  _id: string | null;
  name: string | null;
  qty?: number | null;
  inventoryStock: { qty: number | null } | null;
  /** Its services; without them a line keeps those that it has. */
  options?: string[];
}

interface Adding extends Partial<MattressSize> {
  /** Where on the page it was added. */
  sub_source?: string;
  onTop?: boolean;
  /** Opens once the product is in the cart; left out while more products follow. */
  sheet?: Sheets['addToCart'];
}

const defaults = { addtoCartToastLabel: 'Product added successfully' };

async function add(wish: Wish, { sub_source, onTop, sheet, ...size }: Adding): Promise<boolean> {
  const sku = wish._id ?? '';
  const trail = { ...store.getState().analytic.trackData, ...(await adThatLedTo(sku)) };
  // Members of a set tell less than the product of a page.
  const productData = wish as ProductDetail;
  const isAdded = await addProductToCart(
    { sku, qty: wish.qty ?? 1, options: wish.options, ...size },
    {
      onTop,
      sheet,
      trail: sub_source ? { ...trail, sub_source } : trail,
      offerMessage: readTexts(SCREEN_NAME_PDP, GENERAL_PDP_COMPONENT, defaults).addtoCartToastLabel,
      logged: sheet && { dataDefinition: 'catalog', productData },
    },
  );
  if (!isAdded) addToCartLogErrorEvent({ productData });
  return isAdded;
}

interface AddingAll {
  sub_source: string;
  sheetOf: (names: string[]) => Sheets['addToCart'];
}

/**
 * Adds products one after the other, on top of what the cart holds. What the cart refuses stops
 * nothing: one sheet tells in the end of all that it took.
 */
async function addAll(wishes: Wish[], { sub_source, sheetOf }: AddingAll) {
  const added: string[] = [];
  for (const wish of wishes) {
    const name = wish.name ?? '';
    const isLast = wish === wishes.at(-1);
    const sheet = isLast ? sheetOf([...added, name]) : undefined;
    if (await add(wish, { sub_source, onTop: true, sheet })) added.push(name);
    else if (isLast && added.length > 0) openSheet('addToCart', sheetOf(added));
  }
}
