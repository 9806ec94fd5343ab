export { inShoppersStore, openPage } from './page';
export {
  addressOf,
  cleanLink,
  getPromoSku,
  landingPageId,
  productUrlKey,
  toAddress,
} from './parts';
export { firstPicture, pictureAddress, prependHttpsIfNotExists, productPicture } from './picture';
export { shareLinkQuery } from './share';
export { linkToTell } from './tell';
export { chooseWidgetLinkFromMultiple, getWidgetTargetLink } from './widget';
