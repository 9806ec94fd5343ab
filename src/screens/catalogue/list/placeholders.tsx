/*
 * Chooses what stands in for products, going by the status of the list. Failure comes first and
 * offers a retry, then anything not yet loaded shows the skeleton, and what remains is a list that
 * loaded without products.
 */
import { StyleSheet } from 'react-native';

import { LoadFailure, VelmoraText } from '#/components';
import { PLP_DATA } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PLP } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';
import type { ListStatus } from '#/core/usePaginatedQuery';

import { PlpEmptyView } from './PlpEmptyView';
import { ProductListVerticalShimmer } from './ProductListVerticalShimmer';

interface ListPlaceholderProps {
  status: ListStatus;
  horizontal?: boolean;
  fromCart?: boolean;
  onRetry: () => void;
}

/**
 * Shown instead of products: a skeleton while loading, an error, or a message if the list is empty.
 */
export function ListPlaceholder({ status, horizontal, fromCart, onRetry }: ListPlaceholderProps) {
  if (status === 'failed') return <LoadFailure onRetry={onRetry} style={styles.failure} />;
  // Every status besides failed and loaded ends here, so a new one would show the skeleton by
  // default.
  if (status !== 'loaded') return <ProductListVerticalShimmer horizontal={horizontal} />;
  // Lists opened from the cart get a plain line of text in place of the full empty view.
  return fromCart ? <NoProducts /> : <PlpEmptyView />;
}

const defaults = { noProductFound: 'No Products Found!' };

function NoProducts() {
  const { noProductFound } = useTexts(SCREEN_NAME_PLP, PLP_DATA, defaults);
  return <VelmoraText variant="T14">{noProductFound}</VelmoraText>;
}

const styles = StyleSheet.create({ failure: { minHeight: 300 } });
