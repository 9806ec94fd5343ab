import { queueRecord } from '#/platform/collector';
import { withConsent } from '#/platform/consent';

type Attributes = Record<string, string | number | undefined>;

let identity = '';

const tell = (record: object) => withConsent(() => queueRecord('marketing', record));

export const marketing = {
  track: (event: string, payload: object, label?: string) =>
    tell({ event, payload, label, identity }),

  updateProfile: (attributes: Attributes) => tell({ attributes, identity }),

  optIn: () => tell({ optIn: true }),

  setLocation: (place: { latitude: number; longitude: number }) => tell({ place, identity }),

  login(email: string) {
    identity = email;
    tell({ login: email });
  },

  logoutAndClearIdentity() {
    tell({ logout: identity });
    identity = '';
  },
};
