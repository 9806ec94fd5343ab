import { text } from '../text';
import type { Screen } from './screen';

export const addressInput: Screen = {
  ADDRESS_INPUT: {
    english: {
      alternatePhoneNumber: 'Alternate phone number (optional)',
      deliveryErrorMesssage: 'Sorry! We do not deliver to {address}',
      useComapnyInfoDesc: 'Use the company info as billing address',
    },
    arabic: {
      name: 'الاسم',
      address: 'العنوان',
      deliveryErrorMesssage: 'عذراً! لا نوصّل إلى {address}',
      defaultLabel: 'الافتراضي',
      edit: 'تعديل',
      verifiedLabel: 'موثّق',
      alternatePhoneNumber: 'رقم هاتف بديل (اختياري)',
      companyInfo: 'بيانات الشركة',
      companyName: 'اسم الشركة',
      trnNo: 'الرقم الضريبي',
      useComapnyInfoDesc: 'استخدم بيانات الشركة عنواناً للفاتورة',
      headerMobile: 'عناوين التوصيل',
      descriptionMobile: 'أدر بيانات ملفك الشخصي',
      confirm: 'تأكيد',
    },
    texts: {
      header: text('Where should we deliver?', 'إلى أين نوصّل طلبك؟'),
      mapButton: text('Change on the map', 'تغيير على الخريطة'),
      firstName: text('First name', 'الاسم الأول'),
      lastName: text('Last name', 'اسم العائلة'),
      email: text('E-mail', 'البريد الإلكتروني'),
      phoneNumber: text('Mobile number', 'رقم الجوال'),
      apartment: text('Apartment, villa or office', 'الشقة أو الفيلا أو المكتب'),
      addressTypeLabel: text('Kind of address', 'نوع العنوان'),
      home: text('Home', 'المنزل'),
      work: text('Work', 'العمل'),
      footerButton: text('SAVE ADDRESS', 'حفظ العنوان'),
      addressInputLabel: text('Add a new address', 'أضف عنواناً جديداً'),
    },
  },
  MAP_MODAL: { texts: { buttonLabel: text('CONFIRM LOCATION', 'تأكيد الموقع') } },
};
