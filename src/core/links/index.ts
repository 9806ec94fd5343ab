export { localizeUrl, openUrl } from './openUrl';
export {
  parseLink,
  cleanLink,
  getPromoSku,
  getLandingPageId,
  getProductUrlKey,
  toParsedLink,
} from './parseLink';
export { findFirstImage, getImageUrl, prependHttpsIfNotExists, getProductImageUrl } from './image';
export { shareLinkQuery } from './share';
export { redactLink } from './redactLink';
export { chooseWidgetLinkFromMultiple, getWidgetTargetLink } from './widget';
