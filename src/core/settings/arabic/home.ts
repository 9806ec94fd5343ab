export const homeScreen = {
  Page: {
    deliverTo: 'التوصيل إلى',
    selectLocation: 'اختر موقع التوصيل',
    mapconfirmlabel: 'تأكيد',
    addressUpdatedSuccessFully: 'تم تحديث العنوان بنجاح',
    label1: 'سجّل واحصل على خصم إضافي 10%',
    label2: 'على طلبك الأول',
    label3: 'قسيمة حصرية',
    label4: 'تتبّع طلباتك وأعد جدولتها وأدر المرتجعات بسهولة',
    label5: '*تطبق الشروط والأحكام',
  },
  'App Update Strip': {
    updateStripHeader: 'حان وقت التحديث!',
    updateStripDescription: 'حسّنّا السرعة والأداء',
    updateStripButton: 'حدّث التطبيق',
    buttonLabel: 'حدّث الآن',
    desc1: 'لا تفوّت الجديد',
    desc2: 'حان وقت تحديث تطبيقك!',
  },
  SIGN_IN_STRIP: {
    updateDesc: 'سجّل الدخول لترى عروضاً تناسبك.',
    signIn: 'تسجيل الدخول',
  },
  TIMER: {
    label: 'ينتهي العرض خلال',
  },
  UPDATE_MOBILE_NUMBER_COMPONENT: {
    title: 'لم تضف رقم جوالك بعد',
    subTitle: 'للاستفادة من المزايا التالية، يرجى التأكد من تحديث رقم جوالك!',
    features: [
      'تتبّع طلبات المتجر والطلبات الإلكترونية',
      'إعادة جدولة التوصيل بسهولة',
      'تنزيل الفواتير',
      'نقاط مكافآت توفرا',
    ],
    addMobileNumber: 'أضف رقم الجوال',
    enterYourOneTimeOTP: 'أدخل رمز التحقق',
    otpDescription: 'أرسلنا رمز التحقق إلى رقم جوالك وبريدك الإلكتروني المسجلين',
    verify: 'تحقق',
    skip: 'تخطي',
  },
  NETCORE_EMAIL_MOBILE_NUMBER_POPUP: {
    mobilePlaceholder: 'أدخل رقم جوالك هنا',
    emailPlaceholder: 'أدخل بريدك الإلكتروني هنا',
    submitBtnLabel: 'إرسال',
    successMsg: 'شكراً لمشاركة بياناتك',
    failureMsg: 'لم يتم الإرسال. يرجى المحاولة لاحقاً.',
  },
};

export const ideasScreen = {
  MAIN: {
    ideasLabel: 'أفكار',
  },
  REEL: {
    collectionsLabel: 'المجموعة',
    addAllToTheCartLabel: 'أضف الكل إلى السلة',
    successMessage: 'تمت إضافة المنتجات بنجاح',
    partialMessage: 'تمت إضافة {added} من أصل {total} من المنتجات',
    errorMessage: 'حدث خطأ ما',
  },
};

export const generalConfigs = {
  CART: {
    removeCartLabel: 'تمت إزالة المنتج من السلة',
  },
  CHOOSE_LOCATION_BOTTOM_STRIP: {
    addLocationLabel: 'أضف موقعك لمعرفة وقت التوصيل بدقة',
    selectAreaLabel: 'اختر منطقتك',
  },
  TRACK_ORDER: {
    labels: {
      order_created: {
        orderNo: 0,
        label: 'قيد المعالجة',
        label_en: 'قيد المعالجة',
        label_ar: 'قيد المعالجة',
      },
      confirmed: {
        orderNo: 1,
        label: 'تم تحديد الموعد',
        label_en: 'تم تحديد الموعد',
        label_ar: 'تم تحديد الموعد',
      },
      start_trip: {
        orderNo: 2,
        label: 'في الطريق إليك',
        label_en: 'في الطريق إليك',
        label_ar: 'في الطريق إليك',
      },
      delivered: {
        orderNo: 3,
        label: 'تم التوصيل',
        label_en: 'تم التوصيل',
        label_ar: 'تم التوصيل',
      },
    },
    cncLabels: {
      order_created: {
        orderNo: 0,
        label: 'قيد المعالجة',
        label_en: 'قيد المعالجة',
        label_ar: 'قيد المعالجة',
      },
      delivered: {
        orderNo: 1,
        label: 'تم التسليم',
        label_en: 'تم التسليم',
        label_ar: 'تم التسليم',
      },
    },
    headerLabel: 'شحنتك {shipmentSerialNo} من {totalShipments} رقم {orderNumber}: {currentStatus}',
    headerLabelWithoutShipmentNumber: 'شحنتك رقم {orderNumber}: {currentStatus} ',
    storeOrderHeader: 'شحنتك رقم {referenceNumber}: {currentStatus}',
    footerLabel: 'الوصول المتوقع {deliveryDate} - {deliveryTimeSlot}',
    clickHere: 'عرض التفاصيل',
    deliveryUpdateLabel:
      '<div style="font-size:12px;text-align:center">آخر تحديث: <span style="color:#50C0A8;font-weight:600">{currentStatus}</span> في {deliveryDate}<br/></div>',
    rescheduleLabel: 'إعادة الجدولة',
    liveTrackLabel: 'تتبّع مباشر',
  },
  ENQUIRY_FORM: {
    header: 'تحدث إلينا',
    subHeader: 'اترك بياناتك أدناه وسنعاود الاتصال بك فوراً',
    phFirstName: 'الاسم الأول',
    phLastName: 'اسم العائلة',
    phEmail: 'البريد الإلكتروني',
    phMobile: 'الجوال',
    phComments: 'ملاحظات',
    selectYourNearestStore: 'اختر أقرب متجر إليك',
    Submit: 'إرسال',
    writeYourCommentsHere: 'اكتب ملاحظاتك هنا',
    pleaseChooseAStore: 'يرجى اختيار متجر',
    submitSuccess: 'تم الإرسال بنجاح',
    submitError: 'حدث خطأ ما',
  },
};
