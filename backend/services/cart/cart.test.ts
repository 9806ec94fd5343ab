/*
 * Drives the cart through its GraphQL API on one test backend that the tests share, and compares
 * the returned totals with prices read from the same shop. createSession plays one shopper: it
 * sends operations, unwraps the cart from the reply and, for a guest, remembers the cart's id for
 * the next call. Most expectations are computed from catalogue prices rather than written as fixed
 * amounts. The steps inside a test build on one another, because each request changes the stored
 * cart.
 */
import type { CartSeller, CartShipment } from '#/core/records/cart';

import { skuOf } from '../../data/products';
import { allProducts, findProduct, stockOf } from '../../shop/catalogue';
import { sumOf } from '../../shop/bill';
import { calculateTotals } from '../../shop/cart/totals';
import { findCustomer, openSession } from '../../shop/customers';
import { DAY } from '../../shop/days';
import { fromMinorUnits } from '../../shop/money';
import type { Country } from '../../shop/types';
import { fillCart, testBackend } from '../../testing';

const backend = testBackend();

const NO_CART = "We couldn't find any active cart..!";

/**
 * Used for each operation that returns a cart, so replies from different mutations can be compared
 * field by field.
 */
const selection = `
  _id totalItems subTotal discountApplied optionsTotal grandTotal orderCantPlaceReason shipment
  countryInfo { currency } deliveryMethod { code } availableDeliveryMethods { code }
  paymentMethod { code charge } availablePaymentMethods { code }
  cartMeta {
    couponDiscount couponError
    sellers { sellerId totalShippingCharge installationCharge shippingAllowed }
    freebieInfo { isFreebieApplicable productSkus { sku qty } }
  }
  giftCard { redeemedAmount } wallet { redeemedAmount } tovraReward { redeemedAmount }
  items { _id sku qty product { cart { grandTotal isFreeItem groupBy { ruleType canAddMore } } } }`;

/** A session of a guest, or of the customer with the given email address. */
function createSession(country = 'ae', email = '') {
  const customer = email && findCustomer(backend.shop, email);
  const headers = {
    country,
    authorization: customer ? `Bearer ${openSession(backend.shop, customer)}` : '',
  };
  // Stays null for a customer, whose cart is found through the authorization header instead. For a
  // guest it is the only link to the cart.
  let token: string | null = null;

  async function request(operation: string) {
    const { result } = await backend.requestGraphql('cart', operation, {}, headers);
    // Coupon and add-to-cart replies wrap the cart in an object with a cart field, while the other
    // operations return the cart itself. Both forms end up as a plain cart here.
    const cart = result && 'cart' in result ? result.cart : result;
    // A rejected request throws before this assignment, so a guest keeps the last good token and
    // can still view the cart after an error.
    if (!email) token = cart?._id;
    return cart;
  }
  const tokenArgument = () => `cartToken: ${JSON.stringify(token)}`;

  return {
    headers,
    // Extra item fields are pasted in after the quantity. GraphQL treats commas as white space, so
    // that text works with or without a leading comma.
    put: (sku: string, qty: number, more = '') =>
      request(`mutation { result: addToCart(input: {
        ${tokenArgument()}, items: { sku: "${sku}", qty: ${qty} ${more} } }) { cart { ${selection} } } }`),
    // The default is read at each call, so it is the current token. An explicit null isn't
    // replaced by the default and is sent as null.
    view: (id = token) =>
      request(`{ result: viewCart(cartToken: ${JSON.stringify(id)}) { ${selection} } }`),
    /** Runs a mutation whose arguments are in one input object. */
    set: (field: string, input = '') =>
      request(
        `mutation { result: ${field}(input: { ${tokenArgument()} ${input} }) { ${selection} } }`,
      ),
    coupon: (code: string) =>
      request(`mutation { result: applyCoupon(input: { ${tokenArgument()}, couponCode: "${code}" }) {
        success cart { ${selection} } } }`),
    payBy: (code: string) =>
      request(`mutation { result: setPaymentMethodToCart(
        ${tokenArgument()}, paymentMethodCode: "${code}") { ${selection} } }`),
    // Takes the whole field with its arguments, for operations without an input object. The kind
    // must be 'query' for the changes that the schema declares as queries.
    run: (field: string, kind = 'mutation') =>
      request(`${kind} { result: ${field} { ${selection} } }`),
    async order(cardNumber?: string): Promise<string> {
      // The inner call makes the JSON text and the outer one escapes it as a GraphQL string.
      // Without a card number, the property is dropped and the text is just {}.
      const additionalInfo = JSON.stringify(JSON.stringify({ cardNumber }));
      const mutation = `mutation { placeOrder(${tokenArgument()}, additionalInfo: ${additionalInfo}) { token } }`;
      // Bypasses request, because the reply holds an order token and no cart. The guest's cart
      // token therefore stays as it was, which lets tests check that the ordered cart is gone.
      return (await backend.requestGraphql('cart', mutation, {}, headers)).placeOrder.token;
    },
    token: () => token,
  };
}

const cushion = skuOf('cushion', 'teal');
const sofa = skuOf('sofa', 'sand');
const cactus = skuOf('plant', 'cactus');
const white = skuOf('towel-set', 'white');
const sage = skuOf('towel-set', 'sage');
const rust = skuOf('towel-set', 'terracotta');
const layla = 'layla@example.com';

/** Unit price in major units. */
const price = (sku: string, country: Country = 'ae') =>
  findProduct(backend.shop, sku)!.prices[country].special;

/**
 * Starts with a comma because it is appended to the cart token inside the input object.
 */
const withAddressIn = (city: string) => `, shippingAddress: {
  firstName: "Huda", lastName: "Saif", telephone: "551234567", address1: "Corniche 1", city: "${city}" }`;

test('adding an item again replaces its quantity, up to the available stock', async () => {
  const guest = createSession();
  await guest.put(cushion, 2);
  const { items, totalItems, subTotal } = await guest.put(cushion, 3);
  expect(items).toHaveLength(1);
  expect([totalItems, subTotal]).toEqual([3, 3 * price(cushion)]);

  const available = stockOf(backend.shop, cushion, 'ae');
  await expect(guest.put(cushion, available + 1)).rejects.toThrow(
    `requested quantity isn’t available, only ${available}`,
  );
  // The rejected quantity must leave the stored line at 3.
  expect((await guest.view()).totalItems).toBe(3);
});

test('small orders pay for shipping, unless they’re picked up', async () => {
  const guest = createSession();
  const { grandTotal } = await guest.put(cushion, 1);
  // One cushion is below the amount for free shipping, so a fee of 25 is added to its price.
  expect(grandTotal).toBe(price(cushion) + 25);
  const pickup = await guest.set('setDeliveryMethod', ', methodCode: "clickandcollect"');
  expect(pickup.grandTotal).toBe(price(cushion));
  expect(pickup.availablePaymentMethods).not.toContainEqual({ code: 'cashondelivery' });

  // Adding the sofa has two effects: the cart leaves pickup for home delivery, and the larger
  // order no longer pays the fee of 25.
  const heavier = await guest.put(sofa, 1);
  expect(heavier.deliveryMethod.code).toBe('duduzov');
  expect(heavier.grandTotal).toBe(price(cushion) + price(sofa));
});

test('adding installation switches a pickup order to home delivery', async () => {
  const guest = createSession();
  const lamp = skuOf('pendant-lamp', 'brass');
  const [service] = findProduct(backend.shop, lamp)!.installation!.options;
  await guest.put(lamp, 1);
  await guest.set('setDeliveryMethod', ', methodCode: "clickandcollect"');
  // Adding the same lamp again replaces its line with one that has the installation service. That
  // change alone must move the cart off pickup.
  const cart = await guest.put(lamp, 1, `, options: ["${service!.sku}"]`);
  expect(cart.optionsTotal).toBe(service!.prices.ae);
  expect(cart.deliveryMethod.code).toBe('duduzov');
  // While the service is in the cart, pickup is no longer among the methods that setDeliveryMethod
  // accepts.
  await expect(guest.set('setDeliveryMethod', ', methodCode: "clickandcollect"')).rejects.toThrow(
    'isn’t available',
  );
});

test('discounts are exact to the fils, and changing country converts the cart', async () => {
  const guest = createSession('bh');
  await guest.put(cushion, 3);
  const { subTotal, grandTotal, cartMeta, countryInfo } = await guest.coupon('welcome10');
  // A dinar has 1000 fils, so the sums are done in whole fils. A unit price of 4.155 would give
  // 4155 * 3 = 12465 fils, and a discount of 1246.5, rounded to 1247, or 1.247 dinars.
  const subTotalInFils = Math.round(price(cushion, 'bh') * 1000) * 3;
  const discount = Math.round(subTotalInFils / 10);
  expect(countryInfo.currency).toBe('BHD');
  expect(cartMeta.couponDiscount).toBe(discount / 1000);
  const shipping = cartMeta.sellers[0].totalShippingCharge;
  expect([subTotal, grandTotal]).toEqual([
    subTotalInFils / 1000,
    (subTotalInFils - discount + shipping * 1000) / 1000,
  ]);

  // A guest's token works from another country too. The subtotal must then be three times the
  // local price, not a converted amount in dinars.
  const moved = await createSession('ae').view(guest.token());
  expect([moved.countryInfo.currency, moved.subTotal]).toEqual(['AED', 3 * price(cushion)]);
});

test('a coupon below its minimum order value returns the reason and no discount', async () => {
  const guest = createSession();
  await guest.put(cushion, 1);
  await expect(guest.coupon('nonsense')).rejects.toThrow('isn’t valid');
  // An unknown code is rejected, but a known one whose minimum isn't met gets a normal reply: the
  // cart keeps the code, with a zero discount and the reason.
  const response = await guest.coupon('HOME50');
  expect(response.cartMeta).toMatchObject({ couponDiscount: 0, couponError: /Spend AED 500/ });
});

test('a bank offer applies only to payments with that bank’s cards', async () => {
  const guest = createSession();
  await guest.put(cushion, 6);
  // Sends its own selection, so it doesn't use request. The guest's token is already set by the
  // item added before.
  const enterCard = async (bin: string) => {
    const result = await backend.requestGraphql(
      'cart',
      `mutation { applyCardPromotion(input: { cartToken: "${guest.token()}", bin: "${bin}" }) {
        cart { cartMeta { couponDiscount } } } }`,
      {},
      guest.headers,
    );
    return result.applyCardPromotion.cart.cartMeta.couponDiscount;
  };
  // The offer is 15 percent. The product is a floating-point number, so it is compared to two
  // decimals.
  expect(await enterCard('455701')).toBeCloseTo(6 * price(cushion) * 0.15, 2);
  // Five digits don't identify a bank, so this removes the offer. The next line has to enter the
  // card again for the checks that follow.
  expect(await enterCard('45570')).toBe(0);
  await enterCard('455701');
  // These methods don't take the entered card, so the discount must be 0 even though the card's
  // digits are still stored.
  for (const code of ['cashondelivery', 'apple_pay']) {
    expect((await guest.payBy(code)).cartMeta.couponDiscount).toBe(0);
  }
  // Address, payment method and email are all needed before ordering, otherwise the order would be
  // rejected for one of them and not for the card.
  await guest.set('setShippingAddress', withAddressIn('Dubai'));
  await guest.payBy('payfort');
  await guest.run(`setEmailToGuestCart(cartToken: "${guest.token()}", email: "a@b.ae")`, 'query');
  // The card used to pay starts with other digits than the one that earned the offer, which is
  // only noticed when the order is placed.
  await expect(guest.order('411111******1111')).rejects.toThrow('only for Pearl Bank');
  // Viewing the cart from another country isn't a pure read: the offer is still gone when the cart
  // is viewed from the first country again.
  await createSession('bh').view(guest.token());
  expect((await guest.view()).cartMeta.couponDiscount).toBe(0);
});

test('a bank offer only applies while the card has something to pay', () => {
  const cart = fillCart(backend.shop, { items: { [cushion]: 13 }, card: '455701' });
  // Recalculated from the same cart object at each call, so it reflects the gift card that is
  // assigned between the two checks. The entries add up in minor units.
  const getDue = () => fromMinorUnits(sumOf(calculateTotals(backend.shop, cart).entries), 'ae');
  expect(getDue()).toBeCloseTo(13 * price(cushion) * 0.85, 2);
  // Set directly on the cart, which skips the PIN check of the mutation. The amount due is then
  // the full price less 500, without the 15 percent.
  cart.giftCard = 'VG1000000002';
  expect(getDue()).toBe(13 * price(cushion) - 500);
});

test.each(['ae', 'bh', 'qa', 'om'])(
  '%s has bank offers only if card payments in the app are available',
  async (country) => {
    const { availablePaymentMethods } = await createSession(country).put(cushion, 6);
    const codes = availablePaymentMethods.map(({ code }: { code: string }) => code);
    const query = `{ getCartCoupons(country: "${country.toUpperCase()}") { isBankOffer } }`;
    const { getCartCoupons: offers } = await backend.requestGraphql('catalogue', query);
    const hasBankOffer = offers.some(({ isBankOffer }: { isBankOffer: boolean }) => isBankOffer);
    // Compares two booleans, so it fails both when an offer has no card payment to go with it and
    // when card payment has no offer.
    expect(hasBankOffer).toBe(codes.includes('payfort'));
  },
);

test('buy one, get one free discounts the cheaper towel set', async () => {
  const guest = createSession();
  const one = await guest.put(white, 1);
  expect(one.items[0].product.cart.groupBy).toEqual({ ruleType: 'bogo', canAddMore: true });
  await guest.put(sage, 1);
  const three = await guest.put(rust, 1);
  // Three sets make one pair and one single. The two dearest are paired and the cheaper of them is
  // free, so at prices of 90, 80 and 70 the discount would be 80.
  const prices = [white, sage, rust].map((sku) => price(sku)).sort((a, b) => b - a);
  expect(three.discountApplied).toBe(prices[1]);
});

test('the set discount applies once all of its items are in the cart', async () => {
  const set = findProduct(backend.shop, '70200')!;
  const guest = createSession();
  let cart;
  for (const { sku, quantity } of set.members!) {
    cart = await guest.put(sku, quantity);
    const { groupBy } = cart.items[0].product.cart;
    // Checked after each member is added: the group accepts more items exactly as long as there is
    // no discount yet.
    expect(groupBy).toEqual({ ruleType: 'combo', canAddMore: cart.discountApplied === 0 });
  }
  const setPrice = set.members!.reduce((sum, { sku, quantity }) => sum + price(sku) * quantity, 0);
  // After the last member, the discount is 10 percent of the price of all members in their
  // required quantities.
  expect(cart.discountApplied).toBeCloseTo(setPrice * 0.1, 2);
});

test('a free gift is removed once the cart no longer qualifies for it', async () => {
  const guest = createSession();
  const { cartMeta, items } = await guest.put(sofa, 1);
  // The quantity is how many gifts can still be added, so it falls from 1 to 0 once the cactus is
  // in the cart.
  expect(cartMeta.freebieInfo.productSkus).toContainEqual({ sku: cactus, qty: 1 });

  const withGift = await guest.put(cactus, 1);
  expect(withGift.grandTotal).toBe(price(sofa));
  expect(withGift.cartMeta.freebieInfo.productSkus).toContainEqual({ sku: cactus, qty: 0 });
  // Only one cactus is free. With two in the cart, the second is paid for, so the discount stays
  // at the price of one.
  expect((await guest.put(cactus, 2)).discountApplied).toBe(price(cactus));

  const remaining = await guest.run(
    `removeFromCart(cartToken: "${guest.token()}", itemId: "${items[0]._id}")`,
  );
  // Without the sofa, the free cactus goes and the paid one stays, so the quantity drops from 2 to
  // 1 at full price.
  expect(remaining.items).toMatchObject([{ sku: cactus, qty: 1 }]);
  expect(remaining.subTotal).toBe(price(cactus));

  await guest.put(sofa, 1);
  // A quantity of 0 removes the line, which leaves just the sofa.
  expect((await guest.put(cactus, 0)).items).toHaveLength(1);
  await guest.put(cactus, 1);
  // This time the only cactus is the gift, so removing the sofa has to empty the cart.
  expect((await guest.put(sofa, 0)).items).toEqual([]);
});

test('a free gift is delivered everywhere, even if its seller doesn’t deliver there', async () => {
  const guest = createSession();
  const vase = skuOf('vase', 'white');
  await guest.put(vase, 1);
  const inFujairah = withAddressIn('Fujairah');
  const { orderCantPlaceReason } = await guest.set('setShippingAddress', inFujairah);
  expect(orderCantPlaceReason).toMatch('doesn’t deliver');
  // Removed first, so that the vase comes back as the sofa's gift. The address stays on the cart,
  // so the same vase now has no reason to block the order.
  await guest.put(vase, 0);
  await guest.put(sofa, 1);
  expect((await guest.put(vase, 1)).orderCantPlaceReason).toBeNull();
});

test('a made-to-measure mattress is priced by its area', async () => {
  const madeToMeasure = allProducts(backend.shop).find(
    ({ cutToSize }) => cutToSize === 'mattress',
  )!;
  const guest = createSession();
  const { subTotal } = await guest.put(
    madeToMeasure.sku,
    1,
    'length: 200, width: 150, uom: "cm-sqm"',
  );
  // 200 by 150 cm is 2 by 1.5 metres, or 3 square metres, and the listed price is for one.
  expect(subTotal).toBe(price(madeToMeasure.sku) * 3);
  await expect(createSession().put(madeToMeasure.sku, 1)).rejects.toThrow('choose a size');
});

test('express delivery is charged once per order, and assembly per selected seller', async () => {
  const guest = createSession();
  const [desk, tv] = [skuOf('desk', 'oak'), skuOf('tv-unit', 'oak')];
  await guest.put(desk, 1);
  const { grandTotal: itemsTotal, cartMeta } = await guest.put(tv, 1);
  // Shipments are planned only on request. The slots chosen below have to come from this reply,
  // since setShipmentSlot accepts only offered times.
  const planned = await guest.run(`calculateShipments(cartToken: "${guest.token()}")`, 'query');
  const shipments = planned.shipment.items.filter((each: CartShipment) => each.showCalendar);
  let cart = planned;
  for (const { shipmentId, dates } of shipments) {
    expect(dates.length).toBeGreaterThan(8);
    const { timeId } = dates[0].times[0];
    cart = await guest.set('setShipmentSlot', `, shipmentId: "${shipmentId}", timeId: "${timeId}"`);
  }
  // The fee of 50 is added once, however many shipments got a time in the loop.
  expect(cart.grandTotal).toBe(itemsTotal + 50);

  const seller = cartMeta.sellers.find((each: CartSeller) => each.installationCharge);
  // A seller's assembly charge is shown from the start, but it counts towards the total only after
  // the seller is selected.
  const withAssembly = await guest.set('setAssemblySupplierId', `, ids: ["${seller.sellerId}"]`);
  expect(withAssembly.grandTotal).toBe(itemsTotal + 50 + seller.installationCharge);
  await expect(
    guest.set('setShipmentSlot', ', shipmentId: "x", timeId: "2020-01-01 09:00-13:00"'),
  ).rejects.toThrow('isn’t available');
});

test('an installation service replaces the seller’s assembly charge', async () => {
  const guest = createSession();
  const desk = skuOf('desk', 'oak');
  const [service] = findProduct(backend.shop, desk)!.installation!.options;
  const [seller] = (await guest.put(desk, 1)).cartMeta.sellers;
  expect(seller.installationCharge).toBeGreaterThan(0);
  // The chosen service takes the place of the seller's own assembly, so that charge must fall to 0
  // and not be offered twice.
  const { cartMeta } = await guest.put(desk, 1, `, options: ["${service!.sku}"]`);
  expect(cartMeta.sellers[0].installationCharge).toBe(0);
});

test('a selected delivery time is cleared once it has passed', async () => {
  const guest = createSession();
  await guest.put(sofa, 1);
  const planned = await guest.run(`calculateShipments(cartToken: "${guest.token()}")`, 'query');
  const [{ shipmentId, dates }] = planned.shipment.items;
  const { timeId, timeLabel } = dates[0].times[0];
  const slot = `, shipmentId: "${shipmentId}", timeId: "${timeId}"`;
  const { shipment } = await guest.set('setShipmentSlot', slot);
  expect(shipment.items[0].selected).toMatchObject({ timeLabel });
  // Moves the shop's clock beyond the chosen time. Viewing the cart is then enough to drop the
  // selection.
  backend.shop.advanceClock(7 * DAY);
  expect((await guest.view()).shipment.items[0].selected).toBeUndefined();
});

test('a cart can’t be viewed by other guests or customers', async () => {
  const [guest, customer] = [createSession(), createSession('ae', layla)];
  const cart = await customer.put(cushion, 1);
  await expect(guest.view('no-such-cart')).rejects.toThrow(NO_CART);
  // Another shopper's cart gives the same error as one that doesn't exist, so the reply doesn't
  // reveal that the id is real.
  await expect(guest.view(cart._id)).rejects.toThrow(NO_CART);
  await expect(guest.view(null)).rejects.toThrow(NO_CART);
  // An authorization header with an invalid session is an error. It doesn't fall back to a guest.
  await expect(
    backend.requestGraphql('cart', '{ viewCart { _id } }', {}, { authorization: 'Bearer expired' }),
  ).rejects.toThrow('Unauthorized');
});

test('at sign-in, the guest’s cart gets the items of the customer’s previous cart', async () => {
  const [guest, customer] = [createSession(), createSession('ae', layla)];
  await guest.put(cushion, 2);
  await guest.coupon('WELCOME10');
  await customer.put(cushion, 1);
  await customer.put(white, 1);
  const merge = () => customer.run(`mergeCart(cartToken: "${guest.token()}")`);
  const { items, cartMeta } = await merge();
  // For the cushion, which is in both carts, the guest's quantity of 2 wins over the customer's 1
  // instead of adding up to 3. The towel set is only in the older cart and is added.
  expect(items).toMatchObject([
    { sku: cushion, qty: 2 },
    { sku: white, qty: 1 },
  ]);
  expect(cartMeta.couponDiscount).toBeGreaterThan(0);
  // Merging uses up the guest's cart, so neither a second merge nor the guest can find it.
  await expect(merge()).rejects.toThrow(NO_CART);
  await expect(guest.view()).rejects.toThrow(NO_CART);
  expect((await customer.view()).totalItems).toBe(3);
});

test('gift card and wallet cover the total in turn, using the balances stored by the server', async () => {
  const customer = createSession('ae', layla);
  const total = 5 * price(cushion);
  await customer.put(cushion, 5);
  await customer.payBy('cashondelivery');
  // This card needs its PIN first. The balance sent with the request has no influence.
  await expect(
    customer.set(
      'setGiftCardInformation',
      ', giftVoucherNumber: "VG1000000002", currentBalance: 9999',
    ),
  ).rejects.toThrow('PIN');

  const withGiftCard = await customer.set(
    'setGiftCardInformation',
    ', giftVoucherNumber: "VG1000000001"',
  );
  expect(withGiftCard.giftCard.redeemedAmount).toBe(200);
  // The card pays 200 of the goods, and the cash on delivery charge is added to what remains.
  expect(withGiftCard.grandTotal).toBe(total - 200 + withGiftCard.paymentMethod.charge);

  await expect(
    customer.run('setWalletInformation(input: { isApplied: true, walletId: "W-AE-9" })'),
  ).rejects.toThrow('not yours');
  const withWallet = await customer.run(
    'setWalletInformation(input: { isApplied: true, walletId: "W-AE-1001" })',
  );
  // The wallet pays exactly the rest of the goods. With nothing left to collect, cash on delivery
  // and its charge disappear, and 'free' is the only method left.
  expect(withWallet).toMatchObject({
    wallet: { redeemedAmount: total - 200 },
    grandTotal: 0,
    paymentMethod: null,
    availablePaymentMethods: [{ code: 'free' }],
  });
});

test('a payment method is available only within its minimum and maximum amounts', async () => {
  const guest = createSession();
  await guest.put(cushion, 1);
  await expect(guest.payBy('tamara')).rejects.toThrow('isn’t available');
  await guest.put(cushion, 6);
  expect((await guest.payBy('tamara')).paymentMethod.code).toBe('tamara');
  // Going back to one cushion puts the order below the method's minimum, so the earlier choice
  // must not survive the change.
  expect((await guest.put(cushion, 1)).paymentMethod).toBeNull();
});

test('a gift card can be applied after its PIN was entered', async () => {
  const customer = createSession('ae', layla);
  await customer.put(cushion, 1);
  const apply = () => customer.set('setGiftCardInformation', ', giftVoucherNumber: "VG1000000002"');
  // The PIN goes to the customer service, not the cart. The customer's authorization is what links
  // the two requests.
  const enterPin = (pin: string) =>
    backend.requestGraphql(
      'customer',
      `{ validateGiftvoucherPin(input: { giftVoucherNumber: "VG1000000002", pin: "${pin}" }) {
        giftVoucherNumber } }`,
      {},
      { ...backend.headers(), authorization: customer.headers.authorization },
    );
  // A wrong PIN doesn't make this request fail. It shows only in the gift card still being
  // refused.
  await enterPin('1111');
  await expect(apply()).rejects.toThrow('PIN');
  await enterPin('2468');
  expect((await apply()).giftCard.redeemedAmount).toBeGreaterThan(0);
});

test('restoring an unpaid order replaces the customer’s cart, unless it was ordered again', async () => {
  const customer = createSession('ae', layla);
  await customer.put(cushion, 5);
  await customer.set('setShippingAddress', withAddressIn('Dubai'));
  await customer.payBy('payfort');
  const token = await customer.order();
  // After ordering, a customer sees an empty cart, whereas a guest's token stops working.
  expect((await customer.view()).items).toEqual([]);
  await customer.put(white, 1);
  const restore = () => customer.run(`restoreCart(orderToken: "${token}")`);
  // The five cushions replace the towel set that was added in the meantime.
  expect((await restore()).totalItems).toBe(5);
  await customer.put(white, 1);
  // Restoring again must not undo later changes: the five cushions and the new towel set make 6.
  expect((await restore()).totalItems).toBe(6);
  await customer.payBy('cashondelivery');
  await customer.order();
  // The restored items have been ordered by now, so the old token must not bring them back.
  expect((await restore()).items).toEqual([]);
});

test('a guest’s unpaid order is restored to the customer’s cart after signing in', async () => {
  const guest = createSession();
  await guest.put(cushion, 5);
  await guest.set('setShippingAddress', withAddressIn('Dubai'));
  const email = `setEmailToGuestCart(cartToken: "${guest.token()}", email: "a@b.com")`;
  await guest.run(email, 'query');
  await guest.payBy('payfort');
  // The order is placed while this string is built, so it already exists when the customer's
  // session starts.
  const restore = `restoreCart(orderToken: "${await guest.order()}")`;

  const customer = createSession('ae', layla);
  // Run twice to show that a repeated request neither fails nor doubles the five items.
  for (const _attempt of [1, 2]) expect((await customer.run(restore)).totalItems).toBe(5);
  expect((await customer.view()).totalItems).toBe(5);
  // The cart now belongs to the customer, so the guest can't restore it any more.
  await expect(guest.run(restore)).rejects.toThrow(NO_CART);
});

test('an order is rejected until it has all details and can be delivered', async () => {
  const guest = createSession();
  const regionalItem = allProducts(backend.shop).find(({ sellerId }) => sellerId === 'NGC')!;
  await guest.put(regionalItem.sku, 1);
  // The details are checked in a fixed order: address, email, then payment method. Each step below
  // supplies one and expects the complaint about the next.
  await expect(guest.order()).rejects.toThrow('delivery address');
  await guest.set('setShippingAddress', withAddressIn('Dubai'));
  await expect(guest.order()).rejects.toThrow('email');
  const setEmail = (address: string) =>
    guest.run(`setEmailToGuestCart(cartToken: "${guest.token()}", email: "${address}")`, 'query');
  await setEmail('huda@example.com');
  await expect(guest.order()).rejects.toThrow('choose a payment method');
  await expect(guest.payBy('postpay')).rejects.toThrow('isn’t available');
  await guest.payBy('cashondelivery');

  const { orderCantPlaceReason } = await guest.set(
    'setShippingAddress',
    withAddressIn('Al Dhafra'),
  );
  expect(orderCantPlaceReason).toMatch('doesn’t deliver');
  // The reason shown in the cart and the error on ordering must be the same text.
  await expect(guest.order()).rejects.toThrow(orderCantPlaceReason);
  await guest.set('setShippingAddress', withAddressIn('Dubai'));
  expect(await guest.order()).toBeTruthy();
  await expect(guest.view()).rejects.toThrow(NO_CART);
});
