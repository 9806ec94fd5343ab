import { collect } from '#/platform/collector';

type Attributes = Record<string, string | number | undefined>;

let identity = '';

export const marketing = {
  track: (event: string, payload: object, label?: string) =>
    collect('marketing', { event, payload, label, identity }),

  updateProfile: (attributes: Attributes) => collect('marketing', { attributes, identity }),

  optIn: () => collect('marketing', { optIn: true }),

  setLocation: (place: { latitude: number; longitude: number }) =>
    collect('marketing', { place, identity }),

  login(email: string) {
    identity = email;
    collect('marketing', { login: email });
  },

  logoutAndClearIdentity() {
    collect('marketing', { logout: identity });
    identity = '';
  },
};
