export const inputPresets = {
  firstName: { autoComplete: 'given-name' },
  lastName: { autoComplete: 'family-name' },
  email: { keyboardType: 'email-address', autoCapitalize: 'none', autoComplete: 'email' },
  mobile: { keyboardType: 'phone-pad', autoComplete: 'tel' },
} as const;
