export const splash = {
  Common: {
    changeCountry: 'تغيير الدولة',
    warningChangeCountryUser: 'هل ترغب في المتابعة؟',
    warningChangeCountry: 'قد تفقد سلة التسوق الحالية! هل ترغب في المتابعة؟',
    cancel: 'إلغاء',
    areYouSure: 'هل أنت متأكد؟',
    logoutWarning: 'هل تريد تسجيل الخروج من هذه الجلسة؟',
    privacyAndSecurity: 'الخصوصية والأمان',
    deleteMyAccount: 'حذف حسابي',
    deleteAccountTitle: 'تنبيه: حذف الحساب نهائي',
    deleteAccountMessageNew: 'هل أنت متأكد من رغبتك في حذف حسابك؟',
    deleteSuccessMessage: 'تم حذف الحساب',
    requestCallbackHeading: 'اطلب معاودة الاتصال',
    name: 'الاسم',
    fieldRequired: 'هذا الحقل مطلوب!',
    mobileNumber: 'رقم الجوال',
    requestType: 'يرجى اختيار نوع الطلب',
    requestCallBackOptions: [
      'تقديم طلب جديد',
      'استفسارات التوصيل',
      'استفسارات عن المنتجات',
      'استرداد المبلغ / إشعار دائن',
      'إلغاء الطلب',
      'أخرى',
    ],
    submitLabel: 'إرسال',
    requestCallBackSuccessMessage: 'شكراً لتواصلك معنا. سنعاود الاتصال بك قريباً.',
  },
};

export const internetCheck = {
  INTERNET_CHECK_CONTENTS: {
    header: 'لا يوجد اتصال بالإنترنت',
    description: 'تحقق من اتصالك ثم حدّث الصفحة',
    buttonLabel: 'تحديث',
  },
};

export const emptyScreen = {
  'Page Data': {
    noOrderHistoryLabel: 'لا يوجد سجل طلبات',
    noHistoryOrders: 'لم تقم بأي طلبات في هذا البلد بعد. اختر بلداً آخر لعرض طلباتك هناك.',
  },
};
