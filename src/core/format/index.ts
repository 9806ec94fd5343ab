export {
  dateCheker,
  formatOrdinalDate,
  formatEnglishDate,
  formatDate,
  formatLongDate,
  formatReviewDate,
  formatShortDateTime,
  formatTimeAndDate,
  formatWeekdayDate,
  parseDate,
} from './date';
export { isNumber, roundHalfUp } from './decimal';
export { emailPattern, normalizeCode, normalizeEmail, normalizeInput } from './input';
export { getPlpIdAndName } from './listName';
export {
  findAnyMobile,
  findMobileByCountry,
  toNationalNumber,
  toInternationalNumber,
  stripPhoneSeparators,
} from './mobile';
export { emailValidationReg, mobileNumberReg, passwordReg } from './patterns';
export {
  formatDeduction,
  espTransform,
  formatMoney,
  formatRoundedMoney,
  getDiscountPercent,
  type Price,
  createPrice,
  getPrice,
  getTotalPrice,
  youSavedLabel,
} from './price';
export {
  pluralize,
  escapeHtml,
  isolateBidi,
  labelFor,
  isolateLtr,
  formatList,
  replaceVariables,
  truncateString,
} from './text';
export { isNewerVersion } from './version';
