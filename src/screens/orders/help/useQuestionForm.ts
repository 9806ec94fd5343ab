import { useForm } from '#/components';
import type { ShipmentQuestion } from '#/core/records/orders';
import { errorToast, successToast } from '#/core/report';
import { getQuestionAnswer, insertOrderShipQustionAnswer } from '#/services/orders';
import { wasDone } from '#/services/wasDone';

import { useHelpTexts } from './texts';

const LONGEST = 250;

interface QuestionWish {
  shipmentNo: string;
  /** The question that is replied to; a new one is asked without it. */
  repliesTo?: ShipmentQuestion;
  onSent: () => void;
}

/** What is being written about a shipment. It stays when the sheet is closed before it is sent. */
export function useQuestionForm({ shipmentNo, repliesTo, onSent }: QuestionWish) {
  const texts = useHelpTexts();
  const form = useForm(
    { text: '' },
    [
      {
        name: 'text',
        isRight: ({ text }) => text.trim() !== '',
        empty: texts.commentError,
        invalid: texts.commentError,
      },
      {
        name: 'text',
        isRight: ({ text }) => text.trim().length <= LONGEST,
        invalid: texts.maximumChar,
      },
    ],
    { onSubmit: validateAndSubmit },
  );

  async function validateAndSubmit({ text }: { text: string }) {
    const question = {
      reference_no: shipmentNo,
      qa_description: text,
      created_by: 'customer',
    } as const;
    const result = await insertOrderShipQustionAnswer({
      data: repliesTo
        ? { ...question, qa_type: '2', parent_id: repliesTo.qa_id, is_replied: '1' }
        : { ...question, qa_type: '1', parent_id: '0' },
    });
    if (!(await wasDone(result, () => hasArrived(text)))) {
      errorToast(texts.submitError);
      return;
    }
    form.change({ text: '' });
    onSent();
    successToast(repliesTo ? texts.replySuccess : texts.submitSuccess);
  }

  async function hasArrived(text: string) {
    const { data } = await getQuestionAnswer({ data: { reference_no: shipmentNo } });
    const isIt = ({ description }: { description?: string }) => description === text.trim();
    if (repliesTo) {
      return !!data?.find(({ qa_id }) => qa_id === repliesTo.qa_id)?.answers?.some(isIt);
    }
    // An earlier question in the same words has its answer by now.
    return !!data?.some((question) => isIt(question) && !question.answers?.length);
  }

  return form;
}
