import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, palette, Touchable, VelmoraText } from '#/components';
import { labelFor } from '#/core/format';
import { useQueryKeys } from '#/core/queryKeys';
import type { ShipmentRecord } from '#/core/records/orders';
import { retryUnlessRejected, unwrap } from '#/services/clients/result';
import { getQuestionAnswer } from '#/services/orders';

import { CrmQaPopup } from './CrmQaPopup';
import { useHelpOptions } from './useHelpOptions';
import { QuestionAndAnswer } from './QuestionAndAnswer';
import { useHelpTexts } from './texts';

export function useShipmentQuestions({ shipmentNo }: ShipmentRecord) {
  const { data, refetch } = useQuery({
    queryKey: useQueryKeys().shipmentQuestions(shipmentNo),
    queryFn: () => unwrap(getQuestionAnswer({ data: { reference_no: shipmentNo } })),
    retry: retryUnlessRejected,
  });
  return { data, reload: refetch };
}

type Questions = ReturnType<typeof useShipmentQuestions>;

interface HelpProps {
  shipment: ShipmentRecord;
  questions: Questions;
  orderReference: string;
  orderDate?: string;
}

/** Opens the sheet for questions and cancellations. */
export function HelpButton({ shipment, questions, orderReference, orderDate }: HelpProps) {
  const { askForHelp } = useHelpTexts();
  const options = useHelpOptions({ status: shipment.status, orderDate });
  const [isOpen, setOpen] = useState(false);
  if (!options.canAsk && !options.canCancel) return null;
  return (
    <>
      <Touchable
        label={labelFor(askForHelp, shipment.shipmentNo)}
        onPress={() => setOpen(true)}
        hitSlop={6}
        style={styles.button}
      >
        <VelmoraText variant="T12" mediumText color={palette.white}>
          {askForHelp}
        </VelmoraText>
      </Touchable>
      <CrmQaPopup
        visible={isOpen}
        closeHandler={() => setOpen(false)}
        shipment={shipment}
        orderReference={orderReference}
        existinQa={questions.data ?? []}
        getAnsQuesFunc={questions.reload}
        {...options}
      />
    </>
  );
}

export function ShipmentQuestions({
  shipment,
  questions,
}: Pick<HelpProps, 'shipment' | 'questions'>) {
  const { viewYourQueries } = useHelpTexts();
  if (!questions.data?.length) return null;
  return (
    <View style={styles.thread}>
      <View style={styles.heading}>
        <Icon name="chat" size={16} />
        <VelmoraText variant="T12" mediumText accessibilityRole="header">
          {viewYourQueries}
        </VelmoraText>
      </View>
      <QuestionAndAnswer
        questionAndAnswers={questions.data}
        shipmentNo={shipment.shipmentNo}
        getAnsQuesFunc={questions.reload}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 4,
    backgroundColor: palette.black,
  },
  thread: { gap: 10 },
  heading: {
    flexDirection: 'row',
    alignSelf: 'center',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 6,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: palette.grey_12,
  },
});
