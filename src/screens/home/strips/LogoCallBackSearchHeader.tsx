/*
 * Draws the logo with buttons for a callback, the search and, on request, the wishlist. The first
 * two have plain handlers outside the component, which open their target and then report the
 * click. The wishlist button is a component of its own, so that a new count re-renders it and not
 * the whole header.
 */
import { StyleSheet, View } from 'react-native';

import { Logo, CountBadge, IconButton, palette, useCommonStrings } from '#/components';
import { eventTokens, reportClick } from '#/core/analytics';
import { labelFor } from '#/core/format';
import { navigate } from '#/core/routes';
import { openSheet } from '#/core/sheets';
import { useAppSelector } from '#/core/store';

/** The header of the home page and the categories. */
export function LogoCallBackSearchHeader({ showWishListLogo = false }) {
  const strings = useCommonStrings();
  return (
    <View style={styles.container}>
      <View style={styles.bar}>
        <Logo />
        <View style={styles.buttons}>
          {showWishListLogo && <WishlistButton />}
          <IconButton
            icon="callBack"
            size={23}
            label={strings.requestCallBack}
            onPress={requestCallback}
          />
          <IconButton icon="search" size={23} label={strings.search} onPress={openSearch} />
        </View>
      </View>
    </View>
  );
}

/**
 * The empty object fills the place of the extra parameters, because the event token comes third.
 */
function requestCallback() {
  openSheet('callBack');
  reportClick('request_to_callback', {}, eventTokens.callBackClick);
}

function openSearch() {
  navigate('SearchProduct');
  reportClick('search_icon');
}

function WishlistButton() {
  const { wishlist } = useCommonStrings();
  // Selects the length and not the list, so a change that keeps the count causes no new render.
  const count = useAppSelector((state) => state.wishlist.wishlistProductList.length);
  return (
    <View>
      <IconButton
        icon="heart"
        size={23}
        label={labelFor(wishlist, count)}
        onPress={() => navigate('Wishlist')}
      />
      <CountBadge count={count} size={13} style={styles.badge} />
    </View>
  );
}

/**
 * The negative offsets let the badge overhang the corner of the heart, and `end` moves it to the
 * left side in right-to-left layouts.
 */
const styles = StyleSheet.create({
  container: {
    borderBottomWidth: 1,
    borderBottomColor: '#ebebeb',
    backgroundColor: palette.white,
  },
  bar: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 15,
  },
  buttons: { flexDirection: 'row', gap: 20 },
  badge: { top: -5, end: -5 },
});
