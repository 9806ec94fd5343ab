import { collect } from '#/platform/collector';

/** The hosted service that sends push notifications, texts and e-mails to a customer. */
export const push = {
  setLanguage: (language: string) => collect('push', { language }),
  login: (id: string) => collect('push', { login: id }),
  logout: () => collect('push', { logout: true }),
  addTags: (tags: Record<string, string>) => collect('push', { tags }),
  addSms: (number: string) => collect('push', { sms: number }),
  addEmail: (email: string) => collect('push', { email }),
};
