import {
  chooseWidgetLinkFromMultiple,
  getPromoSku,
  getWidgetTargetLink,
  getLandingPageId,
  redactLink,
  prependHttpsIfNotExists,
  getProductUrlKey,
} from '.';

test('a split banner opens the link of the half that was tapped', () => {
  const widget = { targetLink: '/old', targetLinkNew: '/new', targetLink2: '/second' };
  expect(getWidgetTargetLink(widget)).toBe('/new');
  expect(getWidgetTargetLink({ ...widget, targetLinkNew: '' })).toBe('/old');
  expect(chooseWidgetLinkFromMultiple(widget)).toBe('/new');
  expect(chooseWidgetLinkFromMultiple(widget, true, true)).toBe('/new');
  expect(chooseWidgetLinkFromMultiple(widget, true, false)).toBe('/second');
});

test.each([
  ['//media.example/a.jpg', 'https://media.example/a.jpg'],
  ['https://media.example/a.jpg', 'https://media.example/a.jpg'],
  ['http://localhost/a.jpg', 'http://localhost/a.jpg'],
])('prependHttpsIfNotExists(%s) returns an absolute URL', (link, absolute) => {
  expect(prependHttpsIfNotExists(link)).toBe(absolute);
});

test.each([
  ['/ae/en/sofas?sort=new&promoSku=SOFA%201#top', 'SOFA 1'],
  ['https://shop.example/sofas?promoSku=S1&promoSku=S2', 'S1'],
  ['/ae/en/sofas', null],
  ['', null],
])('getPromoSku reads "%s" as %s', (link, sku) => {
  expect(getPromoSku({ link })).toBe(sku);
});

test.each([
  'summer',
  '/landing/summer/#top',
  '/landing//summer/?utm_source=mail',
  'https://shop.example/ae/en/landing/summer',
])('getLandingPageId finds the page id in "%s"', (link) =>
  expect(getLandingPageId(link)).toBe('summer'),
);

test.each(['sofa-12345', '/p/sofa-12345', '/c//sofa-12345', '/sofa-12345?colour=grey'])(
  'getProductUrlKey finds the URL key in "%s"',
  (link) => expect(getProductUrlKey(link)).toBe('sofa-12345'),
);

test.each([
  ['https://shop.example/reset-password?key=1&utm_source=mail', '?utm_source=mail'],
  ['https://shop.example/reset-password?key=1#token=2', ''],
])('redactLink removes tokens from %s', (link, query) =>
  expect(redactLink(link)).toBe(`https://shop.example/reset-password${query}`),
);
