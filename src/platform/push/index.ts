import { queueRecord } from '#/platform/collector';
import { withConsent } from '#/platform/consent';

const send = (record: object) => queueRecord('push', record);

/**
 * The messaging service for push notifications, text messages and emails. Data for marketing messages
 * requires consent; notifications about orders only need the customer ID.
 */
export const push = {
  setPushToken: (pushToken: string) => send({ pushToken }),
  setLanguage: (language: string) => send({ language }),
  login: (id: string) => send({ login: id }),
  logout: () => send({ logout: true }),
  addTags: (tags: Record<string, string>) => withConsent(() => send({ tags })),
  addSms: (number: string) => withConsent(() => send({ sms: number })),
  addEmail: (email: string) => withConsent(() => send({ email })),
};
