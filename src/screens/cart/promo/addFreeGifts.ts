import { store } from '#/core/store';
import { addToCartCustomer, viewCart } from '#/services/cart';

/** Puts the gifts into the cart one after another, and shows the cart once. Gives whether any was taken. */
export async function addFreeGifts(gifts: { sku: string; qty: number }[]): Promise<boolean> {
  const analytics = JSON.stringify(store.getState().analytic.trackData);
  let isAnyAdded = false;
  for (const gift of gifts) {
    const { success } = await addToCartCustomer(
      { items: [{ ...gift, analytics }] },
      { storeCart: false },
    );
    isAnyAdded ||= success;
  }
  await viewCart();
  return isAnyAdded;
}
