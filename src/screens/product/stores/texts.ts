export const storeTexts = {
  storeInventoryInfo: {
    thisProduct: 'This Product Available',
    inStore: 'In Store',
    checkInA: 'Check in a',
    selectStore: 'Store',
    storeInStock: 'Store - In Stock',
    changeStore: 'Change store',
    visitUsPreferred: 'Visit us at your preferred Velmora Home store',
    productDisplayed: 'Product Displayed in the stores',
    getDirection: 'Direction',
    yourStoreChanged: 'Your preferred store changed',
  },
};
