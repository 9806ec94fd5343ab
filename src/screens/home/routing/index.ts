export { getLinkWidths, onPressBannerHandler, onPressBannerHandlerV2 } from './bannerPress';
export { reportPromotionInView } from './promotions';
export { generalBannerPressHandler } from './tilePress';
export { onPressViewAllHandler } from './viewAllPress';
export { WidgetButton } from './WidgetButton';
