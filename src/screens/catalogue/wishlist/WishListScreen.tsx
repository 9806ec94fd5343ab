import { StyleSheet, View } from 'react-native';

import { CartHeader, Loader, LoadFailure, palette, Screen } from '#/components';
import { WISHLIST_DATA } from '#/core/constants/componentKeys';
import { SCREEN_NAME_WISHLIST } from '#/core/constants/screens';
import { type ByCountry, useConfig } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { List } from '#/platform/list';
import { SignInPrompt } from '#/screens/account/SignInPrompt';

import { ScanButton } from '../scan/ScanButton';
import { EmptyWishlist } from './EmptyWishlist';
import { scanForWishlist } from './scanForWishlist';
import { useWishlistTexts } from './texts';
import { useRefetchWishlistOnFocus } from './useRefetchWishlistOnFocus';
import { WishlistBar } from './WishlistBar';
import { WishlistItem } from './WishlistItem';

export function WishListScreen() {
  const { products, isLoaded, hasFailed, retry } = useRefetchWishlistOnFocus();
  const hasSessionEnded = useAppSelector((state) => state.auth.isSessionExpired);

  function renderPlaceholder() {
    if (hasSessionEnded) return <SignInPrompt />;
    if (isLoaded) return <EmptyWishlist />;
    return hasFailed ? <LoadFailure onRetry={retry} /> : <Loader />;
  }
  return (
    <Screen
      header={<WishlistHeader count={products.length} isLoaded={isLoaded && !hasSessionEnded} />}
      headerColor={palette.gray_24}
      footer={products.length > 0 && <WishlistBar products={products} />}
    >
      {products.length > 0 ? (
        <List
          items={products}
          keyExtractor={({ _id }) => _id}
          renderItem={(product) => <WishlistItem key={product._id} product={product} />}
          contentStyle={styles.list}
        />
      ) : (
        <View style={styles.middle}>{renderPlaceholder()}</View>
      )}
    </Screen>
  );
}

const defaultConfig = { showScanProducts: {} as ByCountry<unknown> };

function WishlistHeader({ count, isLoaded }: { count: number; isLoaded: boolean }) {
  const { wishListLabel, emptyWishListLabel } = useWishlistTexts();
  const { showScanProducts } = useConfig(SCREEN_NAME_WISHLIST, WISHLIST_DATA, defaultConfig);
  const emptyLabel = isLoaded ? emptyWishListLabel : '';
  return (
    <View>
      <CartHeader wishlist label={count > 0 ? wishListLabel : emptyLabel} noOfItems={count} />
      <View style={styles.scan}>
        <ScanButton enabledByCountry={showScanProducts} onPress={scanForWishlist} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingVertical: 20 },
  middle: { flex: 1, justifyContent: 'center' },
  scan: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    end: 8,
    width: 40,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
});
