export { piecePrice } from './price';
export { transformDataForReview, type ReviewableOrder } from './review';
export { hoursText, slotText, tConvert } from './slot';
export {
  checkIsBackToBack,
  cncStatusMap,
  filterObjectsByStatusCodes,
  statusMap,
  type ShipmentStatus,
} from './status';
