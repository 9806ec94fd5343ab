/** The keyboard for what is asked about a person, and what a phone offers to fill in. */
export const inputPresets = {
  firstName: { autoComplete: 'given-name' },
  lastName: { autoComplete: 'family-name' },
  email: { keyboardType: 'email-address', autoCapitalize: 'none', autoComplete: 'email' },
  mobile: { keyboardType: 'phone-pad', autoComplete: 'tel' },
} as const;
