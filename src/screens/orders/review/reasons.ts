import { useLanguage } from '#/components';
import { COMPONENT_NAME_REVIEW_QUICKPOPUP } from '#/core/constants/componentKeys';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

interface Reasons {
  question: string;
  options: string[];
}
/** By the number of stars. */
type ReasonTable = Partial<Record<number, Reasons>>;

const byStars = (bad: Reasons, good: Reasons): ReasonTable => ({
  1: bad,
  2: bad,
  3: bad,
  4: good,
  5: good,
});

/** Why a delivery got its stars. The order service is told these very words. */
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

const noTable: { reviewOptions?: ReasonTable } = { reviewOptions: undefined };

export function useDeliveryReviewReasons(): ReasonTable {
  const language = useLanguage();
  const { reviewOptions } = useTexts(SCREEN_NAME_HOME, COMPONENT_NAME_REVIEW_QUICKPOPUP, noTable);
  return reviewOptions || defaultReviewOptions.delivery[language];
}
