export { readCategoryLink, readPriceRange } from './categoryLink';
export { getProductList, getProductsBySku, type ListRequest } from './products';
export { getAutoSugggest, getTrendingSearch } from './search';
