import { palette } from '#/components';

import type { useReturnTexts } from './texts';

const green = '#0E8A50';
const red = '#D12E27';

interface ReturnStatus {
  text: Extract<keyof ReturnType<typeof useReturnTexts>, `t_${string}`>;
  color: string;
}

/** Keyed by the status as normalised by `formatString`. */
const statuses: Partial<Record<string, ReturnStatus>> = {
  completed: { text: 't_completed', color: green },
  canceled: { text: 't_canceled', color: red },
  confirmed: { text: 't_confirmed', color: green },
  rejected: { text: 't_rejected', color: red },
  processing: { text: 't_processing', color: palette.black },
  pending: { text: 't_pending', color: palette.black },
  approved: { text: 't_approved', color: palette.black },
};

export const formatString = (text = '') => text.toLowerCase().replace(/\s+/g, '');

export const returnStatus = (status?: string) => statuses[formatString(status)];
