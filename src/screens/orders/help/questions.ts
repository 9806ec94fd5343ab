import type { ShipmentQuestion } from '#/core/records/orders';

/** Questions by the seller or customer care that the customer hasn’t answered. */
export const needsCustomerReply = ({ created_by, is_replied }: ShipmentQuestion) =>
  created_by !== 'customer' && is_replied === '0';

/** Customers can only ask another question once the latest one has been answered. */
export const hasPendingQuestion = ([latest]: ShipmentQuestion[]) =>
  !!latest && !latest.answers?.length && !needsCustomerReply(latest);
