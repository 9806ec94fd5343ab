import { useLanguage } from '#/components';
import { COMPONENT_NAME_REVIEW_QUICKPOPUP } from '#/core/constants/componentKeys';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

interface Reasons {
  question: string;
  options: string[];
}
/** Keyed by the number of stars. */
type ReasonTable = Partial<Record<number, Reasons>>;

const byStars = (low: Reasons, high: Reasons): ReasonTable => ({
  1: low,
  2: low,
  3: low,
  4: high,
  5: high,
});

/** Sent to the order service as displayed. */
export const defaultReviewOptions = {
  delivery: {
    en: byStars(
      {
        question: 'What went wrong?',
        options: [
          'Packaging',
          'Delivery Time',
          'Order Tracking',
          'Associate Behavior',
          'Missing Delivery',
          'Other',
        ],
      },
      {
        question: 'What went well?',
        options: ['Packaging', 'Delivery Time', 'Order Tracking', 'Associate Behavior', 'Other'],
      },
    ),
    ar: byStars(
      {
        question: 'ما هي ملاحظاتك؟ ',
        options: [
          'التغليف',
          'موعد ااتوصيل ',
          'تتبّع الطلب',
          'سلوك سائق التوصيل',
          'طلب مفقود',
          'أخرى',
        ],
      },
      {
        question: 'ما هي ملاحظاتك الإيجابية؟',
        options: ['التغليف', 'موعد ااتوصيل ', 'تتبّع الطلب', 'سلوك سائق التوصيل', 'أخرى'],
      },
    ),
  },
};

const defaults: { reviewOptions?: ReasonTable } = { reviewOptions: undefined };

export function useDeliveryReviewReasons(): ReasonTable {
  const language = useLanguage();
  const { reviewOptions } = useTexts(SCREEN_NAME_HOME, COMPONENT_NAME_REVIEW_QUICKPOPUP, defaults);
  return reviewOptions || defaultReviewOptions.delivery[language];
}
