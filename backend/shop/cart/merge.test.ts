import { skuOf } from '../../data/products';
import { buy, fillCart, guestAddress, signIn, testBackend } from '../../testing';
import { sumOf } from '../bill';
import { findProduct, range } from '../catalogue';
import { tokenOf } from '../orders';
import { blankAddress, findCart, mergeCarts } from '.';
import type { Cart, Shopper } from '.';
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

const goodsIn = ({ lines }: Cart) => Object.fromEntries(lines.map(({ sku, qty }) => [sku, qty]));
const totalOf = (cart: Cart) => sumOf(calculateTotals(shop, cart).entries);

/** The customer's cart, once the guest of the other one has signed in. */
function join(guest: Parameters<typeof fillCart>[1], own: Parameters<typeof fillCart>[1]) {
  const { _id } = fillCart(shop, { customer: null, ...guest });
  fillCart(shop, own);
  return mergeCarts({ shop, country: 'ae', bearer: signIn(shop) }, _id);
}

test('what a guest chose last comes along at sign-in', () => {
  const { sellerId } = findProduct(shop, desk)!;
  const chosen = { coupon: 'WELCOME10', giftCard: 'VG1000000001', assemblySellers: [sellerId] };
  const cart = join({ items: { [desk]: 1 }, ...chosen }, { items: {}, coupon: 'SHUKRAN5' });
  expect(cart).toMatchObject(chosen);
});

test('a coupon that counts gives way to none that does not', () => {
  const guest = { items: { [cushion]: 1 }, coupon: 'HOME50' };
  expect(join(guest, { items: { [cushion]: 1 }, coupon: 'SHUKRAN5' }).coupon).toBe('SHUKRAN5');
});

test('free gifts of both carts stay free, and are as many as one cart earns', () => {
  const goods = { [sofa]: 1, [cactus]: 1, [vase]: 1 };
  const cart = join({ items: goods }, { items: goods });
  expect(goodsIn(cart)).toEqual(goods);
  expect(totalOf(cart)).toBe(100 * findProduct(shop, sofa)!.prices.ae.special);
});

test('what lies in both carts is meant once: the most of it, with the services seen last', () => {
  const { sellerId, installation } = findProduct(shop, desk)!;
  const guest = { items: { [desk]: 1, [cushion]: 3 } };
  const own = fillCart(shop, { items: { [desk]: 2, [cushion]: 1 }, assemblySellers: [sellerId] });
  expect(join(guest, { items: {} })).toMatchObject({ _id: own._id, assemblySellers: [] });
  expect(goodsIn(own)).toEqual({ [desk]: 2, [cushion]: 3 });

  upsertCartLine(shop, own, { sku: desk, qty: 1, options: [installation!.options[0]!.sku] });
  expect(join(guest, { items: {} }).lines[0]).toMatchObject({ sku: desk, qty: 1, options: [] });
});

test.each<[string, Record<string, number>, Cart['delivery']]>([
  ['whoever has chosen goods for their home', { [cushion]: 1 }, 'duduzov'],
  ['whoever has chosen nothing', {}, 'clickandcollect'],
])('an old pickup and %s', (_who, goods, delivery) => {
  const pickup = {
    delivery: 'clickandcollect',
    storeCode: 'AE01',
    address: livesIn('Dubai'),
  } as const;
  const cart = join({ items: goods }, { items: { [cushion]: 1 }, ...pickup });
  expect([cart.delivery, !!cart.address]).toEqual([delivery, delivery !== 'duduzov']);
});

test('assembly goes with the last goods that it was chosen for', () => {
  const { sellerId } = findProduct(shop, desk)!;
  const cart = fillCart(shop, { items: { [desk]: 1, [cushion]: 1 }, assemblySellers: [sellerId] });
  upsertCartLine(shop, cart, { sku: cushion, qty: 2 });
  expect(cart.assemblySellers).toEqual([sellerId]);
  upsertCartLine(shop, cart, { sku: desk, qty: 0 });
  expect(cart.assemblySellers).toEqual([]);
});

test('what a chosen service installs is not assembled, and paid, once more', () => {
  const { sellerId, installation } = findProduct(shop, desk)!;
  const cart = fillCart(shop, { items: { [desk]: 1 }, assemblySellers: [sellerId] });
  const assembly = () => calculateTotals(shop, cart).sellers[0]?.assembly;
  expect(assembly()).toBeGreaterThan(0);
  upsertCartLine(shop, cart, { sku: desk, qty: 1, options: [installation!.options[0]!.sku] });
  expect([assembly(), cart.assemblySellers]).toEqual([0, []]);
});

describe('what was not paid', () => {
  const address = { ...blankAddress, ...guestAddress };
  const shopper: Shopper = { shop, country: 'ae', bearer: '' };
  beforeEach(() => void (shopper.bearer = signIn(shop)));

  function leaveUnpaid(goods: Record<string, number>) {
    fillCart(shop, { items: goods, address, payment: 'payfort' });
    return tokenOf(placeOrder(shopper, findCart(shopper), 'en'));
  }

  test('is in the cart again in the country where it was chosen, and in no other', () => {
    const token = leaveUnpaid({ [cushion]: 2 });
    const abroad: Shopper = { ...shopper, country: 'bh' };
    fillCart(shop, { items: { [vase]: 1 }, country: 'bh' });
    expect(goodsIn(restoreCart(abroad, token)!)).toEqual({ [vase]: 1 });
    expect(goodsIn(findCart(shopper))).toEqual({ [cushion]: 2, [vase]: 1 });
  });

  test('by a guest neither goes abroad, nor into the cart of a customer there', () => {
    const guest: Shopper = { ...shopper, bearer: '' };
    const { _id } = fillCart(shop, { customer: null, items: { [cushion]: 2 }, address });
    const payment = { payment: 'payfort', email: 'huda@example.com' };
    const token = tokenOf(placeOrder(guest, Object.assign(findCart(guest, _id), payment), 'en'));
    expect(restoreCart({ ...guest, country: 'bh' }, token)).toBeUndefined();
    expect(restoreCart({ ...shopper, country: 'bh' }, token)).toBeUndefined();
    expect(goodsIn(restoreCart(guest, token)!)).toEqual({ [cushion]: 2 });
  });

  test('joins what was chosen since, but for what was ordered since', () => {
    const token = leaveUnpaid({ [sofa]: 1, [cactus]: 1, [cushion]: 5 });
    buy(shop, { items: { [sofa]: 1 } });
    fillCart(shop, { items: { [cushion]: 2 } });
    shop.advanceClock(31 * 60_000);
    expect(goodsIn(findCart(shopper))).toEqual({ [cushion]: 5 });
    expect(goodsIn(restoreCart(shopper, token)!)).toEqual({ [cushion]: 5 });
  });
});

describe('a free gift', () => {
  const goods = { [sofa]: 1, [cushion]: 1, [vase]: 1 };
  const gifted = () => fillCart(shop, { items: goods, customer: null });

  test('stays free when the goods that earned it cost less by now', () => {
    const cart = gifted();
    findProduct(shop, sofa)!.prices.ae.special = 500;
    const before = totalOf(cart);
    upsertCartLine(shop, cart, { sku: cushion, qty: 2 });
    expect(totalOf(cart) - before).toBe(100 * findProduct(shop, cushion)!.prices.ae.special);
    upsertCartLine(shop, cart, { sku: cushion, qty: 1 });
    expect(goodsIn(cart)).not.toHaveProperty(vase);
  });

  test.each<[string, (cart: Cart) => void]>([
    ['sold out', () => (findProduct(shop, vase)!.stock.ae = 0)],
    ['not brought to the address', (cart) => (cart.address = livesIn('Fujairah'))],
    ['no longer in the range', () => range(shop).delete(vase)],
  ])('that is %s leaves the cart', (_why, change) => {
    const cart = gifted();
    change(cart);
    dropUnavailableLines(shop, cart);
    expect(goodsIn(cart)).toEqual({ [sofa]: 1, [cushion]: 1 });
  });

  test('that has sold out stays with those of its kind that were bought: no piece goes unsaid', () => {
    const cart = gifted();
    upsertCartLine(shop, cart, { sku: vase, qty: 3 });
    findProduct(shop, vase)!.stock.ae = 0;
    dropUnavailableLines(shop, cart);
    expect(goodsIn(cart)).toEqual({ [sofa]: 1, [cushion]: 1, [vase]: 3 });
  });
});

const livesIn = (city: string) => ({ ...blankAddress, ...guestAddress, city, region: city });
