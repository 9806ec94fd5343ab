import { findMethod, hasBankOffers } from '../../shop/cart/paymentMethods';
import type { Country } from '../../shop/types';
import { inEachCountry } from '../prices';
import { text } from '../text';
import { everywhere, perCountry } from './screen';
import type { Screen } from './screen';

const gateway = '{shop}/payments';

/** Where each country's payments go. */
export const payments = {
  payfortTokenizationUrl: `${gateway}/tokenization`,
  payfortTokenizationReturnUrl: `${gateway}/payfort/payment/tokenization/success`,
  payfortPurchaseUrlV2: `${gateway}/gateway/v2/payfort/purchase`,
  payfortSignatureEndpoint: `${gateway}/gateway/payfortsignature`,
  payfortGetInstallmentsApi: `${gateway}/gateway/installments/list`,
  orderLogsApiEndpoint: `${gateway}/gateway/logs/push`,
  payfortAccessCode: 'local-access-code',
  payfortMerchantIdentifier: 'local-merchant',

  payfortApplePayPurchaseUrl: `${gateway}/payfort/purchase`,
  payfortApplePayMerchantIdentifier: 'local-merchant',
  applePayMerchantIdentifier: 'merchant.com.velmorahome.shop',
  payfortApplePayAccessCode: 'local-wallet-code',
  payfortApplePayRequestPhrase: 'local-request-phrase',
  payfortApplePayResponsePhrase: 'local-response-phrase',
};

const cashCharge = (country: Country) => ({
  value: findMethod('cashondelivery')?.charge?.[country] ?? 0,
});

const cardLabels = {
  CardNumber: text('Card number', 'رقم البطاقة'),
  ExpiryDate: text('MM/YY', 'شهر/سنة'),
  CVV: text('CVV', 'رمز الأمان'),
  info: text('Card ending in {lastfour}', 'بطاقة تنتهي بـ {lastfour}'),
  installmentSubTitle: text('Instalment plans available', 'تتوفر خطط تقسيط'),
  rememberCardHeader: text('Remember this card', 'تذكّر هذه البطاقة'),
  installmentRateHeader: text(
    'Pay month by month, from {interestRate}% interest',
    'ادفع شهرياً بفائدة تبدأ من {interestRate}%',
  ),
  installmentTitle: text('{numberOfInstallment} months', 'عدد الأشهر: {numberOfInstallment}'),
  perMonth: text('/month', ' شهرياً'),
  interest: text('{interestFee}% interest', 'فائدة {interestFee}%'),
  fixed: text('{currency} {interestFee} once', '{currency} {interestFee} مبلغ ثابت'),
  plusProcessingFee: text(
    '+ {currency} {feeAmount} processing fee',
    '+ رسوم معالجة {currency} {feeAmount}',
  ),
  plusProcessingFeeInPercentage: text(
    '+ {feeAmount}% processing fee',
    '+ رسوم معالجة {feeAmount}%',
  ),
  planDescription: text(
    'By placing the order I agree to pay {currencyCode} {amountPerMonth} a month for {noOfInstallments} months, and a fee of {currencyCode}{processingFeeAmount} once.',
    'بتأكيد الطلب أوافق على دفع {currencyCode} {amountPerMonth} شهرياً (عدد الأشهر: {noOfInstallments})، ورسوم لمرة واحدة {currencyCode}{processingFeeAmount}.',
  ),
  pre_TermsAndConditions: text('These instalments are subject to the', 'تنطبق على خطة التقسيط هذه'),
  postTermsAndConditions: text("bank's terms", 'شروط البنك وأحكامه'),
};

const drawing = (name: string) => `{shop}/media/icons/${name}.svg`;
const brand = (name: string) => `${gateway}/brands/${name}.svg`;

/** What stands before a way to pay, and the mark of its provider after it. */
const paymentIcons = {
  tap: drawing('card'),
  checkout: drawing('card'),
  oman_net: drawing('card'),
  benefit: drawing('card'),
  cashOnDelivary: drawing('cash'),
  tabby: drawing('pay-later'),
  tamaraLeft: drawing('pay-later'),
  cashew: drawing('pay-later'),
  right: { tabby: brand('tabby'), tamara: brand('tamara'), cashew: brand('cashew') },
};

export const checkout: Screen = {
  'Checkout Delivery': {
    english: {
      scheduledBetween: ' Scheduled for {date}, {time}',
      pickADeliveryTime: 'Please select a convenient delivery time',
      yourOrderContains:
        'Your order contains items from several places. Don’t worry: everything will reach you, and you can track it in My Account.',
      progressingLabel: '{current} of {total} times chosen',
      whyWouldIReceive: 'Why does my order come in several deliveries?',
    },
    arabic: {
      chooseDeliveryDateAndTime: 'اختر تاريخ التوصيل ووقته',
      weAreChecking: 'نتحقق من أقرب موعد للشحن. قد يستغرق ذلك بضع ثوانٍ.',
      multipleDeliveries: 'سنشحن طلبك على عدة دفعات.',
      singleDeliveries: 'سنرسل طلبك في شحنة واحدة.',
      doYouWantReschedule: 'هل تريد إعادة الجدولة؟',
      chooseDeliveryDate: 'اختر تاريخ التوصيل',
      plzSelectADay: 'يرجى اختيار يوم مناسب للتوصيل',
      shipmentOf: 'الشحنة {number} من {total}',
      pickATime: 'اختر وقتاً مناسباً',
      pickADeliveryTime: 'يرجى اختيار وقت مناسب للتوصيل',
      expectedDeliveryAt: 'التوصيل المتوقع',
      scheduledBetween: ' موعد التوصيل {date}، الساعة {time}',
      expressDeliveryTitle: 'توصيل سريع',
      expressDeliveryExtraTitle: 'إضافية',
      weWillSelectYou: 'سنختار لك أنسب موعد',
      letUsKnowWhenWeCan: 'أخبرنا متى يمكننا توصيل ما يلي',
      deliveredByTitle: 'يوصّلها',
      viewDeliveryDate: 'عرض موعد التوصيل',
      changeDeliveryDate: 'تغيير موعد التوصيل',
      furnitureAndLargeItem: 'توصيل الأثاث والقطع الكبيرة',
      sanitaryAndSmallItems: 'توصيل الأدوات الصحية والقطع الصغيرة',
      smallItems: 'توصيل القطع الصغيرة',
      viewYourShipments: 'عرض شحناتك',
      orderDeliveries: 'شحنات الطلب',
      whyWouldIReceive: 'لماذا يصلني طلبي على عدة دفعات؟',
      yourOrderContains: 'يحتوي طلبك على منتجات من عدة مواقع. لا تقلق، سيصلك كل شيء.',
      skipLabel: 'تخطي',
      continueLabel: 'متابعة',
      progressingLabel: 'المواعيد المختارة: {current} من {total}',
      moreDatesLabel: 'مواعيد أخرى',
    },
    config: { isMobileEnabled: true, enabledCountriesV2: ['ae', 'bh', 'qa', 'om'] },
  },
  'Assembly charges': {
    english: {
      howApplies: 'How assembly charges apply',
      freeAssemblyAvailable: 'Free assembly and installation',
      freeAssemblyDescription: 'Your order is assembled and installed at no cost',
      footNote: 'Installation or assembly is done within 48 hours of delivery',
    },
    arabic: {
      assemblySubLabel: 'التفاصيل',
      howApplies: 'كيف تُحتسب رسوم التركيب',
      description1:
        'قد تنطبق رسوم التركيب على المنتجات التي تحتاج إليه. يقدم بعض البائعين التركيب مجاناً ضمن خدماتهم، ويتقاضى غيرهم رسوماً عليه.',
      description2: 'تختلف رسوم التركيب بحسب حجم المنتج وتعقيده.',
      assemblyChargesVary: 'قد تختلف رسوم التركيب باختلاف البائع والمنتج',
      shippedAndDelivered: 'يشحنها ويوصّلها {name}',
      total: 'الإجمالي',
      submitButton: 'تحديث رسوم التركيب',
      freeAssemblyAvailable: 'التركيب مجاني',
      freeAssemblyDescription: 'التركيب مجاني لهذا الطلب',
      nothingSelectedDescription: 'التركيب متاح مقابل {currency} {totalAssemblyCharge}',
      fullAdded: 'أُضيفت رسوم التركيب {currency} {totalAssemblyApplied} إلى سلتك',
      assemblyChargeAdded:
        'أُضيفت رسوم التركيب (عدد المنتجات: {noOfProductsSelected}) بقيمة {currency} {toalAssemblyApplied} إلى سلتك',
      wouldYouLike: 'هل تريد',
      addAssemblyCharge: 'إضافة رسوم التركيب؟',
      change: 'تغيير رسوم التركيب؟',
      footNote: 'يتم التركيب خلال 48 ساعة من التوصيل',
    },
    texts: { free: text('Free', 'مجاناً') },
    config: {
      assemblyChargesEnabledV3: true,
      showAssemblyChargeInOrderSummaryV3: true,
      enableFootNote: true,
    },
  },
  'Payment Method Component': {
    english: {
      clickAndCollectDays: 'Ready in 1 to 2 days ',
      checkoutPaymentInvalidCvv: 'Invalid CVV',
    },
    arabic: {
      shippingChargeswarningMessage: 'قد تنطبق رسوم شحن بحسب طريقة الدفع التي تختارها',
      change: 'تغيير',
      collectionStore: 'متجر الاستلام',
      clickAndCollectDays: 'جاهز خلال يوم إلى يومين ',
      receiverInfo: 'بيانات المستلم',
      editLabel: 'تعديل',
      shipTo: 'التوصيل إلى',
      noPaymentMethodSelect: 'اختر طريقة الدفع',
      weAccept: 'نقبل',
      youOrderSummary: 'المنتجات في طلبك',
      cancel: 'إلغاء',
      OK: 'موافق',
      checkoutPaymentPlaceOrder: 'تأكيد الطلب',
      checkoutPaymentInvalidCard: 'رقم البطاقة غير صحيح',
      checkoutPaymentInvalidExpirydate: 'تاريخ الانتهاء غير صحيح',
      checkoutPaymentInvalidCvv: 'رمز الأمان غير صحيح',
      expiredLabel: 'منتهية',
      addNewCardLabel: '+ إضافة بطاقة جديدة',
      saveCardLabel:
        'تحفظ فيلمورا هذه البطاقة بأمان لدفع أسرع في المرة القادمة. لن يُحفظ رمز الأمان.',
    },
    texts: {
      codMessage: text(
        'Paying in cash costs {currency} {amount}',
        'الدفع نقداً يكلف {amount} {currency}',
      ),
      payfortLabels: cardLabels,
      errors: {
        cardError: text('Please check the card number', 'يرجى التحقق من رقم البطاقة'),
        expiryError: text('Please check the expiry date', 'يرجى التحقق من تاريخ الانتهاء'),
        cvvError: text('Please check the security code', 'يرجى التحقق من رمز الأمان'),
      },
      acceptedCardIcons: ['Visa', 'Mastercard', 'American Express'].map((id) => ({
        id,
        icon: brand(id.replace(' ', '').toLowerCase()),
      })),
      icons: paymentIcons,
    },
    config: {
      codCharge: perCountry({}, inEachCountry(cashCharge)),
      ipCheckUrl: `${gateway}/ip`,
      saveCardMobileAppV2: everywhere,
      cardPromotionConfigApp: inEachCountry(hasBankOffers),
      validateCreditCard: true,
      vlPaymentBaseUrl: `${gateway}/gateway`,
      orderLogsApiEndpoint: payments.orderLogsApiEndpoint,
      omanNetV2PurcahseUrl: `${gateway}/omannetV2/index.html`,
      benefitPurcahseUrl: `${gateway}/benefit/index.html`,
      ae: { ...payments, installmentsAvailable: true, installmentMinAmount: 500 },
      bh: payments,
      qa: payments,
      om: payments,
    },
  },
  'Checkout Place Order Component': {
    english: {
      walletBalanceDesc: 'All that you can spend',
      expireOn: 'Expires on',
      emptyDesc: 'Start using your wallet, and all its transactions show here.',
    },
    arabic: {
      onlineWalletBalance: 'رصيد المحفظة',
      insufficientBalnceNote:
        'رصيد محفظتك لا يكفي لهذا الطلب. يرجى اختيار طريقة دفع إضافية للمبلغ المتبقي {currency} {amount}.',
      noAdditionalPaymentRequired: 'لا حاجة إلى دفعة إضافية، فرصيد محفظتك يغطي كامل المبلغ.',
      mainTitle: 'المحفظة',
      walletBalanceLabel: 'رصيد المحفظة',
      walletBalanceDesc: 'يشمل كل الرصيد المتاح للاستخدام',
      lifetimeCreditedlabel: 'إجمالي المُضاف',
      pendingCreditLabel: 'رصيد معلق',
      lifetimeDebitedLabel: 'إجمالي المخصوم',
      debitHoldheader: 'خصم معلق',
      historyLabel: 'السجل',
      pendingLabel: 'قيد الانتظار',
      noTransactionYet: 'لا توجد معاملات بعد',
      emptyDesc: 'ابدأ باستخدام محفظتك، وستظهر كل معاملاتك هنا.',
      expireOn: 'تنتهي في',
      availableBalance: 'الرصيد المتاح',
      t_pending: 'قيد الانتظار',
      t_hold: 'معلق',
      t_ref: 'المرجع',
    },
    texts: {
      header: text('Total', 'الإجمالي'),
      subLabel: text('You saved', 'وفّرت'),
      buttonLabel: text('PLACE ORDER', 'تأكيد الطلب'),
      descriptionHeader: text('Your balance and what became of it', 'رصيدك وحركاته'),
    },
  },
  'Bank Promotion Component': {
    arabic: { validationError: 'رقم البطاقة غير صالح. يرجى استخدام بطاقة ائتمان.' },
  },
  'Payment Declined Toast': {
    english: {
      confirmPaymentDescription: 'Do you want to cancel the payment?',
    },
    arabic: {
      paymentHeaderTitle: 'الدفع',
      confirmPaymentCancelTitle: 'هل أنت متأكد؟',
      confirmPaymentDescription: 'هل تريد إلغاء الدفع؟',
    },
    texts: {
      header: text('Payment not completed', 'لم يكتمل الدفع'),
      description: text(
        'Nothing was charged. Your cart is as you left it.',
        'لم يُخصم أي مبلغ. سلتك كما تركتها.',
      ),
    },
  },
  'Payment Processing Modal': {
    texts: {
      header: text('Processing your payment', 'جارٍ معالجة الدفع'),
      description: text('Please do not close the app', 'يرجى عدم إغلاق التطبيق'),
    },
  },
  'Google Map Component': {
    arabic: {
      adddNew: 'أضف عنوان توصيل',
      outsideServiceErrorTitle: 'تنبيه',
      outsideServiceError: 'هذا الموقع خارج منطقة خدمتنا',
      somethingWrong: 'حدث خطأ ما، لم يتم تحديد الموقع',
      cancel: 'إلغاء',
      OK: 'موافق',
      searchPlaceholder: 'ابحث',
      locateme: 'حدد موقعي',
      enableLocation: 'فعّل خدمات الموقع لنعرف موقعك الحالي',
      openSettings: 'افتح الإعدادات',
      mapOpenSettingsError: 'تعذر فتح الإعدادات',
    },
    config: {
      defaultLocations: {
        ae: { latitude: 25.2048, longitude: 55.2708 },
        bh: { latitude: 26.2235, longitude: 50.5876 },
        qa: { latitude: 25.2854, longitude: 51.531 },
        om: { latitude: 23.588, longitude: 58.3829 },
      },
    },
  },
};

export const clickAndCollect: Screen = {
  'Click And Collect Data': {
    texts: {
      pageTitle: text('Click & Collect', 'اطلب واستلم'),
      selectStoreLabel: text('SELECT STORE', 'اختر المتجر'),
      continueBtnLabel: text('CONTINUE', 'متابعة'),
      collectMsg: text('Ready in 1 to 2 days', 'جاهز خلال يوم إلى يومين'),
      changeBtnLabel: text('Change', 'تغيير'),
      contactInformation: text('Who will collect it?', 'من سيستلم الطلب؟'),
      contactInfoInstruction: text(
        'Please bring an identity card to the store.',
        'يرجى إحضار بطاقة هوية إلى المتجر.',
      ),
      firstNamePlaceholderTitle: text('First name', 'الاسم الأول'),
      lastNamePlaceholderTitle: text('Last name', 'اسم العائلة'),
      emailPlaceholderTitle: text('E-mail', 'البريد الإلكتروني'),
      mobilePlaceholderTitle: text('Mobile number', 'رقم الجوال'),
    },
  },
};

export const orderConfirmation: Screen = {
  'Order Confirmation Data': {
    english: {
      arrivedBy: 'Arrives on',
      shipOrderSoon: 'We will ship your order in multiple deliveries',
      companyInfoMobile: 'Company Info',
      companyName: 'Company Name',
      setInstallmentLabel: 'Set installation date',
    },
    config: { enableInstallationButton: true },
    arabic: {
      addressMobile: 'العنوان',
      telephoneMobile: 'الهاتف',
      telephoneLabel: 'الهاتف',
      alternateTelephoneMobile: 'هاتف بديل',
      alternatetelephoneMobile: 'هاتف بديل',
      contactDetails: 'بيانات التواصل',
      walletLabel: 'المدفوع من المحفظة',
      walletlabel: 'المدفوع من المحفظة',
      companyInfo: 'بيانات الشركة',
      companyInfoMobile: 'بيانات الشركة',
      companyName: 'الاسم',
      trnNo: 'الرقم الضريبي',
      trnNoLabel: 'الرقم الضريبي',
      nameLabel: 'الاسم',
      yourContact: 'بيانات التواصل الخاصة بك',
      giftCardLabelName: 'الاسم',
      giftCardLabelEmail: 'البريد الإلكتروني',
      giftCardLabelMobile: 'الجوال',
      shipOrderSoon: 'سنشحن طلبك على عدة دفعات',
      shipmentNumberlabel: 'الشحنة {current} من {total}',
      furnitureAndlargeItemDelivery: 'الأثاث والقطع الكبيرة',
      sanitaryAndLargeItemsDelivery: 'الأدوات الصحية والقطع الكبيرة',
      deliveredBy: 'يوصّلها',
      smallItemDelivery: 'توصيل القطع الصغيرة',
      arrivedBy: 'تصل في',
      sku: 'رمز المنتج',
      to: 'إلى',
      email: 'البريد الإلكتروني',
      setInstallmentLabel: 'حدد موعد التركيب',
      orderSummaryItems: [
        { id: 'codCharges', label: 'رسوم الدفع عند الاستلام' },
        { id: 'shippingCharge', label: 'الشحن', showEvenZero: 'مجاناً' },
        { id: 'expressShippingCharge', label: 'التوصيل السريع' },
        { id: 'discountTotal', label: 'الخصم', type: 'redeem' },
        { id: 'assemblyCharge', label: 'التركيب' },
        { id: 'giftCardInfo.redeemInfo.redeemedAmount', label: 'بطاقة الهدايا', type: 'redeem' },
        { id: 'tovraRedeemInfo.redeemedAmount', label: 'مكافآت توفرا', type: 'redeem' },
        { id: 'walletRedeemInfo.redeemedAmount', label: 'محفظة فيلمورا', type: 'redeem' },
      ],
      orderFailedMessage: 'طلبك قيد الانتظار. ستصلك رسالة بالبريد ورسالة نصية بعد معالجته',
    },
    texts: {
      yourOrderHasBeenPlace: text('Your order is placed', 'تم استلام طلبك'),
      youWillReceiveAnEmailAt: text('We write to', 'سنراسلك على'),
      onceYourOrderIsConfirmed: text('as soon as it is confirmed.', 'فور تأكيد الطلب.'),
      pickupAddress: text('Pickup address', 'عنوان الاستلام'),
      locationMap: text('Show on the map', 'عرض على الخريطة'),
      receiverInformation: text('Who collects it', 'بيانات المستلم'),
      name: text('Name', 'الاسم'),
      mobile: text('Mobile', 'الجوال'),
      shippingAddress: text('Delivery address', 'عنوان التوصيل'),
      paymentMethod: text('Payment', 'طريقة الدفع'),
      orderno: text('Order number', 'رقم الطلب'),
      qty: text('Qty', 'الكمية'),
      orderSummery: text('Order summary', 'ملخص الطلب'),
      subtotal: text('Subtotal', 'المجموع الفرعي'),
      youPayed: text('Total', 'الإجمالي'),
      inclusiveOfAllTaxes: text('Including VAT', 'شامل ضريبة القيمة المضافة'),
      continueShopping: text('CONTINUE SHOPPING', 'متابعة التسوق'),
    },
  },
};
