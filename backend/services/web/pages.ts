/*
 * Supplies the content of the website pages that the app opens, as data without any HTML. The
 * website route takes a page name from the address and asks findPage for it, which builds the
 * store page from current store data and takes the rest from a fixed table, with the home page for
 * unknown names. The route then picks the language and renders the title, the intro and the
 * sections. Because lookups always return a page, the route has no "not found" case.
 */
import { text } from '../../data/text';
import { storesIn } from '../../shop/stores';
import type { Country, Text } from '../../shop/types';

/**
 * Only the title is required. The route leaves out a missing intro and treats missing sections as
 * an empty list, so a page may consist of its title alone, as the home page does.
 */
interface WebPage {
  /**
   * Becomes the title of the rendered page in the reader's language.
   */
  title: Text;
  /**
   * A single paragraph shown above the sections. In this table, it's used by the pages that
   * describe what the retailer's website would show, such as the order list or the review forms.
   */
  intro?: Text;
  /**
   * Rendered in array order, each with a heading and one paragraph. Line breaks in the text are
   * meant to be kept, and the store page relies on them.
   */
  sections?: { heading: Text; text: Text }[];
}

/**
 * Spreads each pair into text(), so the order must be English, then Arabic; the compiler can't
 * tell the two strings apart. The pages table calls this while the module loads, so it has to be
 * declared above the table.
 */
const section = (heading: [string, string], body: [string, string]) => ({
  heading: text(...heading),
  text: text(...body),
});

/**
 * The fallback for names that aren't in the table. For example, the address /web/ae/en has no page
 * name, so the route passes on "ae", which finds nothing and opens this page.
 */
const home: WebPage = { title: text('Velmora Home', 'فيلمورا هوم') };

/**
 * The name is the last part of the address that isn't the language: /web/ae/en/stores gives
 * "stores" and /web/faq/en gives "faq". The lookup is exact, including upper and lower case. The
 * country makes a difference only for the store page; the other pages are the same everywhere.
 * "stores" is handled before the table, so an entry with that key would never be used.
 */
export const findPage = (name: string, country: Country): WebPage =>
  name === 'stores' ? createStoresPage(country) : (pages[name] ?? home);

/**
 * Built for each request rather than stored in the table, since the list depends on the country. A
 * store becomes one section: its name is the heading, and the address and opening hours go on
 * separate lines of the same paragraph, joined by a line break in both languages. If a country has
 * no stores, just the title remains.
 */
const createStoresPage = (country: Country): WebPage => ({
  title: text('Our stores', 'متاجرنا'),
  sections: storesIn(country).map(({ name, address, hours }) => ({
    heading: name,
    text: { en: `${address.en}\n${hours.en}`, ar: `${address.ar}\n${hours.ar}` },
  })),
});

const pages: Partial<Record<string, WebPage>> = {
  orders: {
    title: text('Your orders', 'طلباتك'),
    intro: text(
      'The retailer’s website lists the customer’s orders here.',
      'يعرض موقع المتجر هنا طلبات العميل.',
    ),
  },
  'track-order': {
    title: text('Track your order', 'تتبع طلبك'),
    intro: text(
      'The retailer’s website has a form here to track an order by its number.',
      'في موقع المتجر نموذج هنا لتتبع الطلب برقمه.',
    ),
  },
  reschedule: {
    title: text('Choose another delivery time', 'اختر موعداً آخر للتوصيل'),
    intro: text(
      'The retailer’s website lists the available delivery times here.',
      'يعرض موقع المتجر هنا مواعيد التوصيل المتاحة.',
    ),
  },
  scheduleInstallation: {
    title: text('Choose an installation date', 'اختر يوماً للتركيب'),
    intro: text(
      'The retailer’s website lists the available installation dates here.',
      'يعرض موقع المتجر هنا أيام التركيب المتاحة.',
    ),
  },
  'delivery-review': {
    title: text('How was the delivery?', 'كيف كان التوصيل؟'),
    intro: text(
      'The retailer’s website has a form here to rate the delivery.',
      'في موقع المتجر نموذج هنا لتقييم التوصيل.',
    ),
  },
  'product-review': {
    title: text('How do you like your product?', 'ما رأيك بالمنتج؟'),
    intro: text(
      'The retailer’s website has a form here to rate the product.',
      'في موقع المتجر نموذج هنا لتقييم المنتج.',
    ),
  },
  'seller-review': {
    title: text('How was the seller?', 'كيف كان البائع؟'),
    intro: text(
      'The retailer’s website has a form here to rate the seller.',
      'في موقع المتجر نموذج هنا لتقييم البائع.',
    ),
  },

  'about-us': {
    title: text('About us', 'من نحن'),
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
          'Visit our seven stores in the UAE, Bahrain, Qatar and Oman, or shop in the app at any time.',
          'سبعة متاجر في الإمارات والبحرين وقطر وعُمان، وهذا التطبيق في أي وقت.',
        ],
      ),
    ],
  },
  tovra: {
    title: text('Join Tovra', 'انضم إلى توفرا'),
    sections: [
      section(
        ['Points on every order', 'نقاط على كل طلب'],
        [
          'Sign up with your mobile number at the checkout in any of our stores, then link your membership in the app. It’s free.',
          'سجّل برقم جوالك عند صندوق الدفع في أي من متاجرنا، ثم اربط عضويتك في التطبيق. العضوية مجانية.',
        ],
      ),
    ],
  },
  'contact-us': {
    title: text('Contact us', 'اتصل بنا'),
    sections: [
      section(
        ['Call us', 'اتصل بنا هاتفياً'],
        [
          'Every day, 9 am to 9 pm. UAE +97145550100, Bahrain +97317550200, Qatar +97444550300, Oman +96824550400.',
          'يومياً من 9:00 إلى 21:00. الإمارات \u2066+97145550100\u2069، البحرين \u2066+97317550200\u2069، قطر \u2066+97444550300\u2069، عُمان \u2066+96824550400\u2069.',
        ],
      ),
      section(
        ['Write to us', 'راسلنا'],
        [
          'care@velmorahome.example. We reply within one working day.',
          'care@velmorahome.example. نرد خلال يوم عمل واحد.',
        ],
      ),
    ],
  },
  delivery: {
    title: text('Shipping and delivery', 'الشحن والتوصيل'),
    sections: [
      section(
        ['When your order arrives', 'متى يصل'],
        [
          'Choose your delivery day and time slot at checkout. Small items are delivered by courier, large ones by our own team.',
          'تختار اليوم والساعات عند إتمام الطلب. تصل السلع الصغيرة مع شركة التوصيل والكبيرة مع فريقنا.',
        ],
      ),
      section(
        ['What it costs', 'كم يكلف'],
        [
          'Each seller sets its own minimum for free shipping. Your cart shows how much more to spend.',
          'يحدد كل بائع قيمة الطلب التي يصبح التوصيل مجانياً ابتداءً منها. تعرض سلتك المبلغ المتبقي.',
        ],
      ),
    ],
  },
  'return-policy': {
    title: text('Returns', 'الإرجاع'),
    sections: [
      section(
        ['14 days to decide', '14 يوماً لتقرر'],
        [
          'Changed your mind? Return unused items in their original packaging within 14 days of delivery. We’ll pick them up from your home.',
          'أعد ما لم يعجبك خلال 14 يوماً من التسليم، غير مستعمل وفي تغليفه. نستلمه من منزلك.',
        ],
      ),
      section(
        ['What you can’t return', 'ما لا يمكن إرجاعه'],
        [
          'Made-to-measure items, opened mattresses and bedding, and items marked as final sale.',
          'القطع المفصلة حسب مقاسك، والمراتب والمفروشات المفتوحة، والسلع المعلمة كبيع نهائي.',
        ],
      ),
      section(
        ['Your refund', 'استرداد المبلغ'],
        [
          'We refund your original payment method within 14 days, or your wallet immediately.',
          'يعود المبلغ بالطريقة التي دفعت بها خلال 14 يوماً، أو إلى محفظتك فوراً.',
        ],
      ),
    ],
  },
  warranty: {
    title: text('Warranty', 'الضمان'),
    sections: [
      section(
        ['What it covers', 'ما يشمله'],
        [
          'Defects in materials and workmanship under normal home use. You’ll find the warranty period on each product page.',
          'عيوب المواد والتصنيع في الاستعمال المنزلي العادي. تجد عدد السنوات في صفحة كل منتج.',
        ],
      ),
      section(
        ['How to make a claim', 'كيف تطالب به'],
        [
          'Send us your order number and a photo. We’ll repair, replace or refund the item.',
          'أرسل لنا رقم طلبك وصورة. نصلح أو نستبدل أو نعيد المبلغ.',
        ],
      ),
    ],
  },
  'privacy-policy': {
    title: text('Privacy', 'الخصوصية'),
    sections: [
      section(
        ['What we keep', 'ما نحتفظ به'],
        [
          'Your name, contact details, addresses and orders, so we can deliver your items and help you afterwards. We never store your full card number.',
          'اسمك وبيانات الاتصال والعناوين والطلبات، لتوصيل مشترياتك ومساعدتك بعدها. لا نحتفظ أبداً برقم بطاقتك كاملاً.',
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
          'You can view and update your details in your account, and delete your account at any time.',
          'يمكنك الاطلاع على بياناتك وتغييرها في حسابك، وحذف الحساب منه في أي وقت.',
        ],
      ),
    ],
  },
  'terms-and-conditions': {
    title: text('Terms of use', 'شروط الاستخدام'),
    sections: [
      section(
        ['Orders and prices', 'الطلبات والأسعار'],
        [
          'Prices include value added tax. An order is binding once we confirm it. If we can’t deliver, we’ll refund you.',
          'الأسعار تشمل ضريبة القيمة المضافة. يصبح الطلب ملزماً عند تأكيده؛ وإن تعذر التوصيل نعيد لك المبلغ.',
        ],
      ),
      section(
        ['Offers', 'العروض'],
        [
          'One coupon per order, while stocks last. Bank offers are valid in the UAE with that bank’s cards only.',
          'قسيمة واحدة لكل طلب حتى نفاد الكمية. تسري عروض البنوك في الإمارات على بطاقات البنك نفسه.',
        ],
      ),
    ],
  },
  faq: {
    title: text('Help', 'المساعدة'),
    sections: [
      section(
        ['Can I change my delivery day?', 'هل يمكنني تغيير يوم التوصيل؟'],
        [
          'Yes, until the day before: open the order in the app and choose another time.',
          'نعم، حتى اليوم السابق: افتح الطلب في التطبيق واختر وقتاً آخر.',
        ],
      ),
      section(
        ['Do you assemble furniture?', 'هل تركبون الأثاث؟'],
        [
          'Yes. Add assembly in your cart, and our team will do it on delivery.',
          'نعم. اختر التركيب في سلتك ويقوم به فريقنا عند التوصيل.',
        ],
      ),
      section(
        ['Can I pay in instalments?', 'هل يمكنني الدفع على أقساط؟'],
        [
          'Yes, in the UAE: pay in interest-free instalments with the partners shown at checkout.',
          'نعم في الإمارات، من دون فوائد، مع الشركاء الظاهرين عند الدفع.',
        ],
      ),
    ],
  },
  'a-thousand-springs': {
    title: text('A thousand springs', 'ألف نابض'),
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
    title: text('How to measure', 'كيف تقيس'),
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
