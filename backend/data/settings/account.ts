import { text } from '../text';
import { itemCancellation, myOrders, returns } from './orders';
import { bannerAddress, everywhere, sitePage } from './screen';
import type { Screen } from './screen';

const tile = (id: string, en: string, ar: string, more: object = {}) => ({
  id,
  title: text(en, ar),
  showIconStatic: true,
  ...more,
});

export const myAccount: Screen = {
  APP_BANNER: {
    texts: {
      urls: Object.fromEntries(
        Object.keys(everywhere).map((country) => [
          country,
          {
            url: bannerAddress('coupon-welcome', 'wide'),
          },
        ]),
      ),
    },
  },
  NOTIFICATION_SETTINGS_STRIP: {
    english: {
      title: 'Would you like notifications?',
      btnLabel: 'Turn on notifications',
    },
    arabic: {
      title: 'هل تريد تلقي الإشعارات؟',
      description: 'قد تشمل الإشعارات العروض والمنتجات الجديدة وغيرها، ويمكن إيقافها في أي وقت.',
      btnLabel: 'تفعيل الإشعارات',
    },
  },
  MY_ORDERS_SECTION: {
    texts: {
      reachToUsTitleV2: text('MY ORDERS', 'طلباتي'),
      sectionsV2: [
        tile('orders', 'Orders', 'الطلبات'),
        tile('returns', 'Returns', 'المرتجعات'),
        tile('track-order', 'Track order', 'تتبّع الطلب'),
      ],
    },
  },
  MY_LINKS: {
    english: { cardDeleted: 'Card deleted' },
    arabic: {
      headerLabel: 'بيانات البطاقات',
      subHeaderLabel: 'بطاقات الائتمان والخصم',
      cardEndingInLabel: 'بطاقة تنتهي بـ {lastFour}',
      installmentPalnsAvialable: 'خطط تقسيط متاحة',
      expiredLabel: 'منتهية',
      noSavedCards: 'لا توجد بطاقات محفوظة',
      youDontHaveLabel: 'ليست لديك أي وسائل دفع محفوظة.',
      removeCardLabel: 'إزالة البطاقة؟',
      deleteDescription:
        'هل أنت متأكد من حذف البطاقة المنتهية بـ {lastFour}؟ حفظ بطاقتك يجعل الدفع أسرع وأسهل.',
      deleteYourCardLabel: 'احذف البطاقة',
      cancelLabel: 'إلغاء',
      cardDeleted: 'حُذفت البطاقة بنجاح',
      cardDeletionFailed: 'تعذر حذف البطاقة',
    },
    texts: {
      myLinksTitle: text('MY ACCOUNT', 'حسابي'),
      myLinksSeperator: true,
      sections: [
        tile('dashboard', 'Profile', 'الملف الشخصي', { customized: true }),
        tile('address-book', 'Addresses', 'العناوين', { customized: true }),
        tile('wishlist', 'Wishlist', 'المفضلة'),
        tile('wallet', 'Wallet', 'المحفظة'),
        tile('tovra', 'Tovra points', 'نقاط توفرا'),
        tile('vouchers', 'Coupons', 'القسائم'),
        tile('card_details', 'Saved cards', 'بطاقاتي'),
        tile('security_privacy', 'Privacy', 'الخصوصية'),
        tile('giftcard', 'Gift cards', 'بطاقات الهدايا', { plpKey: 'gift-cards' }),
      ],
    },
  },
  REACH_TO_US: {
    texts: {
      reachToUsTitleV2: text('MORE SERVICES', 'خدمات أخرى'),
      sections: [
        tile('ideas', 'Ideas', 'أفكار'),
        tile('contact-us', 'Contact us', 'اتصل بنا'),
        tile('store-locator', 'Our stores', 'متاجرنا', {
          externalLink: sitePage('stores'),
        }),
        tile('help', 'Help', 'المساعدة'),
        tile('review', 'Rate the app', 'قيّم التطبيق'),
        tile('track-order', 'Track order', 'تتبّع الطلب', { hideIfAuthTokenExist: true }),
        tile('bulk-order', 'Bulk orders', 'طلبات الجملة', {
          externalLink: sitePage('contact-us'),
        }),
      ],
    },
    config: {
      enableNewLinks: true,
      iOSStoreLink: sitePage('about-us'),
      androidStoreLink: sitePage('about-us'),
      reachToUsLink: '{shop}/web/help/',
      contactInfoLink: {
        countries: Object.fromEntries(
          Object.keys(everywhere).map((country) => [country, { linkEnd: 'contact-us' }]),
        ),
      },
    },
  },
  SETTINGS: {
    texts: {
      settingsTitle: text('SETTINGS', 'الإعدادات'),
      sections: [
        { type: 'language', id: 'language', title: text('Language', 'اللغة') },
        { type: 'country', id: 'country', title: text('Country', 'الدولة') },
        {
          type: 'page',
          id: 'terms-and-conditions',
          title: text('Terms and conditions', 'الشروط والأحكام'),
          icon: '{shop}/media/icons/document.svg',
        },
        {
          type: 'page',
          id: 'privacy-policy',
          title: text('Privacy policy', 'سياسة الخصوصية'),
          icon: '{shop}/media/icons/document.svg',
        },
      ],
    },
  },
  SIGN_OUT: { texts: { sections: [{ title: text('Sign out', 'تسجيل الخروج') }] } },
  VERSION: { texts: { label: text('Version ', 'الإصدار ') } },

  HEADER: { texts: { label: text('My Account', 'حسابي') } },
  AUTH_BUTTON: { texts: { label: text('SIGN IN OR SIGN UP', 'سجّل الدخول أو أنشئ حساباً') } },
  CUSTOMER_INFO: {
    arabic: {
      returnHeader: 'مرتجعاتي',
      viewDesc: 'عرض قائمة مرتجعاتك',
      noReturn: 'لا توجد مرتجعات',
    },
    texts: {
      addressingCustomer: text('Hello {customerName}!', 'مرحباً {customerName}!'),
      noReturnDesc: text(
        'You have not returned anything in this country yet',
        'لم تُرجع أي شيء في هذا البلد بعد',
      ),
    },
  },
  PROFILE_SCREEN_COMPONENT: {
    english: { successToastLabelPasswordReset: 'Password changed' },
    arabic: {
      header: 'الملف الشخصي',
      welcome: 'مرحباً {customerName}!',
      personalInfo: 'البيانات الشخصية',
      edit: 'تعديل',
      firstName: 'الاسم الأول',
      lastName: 'اسم العائلة',
      mobileNo: 'رقم الجوال',
      securityInfo: 'بيانات الأمان',
      changePassword: 'تغيير كلمة المرور',
      accountDeletion: 'حذف الحساب',
      deleteAccount: 'احذف حسابك',
      editHeader: 'تعديل الملف الشخصي',
      manageProfile: 'أدر ملفك الشخصي',
      editProfilePersonalInfo: 'البيانات الشخصية',
      mobilePlaceHolder: 'الجوال',
      updateButtonLabel: 'تحديث الملف الشخصي',
      successToastLabel: 'تم تحديث الملف الشخصي بنجاح',
      editPassword: 'تعديل كلمة المرور',
      passwordHeader: 'أدر كلمة المرور',
      change_password: 'تغيير كلمة المرور',
      cancel: 'إلغاء',
      current_password: 'كلمة المرور الحالية',
      new_password: 'كلمة المرور الجديدة',
      confirm_password: 'تأكيد كلمة المرور',
      update_password: 'تحديث كلمة المرور',
      cannotBeEmpty: 'لا يمكن ترك هذا الحقل فارغاً',
      notMatching: 'كلمتا المرور غير متطابقتين',
      successToastLabelPasswordReset: 'تم تحديث كلمة المرور بنجاح',
    },
    config: { showDeleteSection: true },
  },
  MY_TOVRA: {
    english: {
      noTransactionMsg: 'No transactions at Velmora Home yet',
      saleReturnLabel: 'Return,',
      linkingScreenTitle: 'You have not linked a Tovra account yet',
      linkingScreenDesc: 'Do you have one?',
      registerTitle: 'You have no Tovra account yet',
      registerDesc:
        'If you don’t have a Tovra account yet, it’s simple: connect your shopping account, and we’ll help you create one right away.',
      createBtnLabel: 'CREATE A TOVRA ACCOUNT',
      otpScreenDesc: 'We have sent a code to your mobile number',
      otpVerificationSuccessMsg: 'Your Tovra account is linked',
      nosLabel: 'points',
      minValueLabel: 'You can redeem {minPointsRequired} points or more',
    },
    arabic: {
      myTovra: 'توفرا',
      linkingScreenTitle: 'لم تربط حساب توفرا بعد',
      linkingScreenDesc: 'هل لديك حساب توفرا؟',
      linkHere: 'اربط الحساب',
      registerTitle: 'لم تسجّل في توفرا بعد',
      registerDesc:
        'إن لم يكن لديك حساب توفرا فالأمر بسيط: اربط حساب التسوق الخاص بك وسننشئ لك حساباً فوراً.',
      notNow: 'ليس الآن',
      createBtnLabel: 'أنشئ حساب توفرا',
      otpScreenTitle: 'رمز التحقق',
      otpScreenDesc: 'أرسلنا رمز التحقق إلى رقم جوالك المسجل',
      verifyLabel: 'تحقق',
      invalidOTP: 'رمز غير صحيح',
      otpVerificationSuccessMsg: 'رُبط حساب توفرا بحسابك',
      availablePoints: 'النقاط المتاحة',
      pendingPoints: 'النقاط المعلقة',
      nosLabel: 'نقطة',
      minValueLabel: 'الحد الأدنى للاستبدال {minPointsRequired} نقطة',
      platinumMember: 'عضو بلاتيني',
      goldMember: 'عضو ذهبي',
      silverMember: 'عضو فضي',
      tabs: [
        { id: 'reward', label: 'المكتسبة' },
        { id: 'redeem', label: 'المستبدلة' },
        { id: 'return', label: 'المرتجعة' },
      ],
      orderPlacedLabel: 'طلب شراء،',
      redeemedLabel: 'استبدال،',
      saleReturnLabel: 'مرتجع،',
      noTransactionMsg: 'لا توجد معاملات في فيلمورا هوم',
    },
    config: {
      otpCount: 5,
      ae: { minValue: 100 },
      bh: { minValue: 100 },
      qa: { minValue: 100 },
      om: { minValue: 100 },
    },
  },
  SCREEN_NAME_COUPON_AND_VOUCHERS_MOBILE_APP: {
    arabic: {
      header: 'القسائم',
      howToUseLabel: 'طريقة الاستخدام',
      termsAndConditionsLabel: 'الشروط والأحكام',
      emptyLabelHeader: 'لا توجد قسائم متاحة',
      emptyDEscription: 'لا توجد لدينا قسائم حالياً. يرجى العودة لاحقاً.',
      expiryLabel: 'تنتهي في',
      seeMore: 'المزيد',
      validTill: 'صالحة حتى',
      copyLabel: 'نسخ',
      copiedLabel: 'تم النسخ!',
    },
  },
  MY_ORDERS: myOrders,
  'ITEM CANCELLATION': itemCancellation,
  RETURN_LIST_COMPONENT: returns,
};
