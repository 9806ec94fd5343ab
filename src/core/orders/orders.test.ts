import { filterObjectsByStatusCodes, getUnitPrice, statusMap, transformDataForReview } from '.';

test('filterObjectsByStatusCodes returns shipments with a trackable status', () => {
  const shipments = [
    { id: 1, trackingInfo: [{ statusCode: 'packed' }, { statusCode: 'start_trip' }] },
    { id: 2, trackingInfo: [{ statusCode: 'DELIVERED' }] },
    { id: 3 },
  ];
  const tracked = filterObjectsByStatusCodes(shipments, Object.keys(statusMap));
  expect(tracked.map(({ id }) => id)).toEqual([1]);
  expect(filterObjectsByStatusCodes(undefined, [])).toEqual([]);
});

test('transformDataForReview converts a shipment with items', () => {
  const shipment = { referenceNo: 'R1', grandTotal: 0, items: [{ sku: 'S1', qty: 2, price: 5 }] };
  expect(transformDataForReview(shipment)).toMatchObject({
    OrderNumber: 'R1',
    isAllShipmentReviewed: false,
    shipmentList: [
      { grandTotal: '', items: [{ sku: 'S1', qty: 2, name: '', is_product_reviewed: false }] },
    ],
  });
  expect(transformDataForReview({ referenceNo: 'R1' })).toEqual({});
});

test('made-to-measure items are priced by area', () => {
  expect(getUnitPrice('100', { isCustomized: true, area: 2.5 })).toBe(250);
  expect(getUnitPrice(100, { isCustomized: false, area: 2.5 })).toBe(100);
  expect(getUnitPrice(100)).toBe(100);
});
