/*
 * Assembles the settings of the cart and of the gift card page when the module loads. The table of
 * related categories is first turned into tabs with readable titles, and the cart then hands that
 * one result to each country. Other country maps are derived from the keys of
 * enabledInAllCountries, whereas amounts that differ by country are written out and checked
 * against the Country type. Pay-later plans come from their own module and are inserted as they
 * are. Since these objects are shared by later requests, code that reads them must copy before
 * changing anything.
 */
import { categories } from '../categories';
import type { CategoryPath } from '../categories';
import type { Country } from '../../shop/types';
import { text } from '../text';
import { payLater } from './payLater';
import { enabledInAllCountries, webPageUrl } from './screen';
import type { Screen } from './screen';

/** Categories to recommend in the cart, by the category of its items. */
const crossSell: Partial<Record<CategoryPath, CategoryPath[]>> = {
  'furniture/living-room': ['decor/textiles/cushions', 'decor/lighting/floor-lamps'],
  'furniture/bedroom': ['mattresses/linen/sets', 'decor/lighting/table-lamps'],
  'furniture/dining': ['kitchen/tableware/dinner-sets', 'decor/lighting/pendants'],
  'furniture/office': ['decor/lighting/table-lamps', 'decor/accents/plants'],
  'mattresses/mattresses': ['mattresses/linen/pillows', 'mattresses/linen/sets'],
  'decor/textiles': ['decor/accents/vases', 'decor/accents/plants'],
};

/**
 * Turns the path table into a map keyed by the English name of the cart category. For
 * furniture/living-room the key is that category's en name, and its tabs are cushions and floor
 * lamps, each with its own en name as title and its path as plpCategoryId. Two categories with the
 * same English name would collapse into one entry, the later one winning, and renaming a category
 * changes its key here. The cast is needed because Object.entries widens keys to string. A path
 * absent from categories would throw while the module loads.
 */
const crossSellTabs = Object.fromEntries(
  Object.entries(crossSell).map(([cartCategory, crossSellCategories]) => [
    categories[cartCategory as CategoryPath].en,
    {
      tabs: crossSellCategories.map((category) => ({
        title: categories[category].en,
        plpCategoryId: category,
      })),
    },
  ]),
);

/**
 * The free shipping text uses ${amount} inside single quotes, so it stays literal; backticks would
 * make it an expression and break the module. In byCountry, satisfies makes the compiler reject a
 * missing country but does not check the shape of each value. The cash and payment charge rows
 * share the idV2 paymentMethod.charge, so only their id tells them apart, and just the second has
 * hideIfZeroAmount. Both delivery refusal keys carry the same sentence and need editing together.
 * crossSellTabs is one object referenced by each country, so changing it for one changes it for
 * the others.
 */
export const myCart: Screen = {
  MY_CART_HEADER: {},
  MY_CART_PRODUCT_CARD: {
    english: {
      deliveryNotAllowedLabel: 'Sorry, we don’t deliver this item to {address}',
      deliveryNotAllowed: 'Sorry, we don’t deliver this item to {address}',
    },
    texts: {
      AddedCartLabel: text('Added to your cart', 'أُضيف إلى سلتك'),
    },
    config: {
      enableInstallationFeature: true,
      showReturnMessage: true,
      showAddressWarning: true,
      cartItemNoOfLines: 2,
      ext: { 'cm-sqm': 'm²', 'm-sqm': 'm²' },
      unitToSqmConversionMattress: {
        unitCommonFactor: 100,
        current: 'cm-sqm',
        defaultWidth: '50',
        defaultLength: '50',
        currentCalculatorUnit: '{cm}',
        postLinkString: Object.fromEntries(
          Object.keys(enabledInAllCountries).map((country) => [country, 'how-to-measure']),
        ),
      },
    },
  },
  'Free Shipping Message Component': {
    texts: {
      description: text(
        'Spend ${amount} more for free shipping',
        'تسوّق بقيمة ${amount} إضافية لتحصل على شحن مجاني',
      ),
      successMessage: text('Your order ships free', 'شحن طلبك مجاني'),
    },
    config: {
      byCountry: {
        ae: { show: true, amt: 199 },
        bh: { show: true, amt: 20 },
        qa: { show: true, amt: 199 },
        om: { show: true, amt: 20 },
      } satisfies Record<Country, unknown>,
    },
  },
  FREE_GIFT: {
    english: {
      toGetTheEligibilityMessage: 'You’re {currency} {amount} away from a free gift',
      continueButton: 'Continue Shopping',
    },
    config: { enableFreebiee: true },
  },
  COUPON_CODE_BLOCK: {
    texts: {
      sections: [
        {
          label: text('Coupon code', 'رمز القسيمة'),
          placeholder: text('Enter your coupon code', 'أدخل رمز القسيمة'),
          button_label: text('APPLY', 'تطبيق'),
          placeHolderIcon: '{shop}/media/icons/coupon.svg',
          successPlaceHolderIcon: '{shop}/media/icons/tick.svg',
        },
      ],
    },
  },
  VIEW_OFFER: {
    // Bank offers aren’t available in all countries.
    english: { coupnAndBankLabel: 'Coupons & Offers' },
  },
  MY_CART_ORDER_SUMMARY: {
    english: {
      howShippingApplies: 'How shipping fees apply',
      howMuchAwayLabel: 'You are {currency} {howMuchAway} away from free shipping',
      congratsLabel: 'Congratulations! Items sold by Velmora Home ship free',
    },
    texts: {
      sections: [
        { id: 'shipping_amount', idV2: 'cartMeta.shipping', label: text('Shipping', 'الشحن') },
        {
          id: 'cod_charge',
          idV2: 'paymentMethod.charge',
          label: text('Cash on delivery charge', 'رسوم الدفع عند الاستلام'),
          hideInCartV2: true,
        },
        {
          id: 'payment_charges',
          idV2: 'paymentMethod.charge',
          label: text('Payment charge', 'رسوم الدفع'),
          conditions: { hideIfZeroAmount: true },
          hideInCartV2: true,
        },
        {
          id: 'promotions',
          idV2: 'discountApplied',
          label: text('Promotions', 'العروض الترويجية'),
          conditions: { hideIfZeroAmount: true },
        },
      ],
    },
    config: {
      shippingTandC: Object.fromEntries(
        Object.keys(enabledInAllCountries).map((country) => [country, webPageUrl('delivery')]),
      ),
    },
  },
  MY_CART_EMI_PLAN: {
    english: {
      firstDescriptionBelowThreshold:
        'Spend {currency} {addMore} more to pay in interest-free instalments',
    },
    config: {
      show: true,
      showInCheckout: true,
      installmentDetailsLinks: { ae: { link: webPageUrl('faq') } },
    },
  },
  BNPL_VERSION_2_1_1: {
    texts: {
      header: text('Buy now, pay later', 'اشترِ الآن وادفع لاحقاً'),
      subHeader: text('Split the cost into instalments', 'قسّم المبلغ على دفعات'),
      list: payLater,
    },
  },
  MY_CART_CROSS_SELL_WIDGET: {
    texts: { header: text('Goes well with your items', 'يناسب ما في سلتك') },
    config: {
      enableCrossel: true,
      countries: Object.fromEntries(
        Object.keys(enabledInAllCountries).map((country) => [country, crossSellTabs]),
      ),
    },
  },
  MY_CART_CHECKOUT: {
    english: {
      outOfStockMessage: 'Some items are out of stock. Please remove them from your cart.',
    },
  },
  MY_CART_EMPTY_SCREEN: {},
  DELIVERY_CONTAINER: {
    texts: {
      homeDelivaryIconPng: '{shop}/media/icons/delivery.svg',
      clickAndCollectIconPng: '{shop}/media/icons/store.svg',
    },
  },
  COMBO_SCREEN: {
    english: {
      added: 'Added to your cart',
      highDemand: 'Sorry, some items are out of stock due to high demand. Please try again later.',
      productAlreadyExist: 'These items are already in your cart',
    },
  },
  BOGO_SCREEN: {
    english: {
      inTheCart: '{qty} in your cart',
    },
  },
};

/**
 * Under texts, the labels sit side by side with keys named after countries, each holding its own
 * giftCards list. The country entries are spread last, so a label named like a country code would
 * be overwritten. The map callback builds a fresh list per country, unlike the shared cart tabs,
 * which leaves room to vary the designs by country. A new design needs a name in both languages, a
 * type and an image. Some english strings, such as 'See the' and 'gift card terms', are fragments
 * of a longer sentence, so reword them together.
 */
export const giftCard: Screen = {
  GIFT_CARD_PAGE_DATA: {
    english: {
      gitVoucherLabel: 'Redeem a gift card',
      enterYourVoucher: 'Gift card number',
      noBalanceRedeemLabel: 'We couldn’t find a balance for this number. Please check it.',
      invalidGiftVoucher: 'Incorrect gift card PIN',
      cardRedeemed: 'redeemed successfully',
      howYouWantToSendTheGiftCard: 'How do you want to send the gift card?',
      doYouAlsoWantToSendGiftCardThroughSMS: 'Do you also want to send it by SMS?',
      PleaseClickHereToViewGiftCard: 'See the',
      termsAndConditions: 'gift card terms',
    },
    texts: {
      giftAFriend: text('Gift a friend', 'أهدِ صديقاً'),
      buyForYourself: text('Buy for yourself', 'اشترها لنفسك'),
      chooseAnAmount: text('Choose an amount', 'اختر المبلغ'),
      recipientDetails: text('Recipient', 'بيانات المستلم'),
      addTheRecipientDetails: text('Who is it for?', 'لمن هذه الهدية؟'),
      nameLabel: text('Name', 'الاسم'),
      email: text('Email', 'البريد الإلكتروني'),
      mobile: text('Mobile number', 'رقم الجوال'),
      writeNote: text('Add a message', 'اكتب رسالة'),
      whenYouWantToDeliver: text('When should it arrive?', 'متى تريد أن تصل؟'),
      immediately: text('Now', 'الآن'),
      schedule: text('Later', 'لاحقاً'),
      chooseADateAndTime: text('Choose a date and time', 'اختر التاريخ والوقت'),
      continueLabel: text('CONTINUE', 'متابعة'),
      amount: text('Amount', 'المبلغ'),
      cardType: text('Card', 'البطاقة'),
      to: text('To', 'إلى'),
      scheduleOn: text('Arrives on', 'تصل في'),
      edit: text('Edit', 'تعديل'),
      yourContactDetails: text('Your contact details', 'بيانات التواصل الخاصة بك'),
      firstName: text('First name', 'الاسم الأول'),
      lastName: text('Last name', 'اسم العائلة'),
      payByCreditDebitCard: text('Pay by card', 'ادفع بالبطاقة'),
      proceedToPayment: text('PROCEED TO PAYMENT', 'المتابعة إلى الدفع'),
      tcLink: webPageUrl('terms-and-conditions'),
      ...Object.fromEntries(
        Object.keys(enabledInAllCountries).map((country) => [
          country,
          {
            giftCards: [
              {
                name: text('Gold', 'الذهبية'),
                type: 'gold',
                thumbImage: '{shop}/media/products/gift-card-gold-front.webp',
              },
              {
                name: text('Teal', 'الفيروزية'),
                type: 'teal',
                thumbImage: '{shop}/media/products/gift-card-teal-front.webp',
              },
            ],
          },
        ]),
      ),
    },
    config: { enableGiftCard: true, pinCount: 4 },
  },
};
