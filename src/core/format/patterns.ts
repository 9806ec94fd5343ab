/** Word characters with single dots and hyphens between them, on both sides of the "@". */
export const emailValidationReg = /^\w+([.-]\w+)*@\w+([.-]\w+)*(\.\w\w+)+$/;

/** An Emirati mobile number without country code and leading zero. */
export const mobileNumberReg = /^5[0124568]\d{7}$/;

/** Eight characters with an upper-case and a lower-case letter, a digit and a sign. */
export const passwordReg = /^(?=.*?[A-Z])(?=.*?[a-z])(?=.*?[0-9])(?=.*?[#?!@$%^&*-]).{8,}$/;
