import { useForm } from '#/components';
import type { ShipmentQuestion } from '#/core/records/orders';
import { errorToast, successToast } from '#/core/report';
import { getQuestionAnswer, insertOrderShipQustionAnswer } from '#/services/orders';
import { confirmMutation } from '#/services/confirmMutation';

import { useHelpTexts } from './texts';

const LONGEST = 250;

interface QuestionWish {
  shipmentNo: string;
  /** The question that is replied to; a new one is asked without it. */
  replyTo?: ShipmentQuestion;
  onSuccess: () => void;
}

/** What is being written about a shipment. It stays when the sheet is closed before it is sent. */
export function useQuestionForm({ shipmentNo, replyTo, onSuccess }: QuestionWish) {
  const texts = useHelpTexts();
  const form = useForm(
    { text: '' },
    [
      {
        name: 'text',
        isValid: ({ text }) => text.trim() !== '',
        requiredMessage: texts.commentError,
        invalidMessage: texts.commentError,
      },
      {
        name: 'text',
        isValid: ({ text }) => text.trim().length <= LONGEST,
        invalidMessage: texts.maximumChar,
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
      data: replyTo
        ? { ...question, qa_type: '2', parent_id: replyTo.qa_id, is_replied: '1' }
        : { ...question, qa_type: '1', parent_id: '0' },
    });
    if (!(await confirmMutation(result, () => hasArrived(text)))) {
      errorToast(texts.submitError);
      return;
    }
    form.change({ text: '' });
    onSuccess();
    successToast(replyTo ? texts.replySuccess : texts.submitSuccess);
  }

  async function hasArrived(text: string) {
    const { data } = await getQuestionAnswer({ data: { reference_no: shipmentNo } });
    const isIt = ({ description }: { description?: string }) => description === text.trim();
    if (replyTo) {
      return !!data?.find(({ qa_id }) => qa_id === replyTo.qa_id)?.answers?.some(isIt);
    }
    // An earlier question in the same words has its answer by now.
    return !!data?.some((question) => isIt(question) && !question.answers?.length);
  }

  return form;
}
