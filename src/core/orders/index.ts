export { getUnitPrice } from './price';
export { transformDataForReview, type ReviewableOrder } from './review';
export { formatHours, formatTimeSlot, tConvert } from './slot';
export {
  checkIsBackToBack,
  cncStatusMap,
  filterObjectsByStatusCodes,
  statusMap,
  type ShipmentStatus,
} from './status';
