import type { Cart } from '.';
import { findProduct } from '../catalogue';
import { findBankOffer, findCoupon } from './coupons';
import type { Coupon } from './coupons';
import { customers } from '../customers';
import { findGiftCard } from './giftCards';
import { pointWorth } from '../customers/loyalty';
import { currencies, toAmount, toCoins } from '../money';
import type { Coins } from '../money';
import { chargeOf, paymentMethods } from './paymentMethods';
import type { PaymentMethod } from './paymentMethods';
import { priceLine } from './pricing';
import type { PricedLine } from './pricing';
import { applyPromotions } from './promotions';
import { expressCharge, planShipments, splitBySeller } from './shipping';
import type { SellerShare, Shipment } from './shipping';
import type { Shop } from '../state';
import type { Country, Customer, Text } from '../types';
import { walletBalance } from '../customers/wallets';

/** What a cart costs, and how that comes about. */
export interface Bill {
  lines: PricedLine[];
  subTotal: Coins;
  discount: Coins;
  coupons: { coupon: Coupon; discount: Coins }[];
  /** Why the coupon on the cart does not count. */
  couponError?: Text;
  sellers: SellerShare[];
  shipping: Coins;
  assembly: Coins;
  options: Coins;
  shipments?: Shipment[];
  express: Coins;
  giftCard: Coins;
  points: Coins;
  wallet: Coins;
  methods: PaymentMethod[];
  payment?: PaymentMethod;
  paymentCharge: Coins;
  total: Coins;
}

export function billCart(shop: Shop, cart: Cart): Bill {
  const { country } = cart;
  const lines = cart.lines.flatMap((line) => {
    const product = findProduct(shop, line.sku);
    return product ? [priceLine(line, product, country)] : [];
  });
  applyPromotions(shop, lines, country);

  const subTotal = sum(lines, (line) => line.subTotal);
  const discount = sum(lines, (line) => line.discount);
  const { coupons, couponError } = countCoupons(cart, subTotal - discount);
  const sellers = splitBySeller(shop, cart, lines);
  const shipments = cart.times && planShipments(shop, cart, lines);

  const charges = {
    shipping: sum(sellers, (share) => share.shipping),
    assembly: sum(sellers, ({ seller, assembly }) =>
      cart.assembly.includes(seller.id) ? assembly : 0,
    ),
    options: sum(lines, ({ options }) => sum(options, ({ total }) => total)),
    express: shipments?.some(({ chosen }) => chosen?.isExpress) ? expressCharge(country) : 0,
  };

  let due = subTotal - discount - sum(coupons, (each) => each.discount);
  due = Math.max(0, due + sum(Object.values(charges), (charge) => charge));
  const redeemed = redeem(shop, cart, due);
  due -= redeemed.giftCard + redeemed.points + redeemed.wallet;

  const methods = paymentMethods(country, due, cart.delivery === 'clickandcollect');
  const payment = methods.find(({ code }) => code === cart.payment);
  const paymentCharge = chargeOf(payment, country);

  return {
    lines,
    subTotal,
    discount,
    coupons,
    couponError,
    sellers,
    ...charges,
    shipments,
    ...redeemed,
    methods,
    payment,
    paymentCharge,
    total: due + paymentCharge,
  };
}

const sum = <T>(items: T[], amount: (item: T) => Coins): Coins =>
  items.reduce((total, item) => total + amount(item), 0);

function countCoupons({ coupon: code, card, payment, country }: Cart, goods: Coins) {
  const typed = code ? findCoupon(code, country) : undefined;
  const isPaidByCard = !payment || ['payfort', 'checkout'].includes(payment);
  const bank = card && isPaidByCard ? findBankOffer(card, country) : undefined;
  const counts = ({ from }: Coupon) => goods >= toCoins(from[country], country);

  let left = goods;
  const coupons = [typed, bank].flatMap((coupon) => {
    if (!coupon || !counts(coupon)) return [];
    const discount = Math.min(left, discountOf(coupon, goods, country));
    left -= discount;
    return [{ coupon, discount }];
  });
  return { coupons, couponError: typed && !counts(typed) ? spendMore(typed, country) : undefined };
}

function discountOf({ percent, upTo, amount }: Coupon, goods: Coins, country: Country) {
  if (amount) return toCoins(amount[country], country);
  const share = Math.round((goods * (percent ?? 0)) / 100);
  return upTo ? Math.min(share, toCoins(upTo[country], country)) : share;
}

function spendMore({ from, code }: Coupon, country: Country): Text {
  const amount = `${currencies[country]} ${from[country]}`;
  return {
    en: `Spend ${amount} or more to use ${code}`,
    ar: `تسوّق بقيمة ${amount} أو أكثر لاستخدام ${code}`,
  };
}

/** Gift card first, then points, then the wallet: each pays what is still open. */
function redeem(shop: Shop, cart: Cart, due: Coins) {
  const customer = customers(shop).get(cart.customerId ?? '');
  const { country } = cart;
  let open = due;
  const pay = (balance: Coins = 0) => {
    const paid = Math.min(open, balance);
    open -= paid;
    return paid;
  };
  return {
    giftCard: pay(cart.giftCard ? findGiftCard(shop, cart.giftCard)?.balance : 0),
    points: pay(cart.usesPoints ? pointsBalance(customer, country) : 0),
    wallet: pay(cart.usesWallet && customer ? walletBalance(customer, country) : 0),
  };
}

export const pointsBalance = (customer: Customer | undefined, country: Country): Coins =>
  toCoins((customer?.loyalty?.points ?? 0) * pointWorth[country], country);

/** The value of goods that an order must reach, in whole currency units. */
export const minimumOrder = { ae: 20, bh: 2, qa: 20, om: 2 };

/** Why the cart cannot be ordered as it is. */
export function obstacleOf({ country }: Cart, { subTotal, sellers }: Bill): Text | undefined {
  const minimum = minimumOrder[country];
  if (toAmount(subTotal, country) < minimum) {
    const amount = `${currencies[country]} ${minimum}`;
    return {
      en: `The minimum order value is ${amount}`,
      ar: `الحد الأدنى لقيمة الطلب هو ${amount}`,
    };
  }
  const far = sellers.find(({ deliversThere }) => !deliversThere);
  if (far) {
    return {
      en: `${far.seller.name} does not deliver to this address`,
      ar: `لا يوصل ${far.seller.name} إلى هذا العنوان`,
    };
  }
  return undefined;
}
