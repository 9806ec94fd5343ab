import { useForm } from '#/components';
import type { ShipmentQuestion } from '#/core/records/orders';
import { errorToast, successToast } from '#/core/report';
import { insertOrderShipQustionAnswer } from '#/services/orders';

import { useHelpTexts } from './texts';

const MAX_LENGTH = 250;

interface QuestionFormParams {
  shipmentNo: string;
  /** The question to reply to. Without it, a new question is created. */
  replyTo?: ShipmentQuestion;
  onSuccess: () => void;
}

/** Keeps the text when the sheet is closed before sending it. */
export function useQuestionForm({ shipmentNo, replyTo, onSuccess }: QuestionFormParams) {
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
        isValid: ({ text }) => text.trim().length <= MAX_LENGTH,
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
    const { success } = await insertOrderShipQustionAnswer({
      data: replyTo
        ? { ...question, qa_type: '2', parent_id: replyTo.qa_id, is_replied: '1' }
        : { ...question, qa_type: '1', parent_id: '0' },
    });
    if (!success) {
      errorToast(texts.submitError);
      return;
    }
    form.change({ text: '' });
    onSuccess();
    successToast(replyTo ? texts.replySuccess : texts.submitSuccess);
  }

  return form;
}
