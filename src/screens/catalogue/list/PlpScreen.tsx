import { useNavigation } from '@react-navigation/native';
import { type ComponentType, useEffect, useEffectEvent, useState } from 'react';

import { Screen } from '#/components';
import { Analytics_Events, reportScreen } from '#/core/analytics';
import {
  LOCATION_SELECTION_STRIP,
  PLP_DATA,
  PLP_FILTER_AND_SORT_BAR,
  TOP_SLIDING_FILTER,
} from '#/core/constants/componentKeys';
import { EVENT_NAME_CATEGORY_VIEWED, EVENT_NAME_SCREEN_VIEW } from '#/core/constants/events';
import { SCREEN_NAME_PLP } from '#/core/constants/screens';
import { parseLink, getPromoSku } from '#/core/links';
import type { PlpFilter, Sort } from '#/core/records/listing';
import { type RootStackRoutes, useParams } from '#/core/routes';
import { useAppSelector } from '#/core/store';
import { ChooseLocationBottomStrip } from '#/screens/address/location/ChooseLocationBottomStrip';
import { readCategoryLink } from '#/services/listing';

import { FilterAndSortBar } from '../filter/FilterAndSortBar';
import { getDefaultSort } from '../filter/texts';
import { TopSlidingFilter } from '../filter/TopSlidingFilter';
import { DataList } from './DataList';
import { readLinkFilters, writeLinkFilters } from './linkFilters';

type PlpRouteParams = RootStackRoutes['PLP'];

/** The products of a category, a search or a seller. */
export function PlpScreen() {
  const params = useParams<'PLP'>();
  // Resets the state when a link opens another list on this screen.
  return <ProductsScreen key={`${params.plpCategoryId}?${params.query}`} link={params} />;
}

interface PlpSectionProps {
  link: PlpRouteParams;
  filters: PlpFilter[];
  applyFilters: (filters: PlpFilter[]) => void;
  sort: Sort;
  applySort: (sort: Sort) => void;
}

/** The sections by their key in the screen settings, which also set their order. */
const sections: Partial<Record<string, ComponentType<PlpSectionProps>>> = {
  [LOCATION_SELECTION_STRIP]: () => <ChooseLocationBottomStrip />,
  [TOP_SLIDING_FILTER]: ({ link, filters, applyFilters }) => (
    <TopSlidingFilter
      plpCategoryId={link.plpCategoryId}
      query={link.query}
      selectedFilters={filters}
      setSelectedItems={applyFilters}
    />
  ),
  [PLP_DATA]: ({ link, filters, sort }) => (
    <DataList
      hasScreenHeader
      type="plp"
      usedIn="plp"
      variant="plp"
      plpCategoryId={link.plpCategoryId}
      query={link.query}
      plpCategoryName={link.plpCategoryName}
      selectedFilters={filters}
      selectedSortOption={sort}
      promoSku={link._sku ?? getPromoSku({ link: link.plpCategoryId })}
    />
  ),
  [PLP_FILTER_AND_SORT_BAR]: ({ link, filters, applyFilters, sort, applySort }) => (
    <FilterAndSortBar
      plpCategoryId={link.plpCategoryId}
      query={link.query}
      preSelectedFilters={filters}
      selectedSortOption={sort}
      onApplyFilter={applyFilters}
      onApplySort={applySort}
    />
  ),
};

const defaultOrder = Object.keys(sections);

/**
 * The floating bar is rendered first: otherwise keyboards and screen readers would only reach it
 * after the last product.
 */
const putBarFirst = (names: string[]) => [
  ...names.filter((name) => name === PLP_FILTER_AND_SORT_BAR),
  ...names.filter((name) => name !== PLP_FILTER_AND_SORT_BAR),
];

function ProductsScreen({ link }: { link: PlpRouteParams }) {
  const [linkState] = useState(() => readLinkFilters(link.completeUrlObj ?? toPriceLink(link)));
  const [filters, setFilters] = useState(linkState.filters);
  const [sort, setSort] = useState(() => getInitialSort(link, linkState.sort));
  useUrlFilters(filters, sort);
  const settings = useAppSelector(({ screens }) => screens.screenSettings[SCREEN_NAME_PLP]);
  const reportView = useEffectEvent(() => reportListOpened(link));
  useEffect(() => reportView(), []);

  return (
    <Screen>
      {putBarFirst(settings?.componentsOrder ?? defaultOrder).map((name) => {
        const Section = sections[name];
        return (
          Section && (
            <Section
              key={name}
              link={{ ...link, plpCategoryId: removePriceRange(link.plpCategoryId) }}
              filters={filters}
              applyFilters={setFilters}
              sort={sort}
              // A copy, so that returning to the initial sort order also updates the URL.
              applySort={(selected) => setSort({ ...selected })}
            />
          )
        );
      })}
    </Screen>
  );
}

const toPriceLink = ({ plpCategoryId }: PlpRouteParams) => {
  const { priceRange } = parseLink(plpCategoryId).query;
  return { query: { priceRange } };
};

/** The price range becomes a regular filter, so that resetting the filters also clears it. */
const removePriceRange = (link?: string) => link?.replace(/([?&])priceRange=[^&#]*&?/, '$1');

/** A sort order in the link overrides the default. */
const getInitialSort = ({ plpCategoryId }: PlpRouteParams, linkedSort: Sort): Sort =>
  (linkedSort.key ? linkedSort : readCategoryLink(plpCategoryId).sort) ??
  getDefaultSort() ??
  linkedSort;

/** Keeps the selected filters and sort order in the URL, so that they survive a reload. */
function useUrlFilters(filters: PlpFilter[], sort: Sort) {
  const navigation = useNavigation();
  const [initial] = useState({ filters, sort });
  const isUnchanged = filters === initial.filters && sort === initial.sort;
  useEffect(() => {
    if (isUnchanged) return;
    navigation.setParams({ completeUrlObj: writeLinkFilters(filters, sort) } as object);
  }, [navigation, isUnchanged, filters, sort]);
}

function reportListOpened({
  plpCategoryId,
  previous_screen,
  is_deferred_deeplink,
  via,
}: PlpRouteParams) {
  const [path = ''] = plpCategoryId?.split('?') ?? [];
  const [category1 = '', category2 = '', category3 = ''] = path.split('/').filter(Boolean);
  Analytics_Events({
    eventName: EVENT_NAME_CATEGORY_VIEWED,
    params: { category1, category2, category3 },
  });
  reportScreen(EVENT_NAME_SCREEN_VIEW, SCREEN_NAME_PLP, {
    previous_screen,
    is_deferred_deeplink,
    via,
  });
}
