import { useRef } from 'react';
import { StyleSheet } from 'react-native';

import { createAndStoreTrackData, productImpressionEvents } from '#/core/analytics';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { useAppSelector } from '#/core/store';
import { useQuery } from '#/core/useQuery';
import { HorizontalList } from '#/platform/list';
import { CarouselTile } from '#/screens/catalogue/cards/CarouselTile';
import { getBlockProducts } from '#/screens/catalogue/list/rows';
import { getProductsBySku } from '#/services/listing';

import type { RowProps } from '../contentTypes';
import { trailSources } from '../routing/trail';
import { RowFrame } from './RowFrame';
import { useVisibleItems } from './useVisibleItems';

/** Products that an editor chose. */
export function ProductCarousel(props: RowProps) {
  const { rowData, rowIndex } = props;
  const goods = useGoodsOfCountry(rowData.csProducts?.filter(({ product }) => product) ?? []);
  const reported = useRef<string[]>([]);
  const onVisible = useVisibleItems(rowIndex, (places) => {
    const items = places.flatMap((place) => goods[place] ?? []);
    const impressed = reported.current;
    impressed.push(...productImpressionEvents({ items, impressed, rowData }));
  });

  if (goods.length === 0) return null;
  return (
    <RowFrame {...props}>
      <HorizontalList
        items={goods}
        keyExtractor={(_item, index) => String(index)}
        onVisibleItemsChange={onVisible}
        contentStyle={[styles.strip, props.isInnerRow && styles.inner]}
        renderItem={({ product }, columnIndex) =>
          product && (
            <CarouselTile
              product={product}
              rowData={rowData}
              rowIndex={rowIndex}
              columnIndex={columnIndex}
              horizontal
              marginRight={0}
              fromHomeScreen
              onOpened={() => rememberRow(props)}
            />
          )
        }
      />
    </RowFrame>
  );
}

/**
 * A link may lead to another country's page, which tells that country's prices: those of this shop
 * are asked for.
 */
function useGoodsOfCountry(goods: Goods): Goods {
  const currency = useAppSelector(({ auth }) => auth.currency);
  const isForeign = goods.some(
    ({ product }) => currency && (product?.selectedPrice?.currency ?? currency) !== currency,
  );
  const skus = goods.flatMap(({ product }) => product?.sku ?? []);
  const { data } = useQuery(
    () => (isForeign ? getProductsBySku(skus, skus.length) : undefined),
    skus.join(),
    { isPublic: true },
  );
  return isForeign ? getBlockProducts(data?.blocks).map((product) => ({ product })) : goods;
}

type Goods = NonNullable<RowProps['rowData']['csProducts']>;

function rememberRow({ rowData, screenName }: RowProps) {
  createAndStoreTrackData({
    target: 'PDP',
    source: screenName === SCREEN_NAME_HOME ? 'Home' : trailSources[screenName],
    source_name: rowData.rowName,
    source_type: 'ProductCarousel',
  });
}

const styles = StyleSheet.create({
  strip: { gap: 8, paddingHorizontal: 8 },
  inner: { paddingHorizontal: 0 },
});
