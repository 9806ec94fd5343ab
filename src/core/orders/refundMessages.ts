/** A message about the refund, shown with certain statuses of a return. */
export interface RefundMessage {
  status: string[];
  message: string;
  /** The message contains `{currency}` and `{amount}`. */
  replace?: boolean;
}

const inProgressStatuses = [
  'returnapproved',
  'scheduledpickup',
  'itempicked',
  'itemreceivedathub',
  'itemverified',
];

type Texts = Record<'requested' | 'underWay' | 'issued' | 'credited', string>;

export const getRefundMessages = (texts: Texts): RefundMessage[] => [
  { status: ['receivedreturnrequest'], message: texts.requested },
  { status: inProgressStatuses, message: texts.underWay },
  { status: ['refundinitated'], message: texts.issued },
  // Services use both spellings.
  {
    status: ['refundcredited', 'returncompleated', 'returncompleted'],
    replace: true,
    message: texts.credited,
  },
];
