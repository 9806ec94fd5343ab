/** Reviews that suit any product. */
export const reviews: [rating: number, by: string, title: string, text: string][] = [
  [
    5,
    'Mariam A.',
    'Exactly as in the pictures',
    'The colour is spot on and it feels solid. Delivered on the day they promised.',
  ],
  [5, 'يوسف الكعبي', 'جودة ممتازة', 'أفضل مما توقعت بهذا السعر، والتغليف كان محكماً.'],
  [
    4,
    'Daniel R.',
    'Very happy',
    'Lovely piece. One star less because the lift was too small and the team had to carry it up.',
  ],
  [
    5,
    'Noora S.',
    'Everybody asks where it is from',
    'We have had it for three months with two small children, and it still looks new.',
  ],
  [
    3,
    'Imran K.',
    'Good, but smaller than I thought',
    'Check the measurements before you order. Quality is fine.',
  ],
  [5, 'فاطمة البلوشي', 'تستحق الشراء', 'اللون هادئ وجميل ويتناسب مع بقية الأثاث.'],
  [4, 'Priya N.', 'Good value', 'Arrived in two boxes a day apart. Looks great in the room.'],
  [
    5,
    'Thomas W.',
    'Second one for us',
    'Liked the first so much that we bought another for the guest room.',
  ],
  [
    2,
    'Hessa M.',
    'Came with a scratch',
    'A small scratch on the side. Customer service sent a replacement within the week.',
  ],
  [5, 'خالد الدوسري', 'سريع ومريح', 'وصل في اليوم التالي وكل شيء كان كما في الوصف.'],
  [4, 'Lina H.', 'Simple and beautiful', 'Goes with everything. I would buy it again.'],
  [5, 'Omar T.', 'Perfect', ''],
  [4, 'سارة المنصوري', '', 'مريح وأنيق، وتركيبه لم يستغرق وقتاً.'],
];
