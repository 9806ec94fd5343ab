export { transformDataForReview, type ReviewableOrder } from './review';
export {
  checkIsBackToBack,
  cncStatusMap,
  filterObjectsByStatusCodes,
  statusMap,
  type ShipmentStatus,
} from './status';
