/*
 * Tests how two carts become one at sign-in, how the cart of an unpaid order comes back, and how
 * free gifts survive changes. The helpers fill a guest’s and a customer’s cart in the shared shop,
 * merge them or place an order, and reduce the result to quantities per SKU or a total in minor
 * units. Guests and customers differ in the bearer of their context, so the order of signing in
 * and copying a context matters.
 */
import { skuOf } from '../../data/products';
import { buy, fillCart, guestAddress, signIn, testBackend } from '../../testing';
import { sumOf } from '../bill';
import { allProducts, findProduct, range } from '../catalogue';
import { tokenOf } from '../orders';
import { blankAddress, findCart, mergeCarts } from '.';
import type { Cart, CustomerContext } from '.';
import { placeOrder, restoreCart } from './checkout';
import { dropUnavailableLines, upsertCartLine } from './lines';
import { calculateTotals } from './totals';

const { shop } = testBackend();

const [sofa, cushion, vase] = [
  skuOf('sofa', 'sand'),
  skuOf('cushion', 'teal'),
  skuOf('vase', 'white'),
];
const [desk, cactus] = [skuOf('desk', 'oak'), skuOf('plant', 'cactus')];

/**
 * Keyed by SKU: with two lines of one product, the later quantity would hide the earlier.
 */
const quantitiesIn = ({ lines }: Cart) =>
  Object.fromEntries(lines.map(({ sku, qty }) => [sku, qty]));
const totalOf = (cart: Cart) => sumOf(calculateTotals(shop, cart).entries);

/** Signs in with a guest cart and returns the merged one. */
function mergeAtSignIn(
  guest: Parameters<typeof fillCart>[1],
  customerCart: Parameters<typeof fillCart>[1],
) {
  const { _id } = fillCart(shop, { customer: null, ...guest });
  fillCart(shop, customerCart);
  return mergeCarts({ shop, country: 'ae', bearer: signIn(shop) }, _id);
}

test('the guest’s coupon, gift card and assembly service are kept at sign-in', () => {
  const { sellerId } = findProduct(shop, desk)!;
  // Both coupons have a minimum of 0, so the guest’s one has to win by precedence, not because the
  // other is invalid.
  const selection = { coupon: 'WELCOME10', giftCard: 'VG1000000001', assemblySellers: [sellerId] };
  const cart = mergeAtSignIn(
    { items: { [desk]: 1 }, ...selection },
    { items: {}, coupon: 'SHUKRAN5' },
  );
  expect(cart).toMatchObject(selection);
});

test('an invalid coupon doesn’t replace a valid one', () => {
  // HOME50 needs 500 dirhams of items, which one cushion must stay below, while SHUKRAN5 has no
  // minimum.
  const guest = { items: { [cushion]: 1 }, coupon: 'HOME50' };
  expect(mergeAtSignIn(guest, { items: { [cushion]: 1 }, coupon: 'SHUKRAN5' }).coupon).toBe(
    'SHUKRAN5',
  );
});

test('merging two carts with free gifts keeps one of each, still free', () => {
  const items = { [sofa]: 1, [cactus]: 1, [vase]: 1 };
  const cart = mergeAtSignIn({ items }, { items });
  expect(quantitiesIn(cart)).toEqual(items);
  // The total is the sofa’s price alone, converted from dirhams, so both gifts cost nothing.
  expect(totalOf(cart)).toBe(100 * findProduct(shop, sofa)!.prices.ae.special);
});

test('an item in both carts keeps the larger quantity and the newer services', () => {
  const { sellerId, installation } = findProduct(shop, desk)!;
  const guest = { items: { [desk]: 1, [cushion]: 3 } };
  const customerCart = fillCart(shop, {
    items: { [desk]: 2, [cushion]: 1 },
    assemblySellers: [sellerId],
  });
  // The guest’s desk comes without assembly, and that newer choice is expected to clear the
  // customer’s.
  expect(mergeAtSignIn(guest, { items: {} })).toMatchObject({
    _id: customerCart._id,
    assemblySellers: [],
  });
  // Reads the customer’s cart rather than the returned one, so the merge must change it in place.
  expect(quantitiesIn(customerCart)).toEqual({ [desk]: 2, [cushion]: 3 });

  // Brings the desk down to the guest’s quantity of 1, so that for this item the carts differ only
  // in the installation option.
  upsertCartLine(shop, customerCart, {
    sku: desk,
    qty: 1,
    options: [installation!.options[0]!.sku],
  });
  expect(mergeAtSignIn(guest, { items: {} }).lines[0]).toMatchObject({
    sku: desk,
    qty: 1,
    options: [],
  });
});

test('the assembly service stays if the guest has chosen other items of the same seller', () => {
  // Another product of the desk’s seller with charged assembly, so the carts share a seller but no
  // item.
  const wardrobe = allProducts(shop).find(
    ({ sku, sellerId, assembly }) =>
      assembly === 'charged' && sku !== desk && sellerId === findProduct(shop, desk)!.sellerId,
  )!;
  const assemblySellers = [wardrobe.sellerId];
  const cart = mergeAtSignIn(
    { items: { [wardrobe.sku]: 1 } },
    { items: { [desk]: 1 }, assemblySellers },
  );
  expect(cart.assemblySellers).toEqual(assemblySellers);
});

test.each<[string, Record<string, number>, Cart['delivery']]>([
  ['a guest cart for home delivery', { [cushion]: 1 }, 'duduzov'],
  ['an empty guest cart', {}, 'clickandcollect'],
])('the delivery method after merging a pickup cart with %s', (_case, items, delivery) => {
  const pickup = {
    delivery: 'clickandcollect',
    storeCode: 'AE01',
    address: addressIn('Dubai'),
  } as const;
  const cart = mergeAtSignIn({ items }, { items: { [cushion]: 1 }, ...pickup });
  // The address is expected only for pickup: home delivery must not inherit the store’s address.
  expect([cart.delivery, !!cart.address]).toEqual([delivery, delivery !== 'duduzov']);
});

test('the assembly service is removed with the last item that needs it', () => {
  const { sellerId } = findProduct(shop, desk)!;
  const cart = fillCart(shop, { items: { [desk]: 1, [cushion]: 1 }, assemblySellers: [sellerId] });
  // Changing an unrelated line must leave the service alone while the desk is still there.
  upsertCartLine(shop, cart, { sku: cushion, qty: 2 });
  expect(cart.assemblySellers).toEqual([sellerId]);
  upsertCartLine(shop, cart, { sku: desk, qty: 0 });
  expect(cart.assemblySellers).toEqual([]);
});

test('an installation service replaces the seller’s assembly charge', () => {
  const { sellerId, installation } = findProduct(shop, desk)!;
  const cart = fillCart(shop, { items: { [desk]: 1 }, assemblySellers: [sellerId] });
  const assembly = () => calculateTotals(shop, cart).sellers[0]?.assembly;
  // Without this check, the 0 expected below could also mean that the desk never had an assembly
  // charge.
  expect(assembly()).toBeGreaterThan(0);
  upsertCartLine(shop, cart, { sku: desk, qty: 1, options: [installation!.options[0]!.sku] });
  expect([assembly(), cart.assemblySellers]).toEqual([0, []]);
});

describe('the cart of an unpaid order', () => {
  const address = { ...blankAddress, ...guestAddress };
  const customerContext: CustomerContext = { shop, country: 'ae', bearer: '' };
  // Signs in anew before each test by changing the shared context. Copies such as `abroad` must
  // therefore be made inside a test.
  beforeEach(() => void (customerContext.bearer = signIn(shop)));

  function placeUnpaidOrder(items: Record<string, number>) {
    fillCart(shop, { items, address, payment: 'payfort' });
    return tokenOf(placeOrder(customerContext, findCart(customerContext), 'en'));
  }

  // Copied while the tests are being declared, before `beforeEach` has signed anyone in, so this
  // context stays a guest’s.
  const guest: CustomerContext = { ...customerContext };
  function placeUnpaidGuestOrder(items: Record<string, number>) {
    const { _id } = fillCart(shop, { customer: null, items, address });
    // A guest has no customer record to take the email from, and `placeOrder` rejects a cart
    // without one.
    const payment = { payment: 'payfort', email: 'huda@example.com' };
    return tokenOf(placeOrder(guest, Object.assign(findCart(guest, _id), payment), 'en'));
  }

  test('is restored in its own country only', () => {
    const token = placeUnpaidOrder({ [cushion]: 2 });
    const abroad: CustomerContext = { ...customerContext, country: 'bh' };
    fillCart(shop, { items: { [vase]: 1 }, country: 'bh' });
    expect(quantitiesIn(restoreCart(abroad, token)!)).toEqual({ [vase]: 1 });
    // Back in the first country, the vase added abroad is expected next to the restored cushions.
    expect(quantitiesIn(findCart(customerContext))).toEqual({ [cushion]: 2, [vase]: 1 });
  });

  test('is restored for a guest in its own country only, even after sign-in', () => {
    const token = placeUnpaidGuestOrder({ [cushion]: 2 });
    expect(restoreCart({ ...guest, country: 'bh' }, token)).toBeUndefined();
    expect(restoreCart({ ...customerContext, country: 'bh' }, token)).toBeUndefined();
    expect(quantitiesIn(restoreCart(guest, token)!)).toEqual({ [cushion]: 2 });
  });

  test('is merged into the cart of a guest who signed in, without items ordered since', () => {
    const token = placeUnpaidGuestOrder({ [cushion]: 2, [sofa]: 1 });
    shop.advanceClock(1000);
    buy(shop, { items: { [sofa]: 1 } });
    // The second attempt stands for a repeated request: it must neither double the cushions nor
    // bring back the sofa.
    for (const _attempt of [1, 2])
      expect(quantitiesIn(restoreCart(customerContext, token)!)).toEqual({ [cushion]: 2 });
  });

  test('is merged into the new cart, without items ordered since', () => {
    const token = placeUnpaidOrder({ [sofa]: 1, [cactus]: 1, [cushion]: 5 });
    buy(shop, { items: { [sofa]: 1 } });
    fillCart(shop, { items: { [cushion]: 2 } });
    // 5 is the larger quantity, not the sum of 5 and 2. The cactus goes as well, since it is no
    // longer earned without the sofa.
    expect(quantitiesIn(restoreCart(customerContext, token)!)).toEqual({ [cushion]: 5 });
  });
});

describe('a free gift', () => {
  const items = { [sofa]: 1, [cushion]: 1, [vase]: 1 };
  const createCartWithGift = () => fillCart(shop, { items, customer: null });

  test('stays free if prices have dropped below the minimum', () => {
    const cart = createCartWithGift();
    // At 500 dirhams, the sofa no longer reaches the gift’s minimum of 1000 by itself.
    findProduct(shop, sofa)!.prices.ae.special = 500;
    const before = totalOf(cart);
    upsertCartLine(shop, cart, { sku: cushion, qty: 2 });
    // If the vase were charged now, the difference would exceed the price of one cushion.
    expect(totalOf(cart) - before).toBe(100 * findProduct(shop, cushion)!.prices.ae.special);
    upsertCartLine(shop, cart, { sku: cushion, qty: 1 });
    expect(quantitiesIn(cart)).not.toHaveProperty(vase);
  });

  test.each<[string, (cart: Cart) => void]>([
    ['out of stock', () => (findProduct(shop, vase)!.stock.ae = 0)],
    ['not deliverable to the address', (cart) => (cart.address = addressIn('Fujairah'))],
    ['discontinued', () => range(shop).delete(vase)],
  ])('that is %s is removed', (_reason, change) => {
    const cart = createCartWithGift();
    change(cart);
    dropUnavailableLines(shop, cart);
    expect(quantitiesIn(cart)).toEqual({ [sofa]: 1, [cushion]: 1 });
  });

  test('that is out of stock stays if more of the same product were bought', () => {
    const cart = createCartWithGift();
    // One vase is the gift, the other two are bought, and the line is expected to stay whole.
    upsertCartLine(shop, cart, { sku: vase, qty: 3 });
    findProduct(shop, vase)!.stock.ae = 0;
    dropUnavailableLines(shop, cart);
    expect(quantitiesIn(cart)).toEqual({ [sofa]: 1, [cushion]: 1, [vase]: 3 });
  });
});

/**
 * Later values win: the guest’s details fill the blank address, then city and region are replaced.
 * The tests above can use this constant because they run after the whole module has loaded.
 */
const addressIn = (city: string) => ({ ...blankAddress, ...guestAddress, city, region: city });
