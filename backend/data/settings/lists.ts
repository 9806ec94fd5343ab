/*
 * Configures the product list, the search and the wishlist, including sort choices and filter
 * colours. The swatch map gives a colour one entry per language, both pointing to the same hex
 * value. Object.fromEntries keeps the last value for a repeated key, so the finishes are reversed
 * first: when two share a colour name, the one listed earlier in finishes decides the hex. Without
 * the reversal the later one would.
 */
import { forEveryCountry } from '#/core/constants/countries';

import { finishes } from '../finishes';
import { text } from '../text';
import { enabledInAllCountries, enabledOnPhones } from './screen';
import type { Screen } from './screen';

/**
 * The key and order together identify a choice: price occurs twice, with asc for cheapest first
 * and desc for dearest first.
 */
const sort = (en: string, ar: string, key: string, order: string) => ({
  label: text(en, ar),
  value: { key, order },
});

/** Colour swatches by their name in both languages. */
const swatches = Object.fromEntries(
  Object.values(finishes)
    .toReversed()
    .flatMap(({ colour, hex }) => [
      [colour.en, hex],
      [colour.ar, hex],
    ]),
);

/**
 * Search and wishlist share this one value, so scanning is switched for both at once.
 */
const scanner = forEveryCountry(enabledOnPhones);

/**
 * Labels containing | pack several word forms into one string, told apart only by position. The
 * Arabic ones run singular, dual, plural and then the form used with larger numbers, so keep that
 * order when translating. The labels ending in One hold the singular by itself.
 */
export const plp: Screen = {
  LOCATION_SELECTION_STRIP: {},
  'Top Sliding Filter': {},
  'PLP Data': {
    english: {
      productNotFound: 'No products match your search. Try fewer filters or a different word.',
    },
    texts: {
      MultiSizeLabel: text('Sizes', 'مقاس|مقاسان|مقاسات|مقاساً'),
      MultiSizeLabelOne: text('Size', 'مقاس'),
      MultiColorLabel: text('Colours', 'لون|لونان|ألوان|لوناً'),
      MultiColorLabelOne: text('Colour', 'لون'),
    },
    config: {
      isEnableSponsoredProducts: true,
      carouselEnabledV2: true,
      carouselEnabledByDefault: true,
      ramLimit: 3,
      enableYouSaved: enabledInAllCountries,
    },
  },
  'PLP Filter And Sort Bar': {
    english: { itemsLabel: 'item|items' },
    texts: {
      sortOptions: [
        sort('Recommended', 'المقترحة', 'position', 'asc'),
        sort('Price: low to high', 'السعر: من الأقل إلى الأعلى', 'price', 'asc'),
        sort('Price: high to low', 'السعر: من الأعلى إلى الأقل', 'price', 'desc'),
        sort('Biggest discount', 'أكبر خصم', 'discount', 'desc'),
        sort('Newest', 'وصل حديثاً', 'newest', 'desc'),
      ],
      colors: swatches,
    },
  },
  PLP_OFFER_TIMER: {
    // Abbreviated to fit on small phones.
    english: {
      hour: 'Hr',
      hours: 'Hrs',
      minute: 'Min',
      minutes: 'Min',
      second: 'Sec',
      seconds: 'Sec',
    },
    config: { enableTimer: enabledInAllCountries },
  },
  'Selected plp product': {
    config: { showSelectedplpProductInsidePlpDataV2: true },
  },
};

export const search: Screen = {
  'Search Data': {
    texts: {
      SearchPlaceholderTitle: text('What are you looking for?', 'عمّ تبحث؟'),
    },
    config: {
      showScanButton: scanner,
    },
  },
};

export const wishlist: Screen = {
  'Wishlist Data': {
    english: {
      wishListLabel: 'Wishlist ({num_of_items})',
      wishlistAddedSuccess: 'Added to your wishlist',
      productMoved: 'Moved to your cart',
      productsMoved: 'All items moved to your cart',
    },
    config: { showScanProducts: scanner },
  },
};
