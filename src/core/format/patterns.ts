export const emailValidationReg = /^\w+([.-]\w+)*@\w+([.-]\w+)*(\.\w\w+)+$/;

/** UAE mobile number without country code and leading zero. */
export const mobileNumberReg = /^5[0124568]\d{7}$/;

/** At least 8 characters with upper case, lower case, a digit and a special character. */
export const passwordReg = /^(?=.*?[A-Z])(?=.*?[a-z])(?=.*?[0-9])(?=.*?[#?!@$%^&*-]).{8,}$/;
