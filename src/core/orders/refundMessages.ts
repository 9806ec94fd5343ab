/** What there is to say of the money at some steps of a return. */
export interface RefundMessage {
  /** The keys of the steps. */
  status: string[];
  message: string;
  /** The message tells `{currency}` and `{amount}`. */
  replace?: boolean;
}

const underWay = [
  'returnapproved',
  'scheduledpickup',
  'itempicked',
  'itemreceivedathub',
  'itemverified',
];

type Texts = Record<'requested' | 'underWay' | 'issued' | 'credited', string>;

export const getRefundMessages = (texts: Texts): RefundMessage[] => [
  { status: ['receivedreturnrequest'], message: texts.requested },
  { status: underWay, message: texts.underWay },
  { status: ['refundinitated'], message: texts.issued },
  // Services spell the last step either way.
  {
    status: ['refundcredited', 'returncompleated', 'returncompleted'],
    replace: true,
    message: texts.credited,
  },
];
