export { logAdsClick, recentAdOf } from './clicks';
export { logAdsImpressions } from './impressions';
