/*
 * Holds the English and Arabic copy of the information pages as plain data, built once when the
 * module loads. A small helper turns pairs of strings into two-language texts, and the table maps
 * the name of a page to its title and sections. The account pages look up their id in this table
 * before they check for a customer, so adding a key here makes a page that opens without sign-in.
 * The table in pages.ts has the same page names with its own wording, so a change to the copy here
 * doesn't reach the pages served from there.
 */
import type { Text } from '../../shop/types';

/**
 * The shape that all entries of the table share. Both fields are required, so a page without
 * sections needs an empty array. The table accepts any string as a key, which means the compiler
 * reports a missing title or language but not a misspelled page name; such a page simply can't be
 * found under its intended address.
 */
interface InformationPage {
  /**
   * Needs both languages, because the reader's language is known only when the page is requested.
   */
  title: Text;
  /**
   * An array rather than a record, because the order matters: "What it covers" has to come before
   * "How to claim". Headings needn't be unique.
   */
  sections: { heading: Text; text: Text }[];
}

/**
 * Takes the heading and the body as pairs, English first and Arabic second. Both are plain
 * strings, so the compiler can't notice a swapped pair; it would show Arabic to English readers
 * and the reverse. For example, the heading pair ['Offers', 'العروض'] becomes { en: 'Offers', ar:
 * 'العروض' }. This constant must stay above the table, which calls it while the module loads;
 * below it, the call would throw and the module wouldn't load.
 */
const section = (heading: [string, string], text: [string, string]) => ({
  heading: { en: heading[0], ar: heading[1] },
  text: { en: text[0], ar: text[1] },
});

/** The retailer's information pages, by the last part of their address. */
export const informationPages: Record<string, InformationPage> = {
  'about-us': {
    title: { en: 'About us', ar: 'من نحن' },
    sections: [
      section(
        ['A home that feels like you', 'بيت يشبهك'],
        [
          'We design and choose furniture for the way homes in the Gulf are lived in: long dinners, many guests, bright light and cool floors.',
          'نصمم ونختار الأثاث بما يناسب الحياة في بيوت الخليج: ولائم طويلة وضيوف كثر وضوء ساطع وأرضيات باردة.',
        ],
      ),
      section(
        ['Where to find us', 'أين تجدنا'],
        [
          'Seven stores in the Emirates, Bahrain, Qatar and Oman, and this app at any hour.',
          'سبعة متاجر في الإمارات والبحرين وقطر وعُمان، وهذا التطبيق في أي وقت.',
        ],
      ),
    ],
  },
  tovra: {
    title: { en: 'Join Tovra', ar: 'انضم إلى توفرا' },
    sections: [
      section(
        ['Points on every order', 'نقاط على كل طلب'],
        [
          'Sign up at the till of any of our stores with your mobile number, then link your membership in the app. It costs nothing.',
          'سجّل برقم جوالك عند صندوق الدفع في أي من متاجرنا، ثم اربط عضويتك في التطبيق. العضوية مجانية.',
        ],
      ),
    ],
  },
  'contact-us': {
    title: { en: 'Contact us', ar: 'اتصل بنا' },
    sections: [
      section(
        ['Call us', 'اتصل بنا هاتفياً'],
        [
          'Every day from 9:00 to 21:00. UAE +97145550100, Bahrain +97317550200, Qatar +97444550300, Oman +96824550400.',
          'يومياً من 9:00 إلى 21:00. الإمارات ‎+97145550100، البحرين ‎+97317550200، قطر ‎+97444550300، عُمان ‎+96824550400.',
        ],
      ),
      section(
        ['Write to us', 'راسلنا'],
        [
          'care@velmorahome.example. We answer within one working day.',
          'care@velmorahome.example. نرد خلال يوم عمل واحد.',
        ],
      ),
    ],
  },
  delivery: {
    title: { en: 'Shipping and delivery', ar: 'الشحن والتوصيل' },
    sections: [
      section(
        ['When it comes', 'متى يصل'],
        [
          'You choose the day and the hours at checkout. Small goods come by courier, large ones with our own team.',
          'تختار اليوم والساعات عند إتمام الطلب. تصل السلع الصغيرة مع شركة التوصيل والكبيرة مع فريقنا.',
        ],
      ),
      section(
        ['What it costs', 'كم يكلف'],
        [
          'Each seller states the order value from which delivery is free. Your cart shows what is still missing.',
          'يحدد كل بائع قيمة الطلب التي يصبح التوصيل مجانياً ابتداءً منها. تعرض سلتك المبلغ المتبقي.',
        ],
      ),
    ],
  },
  'return-policy': {
    title: { en: 'Returns', ar: 'الإرجاع' },
    sections: [
      section(
        ['14 days to decide', '14 يوماً لتقرر'],
        [
          'Return what you do not love within 14 days of delivery, unused and in its packaging. We collect it from your home.',
          'أعد ما لم يعجبك خلال 14 يوماً من التسليم، غير مستعمل وفي تغليفه. نستلمه من منزلك.',
        ],
      ),
      section(
        ['What cannot come back', 'ما لا يمكن إرجاعه'],
        [
          'Pieces cut to your measures, unsealed mattresses and bedding, and goods marked as final sale.',
          'القطع المفصلة حسب مقاسك، والمراتب والمفروشات المفتوحة، والسلع المعلمة كبيع نهائي.',
        ],
      ),
      section(
        ['Your money', 'استرداد المبلغ'],
        [
          'It returns the way you paid within 14 days, or to your wallet at once.',
          'يعود المبلغ بالطريقة التي دفعت بها خلال 14 يوماً، أو إلى محفظتك فوراً.',
        ],
      ),
    ],
  },
  warranty: {
    title: { en: 'Warranty', ar: 'الضمان' },
    sections: [
      section(
        ['What it covers', 'ما يشمله'],
        [
          'Faults in material and making under normal use at home. The years are told on the page of each product.',
          'عيوب المواد والتصنيع في الاستعمال المنزلي العادي. تجد عدد السنوات في صفحة كل منتج.',
        ],
      ),
      section(
        ['How to claim', 'كيف تطالب به'],
        [
          'Send us your order number and a photo. We repair, replace or refund.',
          'أرسل لنا رقم طلبك وصورة. نصلح أو نستبدل أو نعيد المبلغ.',
        ],
      ),
    ],
  },
  'privacy-policy': {
    title: { en: 'Privacy', ar: 'الخصوصية' },
    sections: [
      section(
        ['What we keep', 'ما نحتفظ به'],
        [
          'Your name, contact details, addresses and orders, to deliver them and to help you afterwards. We never keep a card number.',
          'اسمك وبيانات الاتصال والعناوين والطلبات، لتوصيلها ومساعدتك بعدها. لا نحتفظ أبداً برقم البطاقة.',
        ],
      ),
      section(
        ['What we share', 'ما نشاركه'],
        [
          'Only what the courier, the seller and the bank need for your order.',
          'فقط ما تحتاجه شركة التوصيل والبائع والبنك لطلبك.',
        ],
      ),
      section(
        ['Your choice', 'خيارك'],
        [
          'You can read and change your data in your account, and delete the account there at any time.',
          'يمكنك الاطلاع على بياناتك وتغييرها في حسابك، وحذف الحساب منه في أي وقت.',
        ],
      ),
    ],
  },
  'terms-and-conditions': {
    title: { en: 'Terms of use', ar: 'شروط الاستخدام' },
    sections: [
      section(
        ['Orders and prices', 'الطلبات والأسعار'],
        [
          'Prices include value added tax. An order is binding once we confirm it; if we cannot deliver, you get your money back.',
          'الأسعار تشمل ضريبة القيمة المضافة. يصبح الطلب ملزماً عند تأكيده؛ وإن تعذر التوصيل نعيد لك المبلغ.',
        ],
      ),
      section(
        ['Offers', 'العروض'],
        [
          'One coupon for each order, while stock lasts. Bank offers hold in the UAE, for cards of that bank.',
          'قسيمة واحدة لكل طلب حتى نفاد الكمية. تسري عروض البنوك في الإمارات على بطاقات البنك نفسه.',
        ],
      ),
    ],
  },
  faq: {
    title: { en: 'Help', ar: 'المساعدة' },
    sections: [
      section(
        ['Can I change my delivery day?', 'هل يمكنني تغيير يوم التوصيل؟'],
        [
          'Yes, until the day before: open the order in the app and choose another time.',
          'نعم، حتى اليوم السابق: افتح الطلب في التطبيق واختر وقتاً آخر.',
        ],
      ),
      section(
        ['Do you put furniture together?', 'هل تركبون الأثاث؟'],
        [
          'Yes. Choose assembly in your cart; our team does it when it delivers.',
          'نعم. اختر التركيب في سلتك ويقوم به فريقنا عند التوصيل.',
        ],
      ),
      section(
        ['Can I pay in parts?', 'هل يمكنني الدفع على أقساط؟'],
        [
          'In the UAE you can, without interest, with the partners shown at checkout.',
          'نعم في الإمارات، من دون فوائد، مع الشركاء الظاهرين عند الدفع.',
        ],
      ),
    ],
  },
  'a-thousand-springs': {
    title: { en: 'A thousand springs', ar: 'ألف نابض' },
    sections: [
      section(
        ['Each in its own pocket', 'لكلٍّ جيبه'],
        [
          'Sewn into cloth one by one, the springs give way where you lie and nowhere else.',
          'تُخاط النوابض في القماش واحداً واحداً، فتلين حيث تستلقي فقط.',
        ],
      ),
      section(
        ['Three zones', 'ثلاث مناطق'],
        [
          'Softer for the shoulders, firmer for the hips, and a firm edge to sit on in the morning.',
          'أنعم للكتفين وأصلب للوركين، وحافة متينة للجلوس صباحاً.',
        ],
      ),
      section(
        ['Made for warm nights', 'لليالي الدافئة'],
        [
          'Air moves between the springs, and the knitted cover comes off for the wash.',
          'يتحرك الهواء بين النوابض، والغطاء المحبوك قابل للنزع والغسل.',
        ],
      ),
    ],
  },
  'how-to-measure': {
    title: { en: 'How to measure', ar: 'كيف تقيس' },
    sections: [
      section(
        ['Curtains', 'الستائر'],
        [
          'Measure the rail from end to end, then from the rail to 1 cm above the floor.',
          'قس السكة من طرف إلى طرف، ثم من السكة إلى 1 سم فوق الأرض.',
        ],
      ),
      section(
        ['Mattresses', 'المراتب'],
        [
          'Measure the inside of the bed frame and take off 1 cm on each side.',
          'قس داخل إطار السرير واطرح 1 سم من كل جانب.',
        ],
      ),
    ],
  },
};
