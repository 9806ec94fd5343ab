import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { palette, TextLink, VelmoraText } from '#/components';
import { dateCheker, isolateBidi, labelFor } from '#/core/format';
import type { ShipmentQuestion } from '#/core/records/orders';

import { HelpSheet } from './HelpSheet';
import { needsCustomerReply } from './questions';
import { useHelpTexts } from './texts';
import { useQuestionForm } from './useQuestionForm';

interface QuestionAndAnswerProps {
  questionAndAnswers: ShipmentQuestion[];
  shipmentNo: string;
  /** Reloads the questions. */
  getAnsQuesFunc: () => void;
}

/** The conversation about a shipment. Only the first question is shown until it’s expanded. */
export function QuestionAndAnswer(props: QuestionAndAnswerProps) {
  const { questionAndAnswers, shipmentNo, getAnsQuesFunc } = props;
  const { showLess, showMoreLabel } = useHelpTexts();
  const [isExpanded, setExpanded] = useState(false);
  const [replyTo, setReplyTo] = useState<ShipmentQuestion>();
  const [isReplying, setReplying] = useState(false);
  const form = useQuestionForm({
    shipmentNo,
    replyTo,
    onSuccess: () => {
      getAnsQuesFunc();
      setReplying(false);
    },
  });
  function reply(question: ShipmentQuestion) {
    if (question.qa_id !== replyTo?.qa_id) form.change({ text: '' });
    setReplyTo(question);
    setReplying(true);
  }
  const visibleQuestions = isExpanded ? questionAndAnswers : questionAndAnswers.slice(0, 1);
  return (
    <View style={styles.thread}>
      {visibleQuestions.map((question) => (
        <Question key={question.qa_id} question={question} onReply={() => reply(question)} />
      ))}
      {questionAndAnswers.length > 1 && (
        <TextLink
          label={(isExpanded ? showLess : showMoreLabel).trim()}
          onPress={() => setExpanded(!isExpanded)}
          variant="T14"
        />
      )}
      <HelpSheet
        visible={isReplying}
        onClose={() => setReplying(false)}
        shipmentNo={shipmentNo}
        form={form}
      />
    </View>
  );
}

function Question({ question, onReply }: { question: ShipmentQuestion; onReply: () => void }) {
  const texts = useHelpTexts();
  const { description, created_by, created_at, answers } = question;
  const author = created_by === 'customer' ? texts.you : created_by && texts[created_by];
  return (
    <View style={styles.question}>
      <VelmoraText variant="T13">
        <VelmoraText variant="T13" bold>
          {`${texts.q} `}
        </VelmoraText>
        {isolateBidi(description ?? '')}
      </VelmoraText>
      {needsCustomerReply(question) && (
        <TextLink
          label={texts.reply}
          accessibilityLabel={labelFor(texts.reply, description)}
          onPress={onReply}
          variant="T14"
          bold
        />
      )}
      <VelmoraText variant="T13" color="#6C6B6C">
        {`${author ?? ''} - ${dateCheker(created_at) ?? ''}`}
      </VelmoraText>
      {answers?.map((answer, index) => (
        <VelmoraText key={index} variant="T13">
          <VelmoraText variant="T13" bold>
            {`${texts.ans} `}
          </VelmoraText>
          {isolateBidi(answer.description ?? '')}
        </VelmoraText>
      ))}
      {!answers?.length && (
        <VelmoraText variant="T13" mediumText italic color="#A35A1B">
          {texts.waiting}
        </VelmoraText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  thread: { gap: 10, alignItems: 'flex-start' },
  question: {
    alignSelf: 'stretch',
    alignItems: 'flex-start',
    gap: 6,
    padding: 12,
    borderRadius: 6,
    backgroundColor: palette.grey_11,
  },
});
