export {
  dateCheker,
  dayOfMonth,
  englishDate,
  formatDate,
  longDate,
  reviewDay,
  shortDateTime,
  timeAndDate,
  weekdayDate,
} from './date';
export { isNumber, roundHalfUp } from './decimal';
export { getPlpIdAndName } from './listName';
export {
  findAnyMobile,
  findMobileByCountry,
  localMobile,
  withDiallingCode,
  withoutGaps,
} from './mobile';
export { emailValidationReg, mobileNumberReg, passwordReg } from './patterns';
export {
  deduction,
  espTransform,
  money,
  moneyInList,
  percentSaved,
  type Price,
  priced,
  priceOf,
  priceOfAll,
  youSavedLabel,
} from './price';
export {
  counted,
  escapeHtml,
  inOwnDirection,
  labelFor,
  leftToRight,
  listed,
  replaceVariables,
  truncateString,
} from './text';
export { isNewerVersion } from './version';
