export { getDefaultAddress } from './address';
export { dateCheker, formatDate, longDate } from './date';
export { isNumber } from './decimal';
export { getPlpIdAndName } from './listName';
export { findMobileByCountry } from './mobile';
export { emailValidationReg, mobileNumberReg, passwordReg } from './patterns';
export { espTransform, wholePercent, youSavedLabel } from './price';
export { replaceVariables, truncateString } from './text';
export { isNewerVersion } from './version';
