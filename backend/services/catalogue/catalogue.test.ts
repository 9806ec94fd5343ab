/*
 * Exercises the catalogue service from the outside, by sending GraphQL queries and one file upload
 * to a test backend and checking the answers. The cases cover product lookup, variants, requested
 * attributes, flash sale stock, delivery estimates and reviews, and end with a check that the
 * sample data fills the sections of a product page. Where a test needs a change of state, it
 * places an order, moves the shop's clock or posts a review, then queries again.
 */
import { skuOf } from '../../data/products';
import { findProduct } from '../../shop/catalogue';
import { buy, fillCart, testBackend } from '../../testing';

/**
 * One backend serves the whole file, so a test that buys, advances the clock or posts a review
 * acts on the same instance that the other tests use.
 */
const backend = testBackend();

/**
 * Both arguments are pasted into the query text, so string values must bring their own double
 * quotes. The result is unwrapped to the product itself, or null if there is none.
 */
const getProduct = (args: string, fields: string) =>
  backend
    .requestGraphql('catalogue', `{ getProductDetailForMobile(${args}) { ${fields} } }`)
    .then(({ getProductDetailForMobile }) => getProductDetailForMobile);

/**
 * The last argument is a size index: 1 is the 180 × 200 cm bed in the variant test, and leaving it
 * out gives the 160 × 200 cm one.
 */
const bed = skuOf('bed', 'walnut', 1);

test('the product ID takes precedence over the URL key', async () => {
  const sofa = findProduct(backend.shop, skuOf('sofa', 'teal'));
  // The key is wrapped in a path and a query string on purpose, so the lookup passes only if the
  // resolver strips both.
  const urlKey = `"/p/${sofa?.urlKey}?utm_source=mail"`;
  expect(await getProduct(`urlKey: ${urlKey}`, '_id')).toEqual({ _id: sofa?.sku });
  expect(await getProduct(`urlKey: ${urlKey}, id: "${bed}"`, '_id')).toEqual({ _id: bed });
  // An unknown key must give null instead of an error.
  expect(await getProduct('urlKey: "nothing-1"', '_id')).toBeNull();
});

test('size variants keep the colour, colour variants keep the size, and both include the product itself', async () => {
  const related = 'related_base_id _id base_value { value }';
  // The order of the two lists is part of the contract: sizes come first, colours second.
  const { relatedProducts, relatedProducts2 } = await getProduct(
    `id: "${bed}", language: "en"`,
    `relatedProducts { ${related} } relatedProducts2 { ${related} }`,
  );
  expect(relatedProducts).toEqual([
    { related_base_id: 'size', _id: skuOf('bed', 'walnut'), base_value: { value: '160 × 200 cm' } },
    { related_base_id: 'size', _id: bed, base_value: { value: '180 × 200 cm' } },
  ]);
  // The array comparison also fixes the order of the colours, and the size index 1 in each
  // expected SKU proves that the size is kept.
  expect(relatedProducts2.map(({ _id }: { _id: string }) => _id)).toEqual(
    ['oatmeal', 'graphite', 'walnut', 'white'].map((finish) => skuOf('bed', finish, 1)),
  );
});

test('only the requested attributes are returned', async () => {
  // The unknown name must be dropped silently. The two known attributes are expected in the order
  // of the product's attributes.
  const args = `id: "${skuOf('tile', 'slate')}", fields: ["customized_uom", "uom", "nonsense"]`;
  expect(await getProduct(args, 'otherFields { field_id value }')).toEqual({
    otherFields: [
      { field_id: 'customized_uom', value: true },
      { field_id: 'uom', value: 'm²' },
    ],
  });
});

test('orders reduce the remaining quantity of a flash sale', async () => {
  const sku = skuOf('corner-sofa', 'olive');
  const getQuantities = async () =>
    (await getProduct(`id: "${sku}"`, 'selectedPrice { soldQty salableQty }')).selectedPrice;
  // Sold and remaining quantities add up to the 20 pieces of the sale: 13 + 7 before the order and
  // 16 + 4 after buying three.
  expect(await getQuantities()).toEqual({ soldQty: 13, salableQty: 7 });
  buy(backend.shop, { customer: null, items: { [sku]: 3 } });
  expect(await getQuantities()).toEqual({ soldQty: 16, salableQty: 4 });
  // Five pieces are more than the four left, so filling the cart must throw.
  expect(() => fillCart(backend.shop, { customer: null, items: { [sku]: 5 } })).toThrow();
});

test('the delivery estimate has a future order deadline, and depends on the area', async () => {
  const estimate = async (location: string) => {
    const query = `{ getDeliveryTime(loc: { sellerId: "ZIVOVUDARIDEVAVID", ${location} }) {
      nextDeliveryDate orderWithin startDay endDay } }`;
    return (await backend.requestGraphql('catalogue', query)).getDeliveryTime;
  };
  const city = 'rec: 101, isCityLimit: true';
  // Five passes sample the day at 0, 5, 10, 15 and 20 hours from the starting time, so the check
  // doesn't depend on the hour at which the test begins.
  for (let hours = 0; hours < 24; hours += 5) {
    const { orderWithin, nextDeliveryDate } = await estimate(city);
    // Measured against the shop's clock, not the system's, because advanceClock moves only the
    // former.
    const timeLeft = Date.parse(orderWithin) - backend.shop.now().getTime();
    expect(timeLeft).toBeGreaterThan(0);
    expect(timeLeft).toBeLessThanOrEqual(24 * 60 * 60 * 1000);
    expect(Date.parse(nextDeliveryDate)).toBeGreaterThan(Date.parse(orderWithin));
    backend.shop.advanceClock(5 * 60 * 60 * 1000);
  }
  expect(await estimate('rec: 104, isRemoteArea: true')).toMatchObject({ startDay: 5, endDay: 8 });
  // Without a zone there is no estimate, and the query answers null.
  expect(await estimate('rec: null')).toBeNull();
});

test('a review with a photo appears on all colours of the product', async () => {
  // The empty object in media holds the place into which the upload puts the file.
  const ratingReview = { typeId: skuOf('desk', 'oak'), rating: 4, title: 'Solid', media: [{}] };
  const form = new FormData();
  form.set(
    'operations',
    JSON.stringify({
      query: 'mutation ($r: RatingReviewInput) { addRatingReview(ratingReview: $r) }',
      variables: { r: ratingReview },
    }),
  );
  // The map ties the form part named photo to a path inside the variables, as in the GraphQL
  // multipart request convention; the path must match the shape of the review above.
  form.set('map', JSON.stringify({ photo: ['variables.r.media.0.file'] }));
  form.set('photo', new File(['picture'], 'desk.jpg', { type: 'image/jpeg' }));
  // No content type is set by hand, because the multipart boundary has to come from the form data.
  await backend.fetch('http://localhost:4010/catalogue/graphql', { method: 'POST', body: form });

  const fields = 'ratingReview { reviews { title media { url } } }';
  // The review was written for the oak desk and is read from the white one, which proves that
  // colours share reviews.
  const { reviews } = (await getProduct(`id: "${skuOf('desk', 'white')}"`, fields)).ratingReview;
  expect(reviews[0].title).toBe('Solid');
  const photo = await backend.fetch(reviews[0].media[0].url);
  expect(await photo.text()).toBe('picture');
});

test('the catalogue has a product for every section of the product page', async () => {
  // Asks for one broad set of fields for every product, so each check below can pick the section
  // that its product is meant to fill.
  const getPage = async (kind: string, finish: string, size = 0) => {
    const fields =
      '["customized_category", "customized_uom", "story_page", "hello_ar_product_code"]';
    return getProduct(
      `id: "${skuOf(kind, finish, size)}", country: "ae", fields: ${fields}`,
      `otherFields { key value } pdpBanners { isSlider media { appLink { targetMode } } }
      selectedPrice { offerPriceDisplay } coreFields { msg { learn_more } installation_option_mandatory }
      relatedProducts { inventoryStock { inStock } } buyFamily { inventoryStock { inStock } }
      ratingReview { reviews { media { type } } } fieldset { pdpGroups { fields { display_as_image } } }`,
    );
  };
  const sofa = await getPage('sofa', 'teal');
  // At least one companion must be out of stock, so that this state can be seen on the page too.
  expect(sofa.buyFamily.map((each: WithStock) => each.inventoryStock.inStock)).toContain(false);
  expect(sofa.otherFields).toContainEqual({ key: 'hello_ar_product_code', value: 'sofa-teal' });
  // The pattern needs a photo before a video in the serialised reviews, so it depends on their
  // order.
  expect(JSON.stringify(sofa.ratingReview.reviews)).toMatch(/image\/webp.*video\/mp4/);
  expect(JSON.stringify(sofa.fieldset)).toContain('"display_as_image":true');
  const { pdpBanners } = await getPage('bed', 'oatmeal');
  expect(pdpBanners.map(({ isSlider }: { isSlider: boolean }) => isSlider)).toEqual([true, false]);
  const mattress = await getPage('mattress', 'white');
  expect(mattress.relatedProducts.map((each: WithStock) => each.inventoryStock.inStock)).toContain(
    false,
  );
  const story = mattress.otherFields.find(({ key }: { key: string }) => key === 'story_page');
  // The attribute holds a URL, and fetching it shows that the story page really exists.
  expect((await backend.fetch(story.value)).ok).toBe(true);
  // This is the price that applies outside the flash sale, not the current sale price.
  expect((await getPage('corner-sofa', 'olive')).selectedPrice.offerPriceDisplay).toBe(3150);
  expect((await getPage('bunk-bed', 'oak')).coreFields.installation_option_mandatory).toBe(true);
  expect((await getPage('tile', 'slate')).coreFields.msg[0].learn_more).toContain('/return-policy');
});

interface WithStock {
  inventoryStock: { inStock: boolean };
}
