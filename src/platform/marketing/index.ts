import { queueRecord } from '#/platform/collector';
import { withConsent } from '#/platform/consent';

type Attributes = Record<string, string | number | undefined>;

let identity = '';

const send = (record: object) => withConsent(() => queueRecord('marketing', record));

export const marketing = {
  track: (event: string, payload: object, label?: string) =>
    send({ event, payload, label, identity }),

  updateProfile: (attributes: Attributes) => send({ attributes, identity }),

  optIn: () => send({ optIn: true }),

  setLocation: (location: { latitude: number; longitude: number }) =>
    send({ place: location, identity }),

  login(email: string) {
    identity = email;
    send({ login: email });
  },

  logoutAndClearIdentity() {
    send({ logout: identity });
    identity = '';
  },
};
