export { apiResponseLog, crash_report_identify_user, logError, logInfo } from './log';
export {
  errorToast,
  showFeedbackToast,
  showToast,
  successToast,
  vibrateFeedbackOptions,
  warningToast,
} from './toasts';
