import type { ShipmentQuestion } from '#/core/records/orders';

/** Asked by the seller or by customer care, who wait for the shopper's word. */
export const needsCustomerReply = ({ created_by, is_replied }: ShipmentQuestion) =>
  created_by !== 'customer' && is_replied === '0';

/** One question at a time. What others ask the shopper is no reason to wait. */
export const hasPendingQuestion = ([latest]: ShipmentQuestion[]) =>
  !!latest && !latest.answers?.length && !needsCustomerReply(latest);
