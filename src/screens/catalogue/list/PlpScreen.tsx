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
import { isSameSort, getDefaultSort } from '../filter/texts';
import { TopSlidingFilter } from '../filter/TopSlidingFilter';
import { DataList } from './DataList';
import { readLinkFilters, writeLinkFilters } from './linkFilters';

type PlpRouteParams = RootStackRoutes['PLP'];

/** The products of a category, a search or a seller. */
export function PlpScreen() {
  const params = useParams<'PLP'>();
  // An open screen may be given another list.
  return <ProductsScreen key={`${params.plpCategoryId}?${params.query}`} link={params} />;
}

/** What the sections share: the link that opened the screen, and what the shopper chose since. */
interface PlpSectionProps {
  link: PlpRouteParams;
  filters: PlpFilter[];
  applyFilters: (filters: PlpFilter[]) => void;
  sort: Sort;
  applySort: (sort: Sort) => void;
}

/** The sections by their names in the screen settings, which also give their order. */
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

const usualOrder = Object.keys(sections);

/** The bar floats over the products: keys and screen readers would reach it after the last of them. */
const barFirst = (names: string[]) => [
  ...names.filter((name) => name === PLP_FILTER_AND_SORT_BAR),
  ...names.filter((name) => name !== PLP_FILTER_AND_SORT_BAR),
];

function ProductsScreen({ link }: { link: PlpRouteParams }) {
  const [linked] = useState(() => readLinkFilters(link.completeUrlObj ?? priceIn(link)));
  const [filters, setFilters] = useState(linked.filters);
  const [sort, setSort] = useState(() => openingSort(link, linked.sort));
  useAddress(filters, sort);
  const settings = useAppSelector(({ screens }) => screens.screenSettings[SCREEN_NAME_PLP]);
  const tellOpening = useEffectEvent(() => reportOpening(link));
  useEffect(() => tellOpening(), []);

  return (
    <Screen>
      {barFirst(settings?.componentsOrder ?? usualOrder).map((name) => {
        const Section = sections[name];
        return (
          Section && (
            <Section
              key={name}
              link={{ ...link, plpCategoryId: withoutPrice(link.plpCategoryId) }}
              filters={filters}
              applyFilters={setFilters}
              sort={sort}
              // Choosing the order that the list has already does not load it again.
              applySort={(chosen) =>
                setSort((current) => (isSameSort(chosen, current) ? current : chosen))
              }
            />
          )
        );
      })}
    </Screen>
  );
}

const priceIn = ({ plpCategoryId }: PlpRouteParams) => {
  const { priceRange } = parseLink(plpCategoryId).query;
  return { query: { priceRange } };
};

/** The price is a filter like the others here: who takes off all of them takes it off too. */
const withoutPrice = (link?: string) => link?.replace(/([?&])priceRange=[^&#]*&?/, '$1');

/** A link that has an order of its own keeps it. */
const openingSort = ({ plpCategoryId }: PlpRouteParams, linked: Sort): Sort =>
  (linked.key ? linked : readCategoryLink(plpCategoryId).sort) ?? getDefaultSort() ?? linked;

/** What was chosen goes with the address of the list, and is there again when that is reloaded. */
function useAddress(filters: PlpFilter[], sort: Sort) {
  const navigation = useNavigation();
  const [first] = useState({ filters, sort });
  const isAsOpened = filters === first.filters && sort === first.sort;
  useEffect(() => {
    if (isAsOpened) return;
    navigation.setParams({ completeUrlObj: writeLinkFilters(filters, sort) } as object);
  }, [navigation, isAsOpened, filters, sort]);
}

function reportOpening({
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
