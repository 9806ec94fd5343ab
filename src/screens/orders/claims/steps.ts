import type { QueueHistoryStatus } from '#/core/records/orders';

export const progressGreen = '#1EC07A';

export const getCurrentStep = (steps: QueueHistoryStatus[]) =>
  steps.find(({ iconStatus }) => iconStatus === 'current');

export const isRefundedToWallet = ({
  statusKey,
  resolution_type,
  iconStatus,
}: QueueHistoryStatus) =>
  statusKey === 'refundcredited' &&
  resolution_type === 'wallet' &&
  (iconStatus === 'current' || iconStatus === 'previous');
