import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { applyShadow, BackButton, palette, VelmoraText } from '#/components';
import { store, useAppSelector } from '#/core/store';
import { useWishlistToggle } from '#/screens/catalogue/actions/useWishlistToggle';

import { useProductPage } from '../page';
import { SmartShoppingSuite, type SuiteProps } from './SmartShoppingSuite';

/** Height without the status bar. */
export const TITLE_BAR_HEIGHT = 61;

interface PageHeaderProps {
  handle360Button?: () => void;
}

/**
 * Buttons that float over the gallery. Once it has scrolled out of view, a title bar slides in
 * instead.
 */
export function PageHeader({ handle360Button }: PageHeaderProps) {
  const { product, scrollA } = useProductPage();
  const end = useGalleryEnd();
  const { isSaved, toggle } = useWishlistToggle({
    sku: product._id ?? '',
    analyticsProduct: { dataDefinition: 'catalog', productData: product },
    trail: () => ({ ...store.getState().analytic.trackData, wishList: true }),
  });
  const suite = { isInWishList: isSaved, onWishListPress: toggle, handle360Button };
  const areButtonsHidden = useIsPast(scrollA, end - 100);
  const hasTitleBar = useIsPast(scrollA, end - 200);
  const isTitleBarInPlace = useIsPast(scrollA, end + 100);
  return (
    <>
      {!areButtonsHidden && <FloatingButtons end={end} suite={suite} />}
      {hasTitleBar && <TitleBar end={end} suite={suite} isInPlace={isTitleBarInPlace} />}
    </>
  );
}

interface PartProps {
  /** The scroll offset at which the gallery ends. */
  end: number;
  suite: Omit<SuiteProps, 'type'>;
}

function FloatingButtons({ end, suite }: PartProps) {
  const { scrollA } = useProductPage();
  const { top } = useSafeAreaInsets();
  const fading = { top: top + 10, opacity: interpolate(scrollA, [end - 200, end - 100], [1, 0]) };
  return (
    <>
      <Animated.View style={[styles.back, fading]}>
        <RoundBackButton />
      </Animated.View>
      <Animated.View style={[styles.suite, fading]}>
        <SmartShoppingSuite type="column" {...suite} />
      </Animated.View>
    </>
  );
}

export const RoundBackButton = () => (
  <View style={styles.circle}>
    <BackButton />
  </View>
);

interface TitleBarProps extends PartProps {
  /** Whether it has slid in completely. */
  isInPlace: boolean;
}

function TitleBar({ end, suite, isInPlace }: TitleBarProps) {
  const { product, scrollA } = useProductPage();
  const { top } = useSafeAreaInsets();
  const height = TITLE_BAR_HEIGHT + top;
  const sliding = {
    top: -height,
    height,
    paddingTop: top,
    opacity: interpolate(scrollA, [end - 200, end - 100], [0, 1]),
    transform: [{ translateY: interpolate(scrollA, [end, end + 100], [0, height - 1]) }],
  };
  return (
    <Animated.View
      // It slides natively, so its buttons have to be rendered in their new position (see `Pressable`).
      pointerEvents={isInPlace ? 'auto' : 'box-none'}
      style={[styles.bar, applyShadow(), sliding]}
    >
      <RoundBackButton />
      <VelmoraText variant="T15" mediumText center flex numberOfLines={1}>
        {product.name}
      </VelmoraText>
      <SmartShoppingSuite type="row" {...suite} />
    </Animated.View>
  );
}

/** The minimum keeps the buttons floating at the top of pages without a gallery. */
const useGalleryEnd = () =>
  Math.max(
    200,
    useAppSelector(({ pdp }) => pdp.currentPdpImageHeight),
  );

function useIsPast(scrollOffset: Animated.Value, offset: number) {
  const [isPast, setPast] = useState(false);
  useEffect(() => {
    const listener = scrollOffset.addListener(({ value }) => setPast(value > offset));
    return () => scrollOffset.removeListener(listener);
  }, [scrollOffset, offset]);
  return isPast;
}

const interpolate = (value: Animated.Value, inputRange: number[], outputRange: number[]) =>
  value.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });

const styles = StyleSheet.create({
  back: { position: 'absolute', start: 10, zIndex: 2 },
  suite: { position: 'absolute', end: 15, zIndex: 1 },
  bar: {
    position: 'absolute',
    start: 0,
    end: 0,
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 10,
    backgroundColor: palette.white,
  },
  circle: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: palette.white,
  },
});
