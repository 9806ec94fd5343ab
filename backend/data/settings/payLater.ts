/*
 * Builds the instalment options for product pages from a short list of providers. Each provider
 * becomes one settings record under "ae", with an order number taken from its place in the list.
 * Its steps pass through mirrorEnglishSteps, which pairs texts and icons by index.
 */
import type { Text } from '../../shop/types';
import { text } from '../text';

/** A provider of instalments, shown in the cart and on product pages. */
interface Provider {
  id: string;
  /**
   * The header and step texts state this number in words of their own, so change them together.
   */
  parts: number;
  from: number;
  to: number;
  /**
   * Must have six hex digits, because headerColor appends two more as alpha: "#3BB78F" becomes
   * "#3BB78F22", about 13% opaque.
   */
  colour: string;
  /**
   * "${amount}" stays literal in these quoted strings, and fillPlaceholders does not replace it
   * either.
   */
  header: Text;
  steps: [Text, Text, Text];
  footer: Text;
}

const providers: Provider[] = [
  {
    id: 'tabby',
    parts: 4,
    from: 100,
    to: 5000,
    colour: '#3BB78F',
    header: text('4 payments of ${amount}, no fees', '4 دفعات بقيمة ${amount} بلا رسوم'),
    steps: [
      text('Choose it at checkout', 'اخترها عند الدفع'),
      text('Pay a quarter today', 'ادفع الربع اليوم'),
      text('Pay the rest monthly', 'والباقي شهراً بعد شهر'),
    ],
    footer: text('For orders up to AED 5,000.', 'للطلبات حتى 5,000 درهم.'),
  },
  {
    id: 'tamara',
    parts: 3,
    from: 200,
    to: 5000,
    colour: '#B0714A',
    header: text('3 payments of ${amount}, no interest', '3 دفعات بقيمة ${amount} بلا فوائد'),
    steps: [
      text('Choose it at checkout', 'اخترها عند الدفع'),
      text('Pay a third today', 'ادفع الثلث اليوم'),
      text('Pay the rest over two months', 'والباقي خلال شهرين'),
    ],
    footer: text('For orders up to AED 5,000.', 'للطلبات حتى 5,000 درهم.'),
  },
  {
    id: 'cashew',
    parts: 6,
    from: 200,
    to: 15000,
    colour: '#7A4E9F',
    header: text('6 payments of ${amount}', '6 دفعات بقيمة ${amount}'),
    steps: [
      text('Choose it at checkout', 'اخترها عند الدفع'),
      text('Pay the first instalment today', 'ادفع الدفعة الأولى اليوم'),
      text('Pay the rest over five months', 'والباقي خلال خمسة أشهر'),
    ],
    footer: text('For orders up to AED 15,000.', 'للطلبات حتى 15,000 درهم.'),
  },
];

/**
 * Same order as the steps of a provider, which are matched to these icons by index.
 */
const icons = ['checkout', 'card', 'calendar'].map((name) => `{shop}/media/icons/step-${name}.svg`);

/** The app shows the steps from right to left in both languages, so the English ones are reversed. */
const mirrorEnglishSteps = (steps: Text[]) =>
  steps.map(({ ar }, step) => {
    // With three steps, position 0 gets the English text and icon of step 2 but the Arabic ones of
    // step 0. Position 1 keeps its own.
    const mirroredStep = steps.length - 1 - step;
    return {
      description: text(steps[mirroredStep]!.en, ar),
      icon: text(icons[mirroredStep]!, icons[step]!),
    };
  });

export const payLater = {
  ae: providers.map(({ id, parts, from, to, colour, header, steps, footer }, index) => ({
    id,
    show: true,
    orderNo: index + 1,
    minLimit: from,
    maxLimit: to,
    noOfInstallments: parts,
    useThisInPlaceOrderScreen: true,
    header,
    color: colour,
    headerColor: `${colour}22`,
    svgIcon: '{shop}/media/icons/pay-later.svg',
    steps: mirrorEnglishSteps(steps),
    footer,
  })),
};
