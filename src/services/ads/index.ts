export { logAdsClick, getRecentAdClick } from './clicks';
export { logAdsImpressions } from './impressions';
