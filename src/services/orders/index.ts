export { onCallBack } from './callBack';
export { cancelItem, cancelTracking, getItemByOrderNumberForCancel } from './cancellation';
export {
  backToBackDeliveryConfirm,
  deliveryConfirm,
  deliveryConfirmWithoutEncryption,
} from './delivered';
export { getOrderDetails, getOrdersDetalsForCnc, getStoreOrderDetails } from './details';
export {
  getLatestOrder,
  getOrderList,
  getOrdersDataForTracking,
  getStoreOrderList,
} from './history';
export { getOrderData } from './placed';
export { createDeliveryReview, getOrderListForReview } from './reviews';
export {
  deliveryReschedule,
  getAvailableDaysForReschedule,
  getAvailableSlotsForReschedule,
  getQuestionAnswer,
  getTrackingDetails,
  handleOrderInvoice,
  insertOrderShipQustionAnswer,
} from './shipments';
