import { skipToken, useQuery } from '@tanstack/react-query';
import { useRef } from 'react';
import { StyleSheet } from 'react-native';

import { createAndStoreTrackData, productImpressionEvents } from '#/core/analytics';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { useQueryKeys } from '#/core/queryKeys';
import { useAppSelector } from '#/core/store';
import { HorizontalList } from '#/platform/list';
import { CarouselTile } from '#/screens/catalogue/cards/CarouselTile';
import { getBlockProducts } from '#/screens/catalogue/list/rows';
import { retryUnlessRejected, unwrap } from '#/services/clients/result';
import { getProductsBySku } from '#/services/listing';

import type { RowProps } from '../contentTypes';
import { trailSources } from '../routing/trail';
import { RowFrame } from './RowFrame';
import { useVisibleItems } from './useVisibleItems';

/** Products selected in the CMS. */
export function ProductCarousel(props: RowProps) {
  const { rowData, rowIndex } = props;
  const products = useLocalProducts(rowData.csProducts?.filter(({ product }) => product) ?? []);
  const reported = useRef<string[]>([]);
  const onVisible = useVisibleItems(rowIndex, (indexes) => {
    const items = indexes.flatMap((index) => products[index] ?? []);
    const impressed = reported.current;
    impressed.push(...productImpressionEvents({ items, impressed, rowData }));
  });

  if (products.length === 0) return null;
  return (
    <RowFrame {...props}>
      <HorizontalList
        items={products}
        keyExtractor={(_item, index) => String(index)}
        onVisibleItemsChange={onVisible}
        contentStyle={[styles.content, props.isInnerRow && styles.inner]}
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
              onOpened={() => saveNavigationTrail(props)}
            />
          )
        }
      />
    </RowFrame>
  );
}

/** Refetches the products of another country’s page, which a link can open, to show local prices. */
function useLocalProducts(products: CarouselProducts): CarouselProducts {
  const currency = useAppSelector(({ auth }) => auth.currency);
  const isForeign = products.some(
    ({ product }) => currency && (product?.selectedPrice?.currency ?? currency) !== currency,
  );
  const skus = products.flatMap(({ product }) => product?.sku ?? []);
  const { data } = useQuery({
    queryKey: useQueryKeys().productsBySku(skus, skus.length),
    queryFn: isForeign ? () => unwrap(getProductsBySku(skus, skus.length)) : skipToken,
    retry: retryUnlessRejected,
  });
  return isForeign ? getBlockProducts(data?.blocks).map((product) => ({ product })) : products;
}

type CarouselProducts = NonNullable<RowProps['rowData']['csProducts']>;

function saveNavigationTrail({ rowData, screenName }: RowProps) {
  createAndStoreTrackData({
    target: 'PDP',
    source: screenName === SCREEN_NAME_HOME ? 'Home' : trailSources[screenName],
    source_name: rowData.rowName,
    source_type: 'ProductCarousel',
  });
}

const styles = StyleSheet.create({
  content: { gap: 8, paddingHorizontal: 8 },
  inner: { paddingHorizontal: 0 },
});
