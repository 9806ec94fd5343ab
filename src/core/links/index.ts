export { addressOf } from './address';
export { cleanLink, landingPageId, productUrlKey } from './keys';
export { openPage } from './page';
export { pictureAddress, productPicture } from './picture';
export { shareLinkQuery } from './share';
export { linkToTell } from './tell';
export {
  chooseWidgetLinkFromMultiple,
  getPromoSku,
  getWidgetTargetLink,
  prependHttpsIfNotExists,
  type WidgetTarget,
} from './widget';
