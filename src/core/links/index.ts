export { shareLinkQuery } from './share';
export {
  chooseWidgetLinkFromMultiple,
  getPromoSku,
  getWidgetTargetLink,
  prependHttpsIfNotExists,
  type WidgetTarget,
} from './widget';
