import { queueRecord } from '#/platform/collector';
import { withConsent } from '#/platform/consent';

const tell = (record: object) => queueRecord('push', record);

/**
 * The hosted service that sends push notifications, texts and e-mails to a customer. Those about an
 * order need no more than the customer's number.
 */
export const push = {
  setPushToken: (pushToken: string) => tell({ pushToken }),
  setLanguage: (language: string) => tell({ language }),
  login: (id: string) => tell({ login: id }),
  logout: () => tell({ logout: true }),
  addTags: (tags: Record<string, string>) => withConsent(() => tell({ tags })),
  addSms: (number: string) => withConsent(() => tell({ sms: number })),
  addEmail: (email: string) => withConsent(() => tell({ email })),
};
