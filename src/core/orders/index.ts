export { piecePrice } from './price';
export { transformDataForReview, type ReviewableOrder } from './review';
export { slotText, tConvert } from './slot';
export {
  checkIsBackToBack,
  cncStatusMap,
  filterObjectsByStatusCodes,
  statusMap,
  type ShipmentStatus,
} from './status';
