export { onCallBack } from './callBack';
export { cancelItem, cancelTracking, getItemByOrderNumberForCancel } from './cancellation';
export {
  backToBackDeliveryConfirm,
  deliveryConfirm,
  deliveryConfirmWithoutEncryption,
} from './deliveryConfirmation';
export { getOrderDetails, getOrdersDetalsForCnc, getStoreOrderDetails } from './details';
export { getOrderList, getOrdersDataForTracking, getStoreOrderList } from './history';
export { getOrderData } from './placedOrder';
export { createDeliveryReview, getOrderListForReview } from './reviews';
export {
  deliveryReschedule,
  getAvailableDaysForReschedule,
  getAvailableSlotsForReschedule,
  getQuestionAnswer,
  handleOrderInvoice,
  insertOrderShipQustionAnswer,
} from './shipments';
