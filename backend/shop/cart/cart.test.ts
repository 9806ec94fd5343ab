/*
 * Tests how carts react to signing in, to changed lines and to changes in the catalogue. Carts are
 * built with fillCart, changed through the same functions that the shop uses, and then compared by
 * quantities, selected services or totals. Several tests alter products directly, and one even
 * deletes the vase that the next one needs, so they depend on the catalogue being restored in
 * between.
 */
import { skuOf } from '../../data/products';
import { fillCart, guestAddress, signIn, testBackend } from '../../testing';
import { sumOf } from '../bill';
import { findProduct, range } from '../catalogue';
import { blankAddress, findCart, mergeCarts } from '.';
import type { Cart } from '.';
import { dropUnavailableLines, upsertCartLine } from './lines';
import { calculateTotals } from './totals';

const { shop } = testBackend();

const [sofa, cushion, vase] = [
  skuOf('sofa', 'sand'),
  skuOf('cushion', 'teal'),
  skuOf('vase', 'white'),
];
/**
 * The desk offers both assembly and installation, which the tests of these services need.
 */
const desk = skuOf('desk', 'oak');

/**
 * Comparing quantities by SKU leaves the order of the lines out of the tests.
 */
const quantitiesIn = ({ lines }: Cart) =>
  Object.fromEntries(lines.map(({ sku, qty }) => [sku, qty]));
const totalOf = (cart: Cart) => sumOf(calculateTotals(shop, cart).entries);

test('at sign-in, the guest’s cart gets the items of the customer’s previous cart', () => {
  const { sellerId } = findProduct(shop, desk)!;
  const selection = { coupon: 'WELCOME10', giftCard: 'VG1000000001', assemblySellers: [sellerId] };
  const guestCart = fillCart(shop, {
    customer: null,
    items: { [desk]: 1, [cushion]: 1 },
    ...selection,
  });
  // The cushion is in both carts and the vase only in this one. The guest's quantity of 1 wins
  // over the 3 here, the vase is added, and the guest's coupon replaces this one.
  fillCart(shop, { items: { [cushion]: 3, [vase]: 1 }, coupon: 'SHUKRAN5' });
  const customerContext = { shop, country: 'ae', bearer: signIn(shop) } as const;
  mergeCarts(customerContext, guestCart._id);
  const cart = findCart(customerContext);
  expect(cart).toMatchObject(selection);
  expect(quantitiesIn(cart)).toEqual({ [desk]: 1, [cushion]: 1, [vase]: 1 });
});

test('the assembly service is removed with the last item that needs it', () => {
  const { sellerId } = findProduct(shop, desk)!;
  const cart = fillCart(shop, { items: { [desk]: 1, [cushion]: 1 }, assemblySellers: [sellerId] });
  // Changing another item first shows that the service stays for as long as the desk does.
  upsertCartLine(shop, cart, { sku: cushion, qty: 2 });
  expect(cart.assemblySellers).toEqual([sellerId]);
  // A quantity of 0 removes the line.
  upsertCartLine(shop, cart, { sku: desk, qty: 0 });
  expect(cart.assemblySellers).toEqual([]);
});

test('an installation service replaces the seller’s assembly charge', () => {
  const { sellerId, installation } = findProduct(shop, desk)!;
  const cart = fillCart(shop, { items: { [desk]: 1 }, assemblySellers: [sellerId] });
  // A function, because the totals have to be calculated again after the line changes.
  const assembly = () => calculateTotals(shop, cart).sellers[0]?.assembly;
  expect(assembly()).toBeGreaterThan(0);
  upsertCartLine(shop, cart, { sku: desk, qty: 1, options: [installation!.options[0]!.sku] });
  expect([assembly(), cart.assemblySellers]).toEqual([0, []]);
});

describe('a free gift', () => {
  const items = { [sofa]: 1, [cushion]: 1, [vase]: 1 };
  const createCartWithGift = () => fillCart(shop, { items, customer: null });

  test('stays free if prices have dropped below the minimum', () => {
    const cart = createCartWithGift();
    findProduct(shop, sofa)!.prices.ae.special = 500;
    // Measured after the price drop, so that the difference below comes from the added cushion
    // alone.
    const before = totalOf(cart);
    upsertCartLine(shop, cart, { sku: cushion, qty: 2 });
    // Catalogue prices are in whole currency units and totals in minor units, hence the factor of
    // 100. A vase that was no longer free would make the difference larger.
    expect(totalOf(cart) - before).toBe(100 * findProduct(shop, cushion)!.prices.ae.special);
    // Lowering a quantity does apply the minimum again, and the gift goes.
    upsertCartLine(shop, cart, { sku: cushion, qty: 1 });
    expect(quantitiesIn(cart)).not.toHaveProperty(vase);
  });

  // Each change is made behind the cart's back, so the gift stays in it until dropUnavailableLines
  // runs.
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
    // With 3 vases the line is more than a gift, so it keeps its full quantity even without stock.
    upsertCartLine(shop, cart, { sku: vase, qty: 3 });
    findProduct(shop, vase)!.stock.ae = 0;
    dropUnavailableLines(shop, cart);
    expect(quantitiesIn(cart)).toEqual({ [sofa]: 1, [cushion]: 1, [vase]: 3 });
  });
});

/**
 * City and region get the same name, and blankAddress fills in what guestAddress leaves out.
 */
const addressIn = (city: string) => ({ ...blankAddress, ...guestAddress, city, region: city });
