export { landingPageId, productUrlKey } from './keys';
export { openPage } from './page';
export { pictureAddress, productPicture } from './picture';
export { shareLinkQuery } from './share';
export {
  chooseWidgetLinkFromMultiple,
  getPromoSku,
  getWidgetTargetLink,
  prependHttpsIfNotExists,
  type WidgetTarget,
} from './widget';
