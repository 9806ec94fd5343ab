/*
 * Checks the content of pages and settings through the backend's own GraphQL services. The link
 * tests fetch a page, flatten its rows, widgets and tabs into a list of links, and then either
 * resolve each link the way its mode requires or compare the names of landing pages. The other
 * tests search complete responses for media files that don't exist and for text that's still in
 * English. Several tests first check how much they found, so that an empty response can't pass
 * unnoticed.
 */
import { existsSync } from 'node:fs';
import { join } from 'node:path';

import type { ContentPage, PageRow, PageTab, PageWidget } from '#/core/records/content';

import { landingPages } from '../data/pages/landing';
import { testBackend } from '../testing';

const backend = testBackend();

/**
 * The service returns a list, which is empty for an unknown page, so the result is then undefined.
 * isValidLink relies on that to recognise dead landing pages.
 */
async function getPage(pageId: string, locale: string): Promise<ContentPage | undefined> {
  const query = `query ($pageId: String, $locale: String) {
    getPage(pageId: $pageId, locale: $locale) { pageName selectRows selectTabs } }`;
  return (await backend.requestGraphql('content', query, { pageId, locale })).getPage[0];
}

/** All links on a page, including those nested in rows and tabs. */
function linksOf({ selectRows, selectTabs }: ContentPage): Link[] {
  // Tabs contain rows of their own, which are treated like the rows of the page. The link of the
  // tab itself is added separately below.
  const rows = [
    ...(selectRows ?? []),
    ...(selectTabs ?? []).flatMap((tab) => tab.selectRows ?? []),
  ];
  return [...rows.flatMap(linksInRow), ...(selectTabs ?? []).flatMap(linksInTab)];
}

/**
 * Both fields are optional because links are collected without checking whether a widget has one.
 * isValidLink accepts those without a target.
 */
interface Link {
  to?: string;
  mode?: string;
}

/**
 * The "view all" button is given the mode of a product listing here, as only its URL is read.
 */
const linksInRow = ({ widgets = [], viewAll }: PageRow): Link[] => [
  { to: viewAll?.fields?.buttonUrl, mode: 'PLP' },
  ...widgets.flatMap(linksInWidget),
];

/**
 * Calls itself for widgets in inner rows, so links are found at any depth. The first link falls
 * back to targetType if there's no targetMode.
 */
const linksInWidget = (widget: PageWidget): Link[] => [
  { to: widget.targetLink, mode: widget.targetMode ?? widget.targetType },
  { to: widget.targetLink2, mode: widget.targetMode },
  ...(widget.buttons ?? []).map(({ fields }) => ({
    to: fields?.buttonUrl,
    mode: fields?.buttonTargetMode,
  })),
  ...(widget.innerRows ?? []).flatMap(({ fields }) =>
    (fields?.widgets ?? []).flatMap((each) => linksInWidget(each.fields ?? {})),
  ),
];

function linksInTab({ targetLink = '' }: PageTab): Link[] {
  // "/p/oak-table" gives the kind "p" and the target "oak-table", so the mode is PDP. A link of
  // another form leaves both undefined and counts as a link without a target.
  const [, kind, to] = /^\/(landing|p|c)\/(.*)/.exec(targetLink) ?? [];
  return [{ to, mode: { landing: 'Landing Page', p: 'PDP', c: 'PLP' }[kind ?? ''] }];
}

async function isValidLink({ to: link, mode: targetMode }: Link): Promise<boolean> {
  // A link can carry its own mode, which then wins over the one of the widget:
  // "new-home?targetMode=Landing Page" gives "new-home" and "Landing Page".
  const [to, mode = targetMode] = link?.split('?targetMode=') ?? [];
  if (!to || mode === 'Popup') return true;
  if (mode === 'external') return (await backend.fetch(to)).ok;
  if (mode === 'Landing Page') return Boolean(await getPage(to, 'ar'));
  if (mode === 'PDP') {
    const query = `{ getProductDetailForMobile(urlKey: "${to}") { _id } }`;
    return Boolean((await backend.requestGraphql('catalogue', query)).getProductDetailForMobile);
  }
  // Every remaining mode, including a missing one, is treated as a product listing, which has to
  // contain at least one product.
  const query =
    'query ($id: String, $store: Store!) { list(categoryId: $id, store: $store) { totalProducts } }';
  // Filters after the question mark are cut off, so "sofas?color=red" is checked as "sofas". The
  // listing is that of the UAE, whatever country the page is for.
  const variables = { id: to.split('?')[0], store: { country: 'ae', language: 'en' } };
  return (await backend.requestGraphql('listing', query, variables)).list.totalProducts > 0;
}

test.each([
  ...['UAE', 'BH', 'QA', 'OM'].flatMap((country) => [
    `${country} Home Page`,
    `${country} Category Page`,
  ]),
  ...Object.keys(landingPages),
  'new-home-om',
])('%s has no dead links', async (id) => {
  const page = await getPage(id, id.startsWith('UAE') ? 'en-US' : 'ar');
  const links = linksOf(page ?? {});
  // A page that doesn't exist yields no links and would otherwise pass as having no dead ones.
  expect(links.length).toBeGreaterThan(5);
  // A filter callback can't wait for a promise, so each link becomes an empty array if valid, or
  // an array with itself if dead. Flattening leaves the dead links, which a failure then prints.
  const deadLinks = await Promise.all(
    links.map(async (link) => ((await isValidLink(link)) ? [] : [link])),
  );
  expect(deadLinks.flat()).toEqual([]);
});

test.each(['OM Home Page', 'OM Category Page', 'new-home-om', 'better-sleep-om'])(
  '%s links only to landing pages of its own country',
  async (id) => {
    const links = linksOf((await getPage(id, 'ar')) ?? {});
    const pages = links.flatMap(({ to, mode }) => (mode === 'Landing Page' && to ? [to] : []));
    // Without this, a page with no links to landing pages would pass the next check.
    expect(pages.length).toBeGreaterThan(0);
    expect(pages.filter((page) => !page.endsWith('-om'))).toEqual([]);
  },
);

test('all media files in pages, settings and products exist', async () => {
  const settings = `query ($locale: String) { screensCollection(locale: $locale) {
    items { componentsCollection { items { componentData config } } } } }`;
  const responses = await Promise.all([
    ...['en-US', 'ar'].flatMap((locale) => [
      backend.requestGraphql('content', settings, { locale }),
      ...['UAE Home Page', 'UAE Category Page', 'summer-sale', 'new-home', 'better-sleep'].map(
        (page) => getPage(page, locale),
      ),
    ]),
    backend.requestGraphql(
      'catalogue',
      '{ listAllIdeas(limit: 100) { list { imageUrl videoUrl images { url } } } }',
    ),
    backend.requestGraphql(
      'listing',
      '{ list(pageSize: 200, store: { country: "ae" }) { blocks { columns { product { images { value } } } } } }',
    ),
  ]);
  // Searching the serialized responses finds paths at any depth, without knowing the fields
  // they're in.
  const paths = JSON.stringify(responses).match(/\/media\/[^"{}]+\.\w+/g) ?? [];
  // Paths start with /media, so they're resolved from the folder above this one. The set avoids
  // looking up a repeated path twice.
  const missing = [...new Set(paths)].filter((path) => !existsSync(join(__dirname, '..', path)));
  expect(paths.length).toBeGreaterThan(500);
  expect(missing).toEqual([]);
});

test('all settings are translated into Arabic', async () => {
  const query = `{ screensCollection(locale: "ar") { items { screenName componentsCollection {
    items { componentName componentData } } } } }`;
  const { items } = (await backend.requestGraphql('cms', query)).screensCollection;
  const english: string[] = [];
  // The replacer serves as a visitor for every nested key and value, and the resulting string is
  // ignored. It has to return the value unchanged, or its children wouldn't be visited.
  JSON.stringify(items, (key, value: unknown) => {
    // Looks for two neighbouring runs of at least three lowercase letters. "Shop now" matches
    // through "hop now", while a single word or "size-guide" doesn't.
    const isText = typeof value === 'string' && /[a-z]{3,} [a-z]{3,}/.test(value);
    // Text that contains any Arabic letter counts as translated, so brand names within it are
    // fine. Keys ending in "Name" are exempt.
    if (isText && !/[\u0600-\u06ff]/.test(value) && !key.endsWith('Name')) english.push(value);
    return value;
  });
  expect(english).toEqual([]);
});
