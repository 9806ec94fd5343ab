import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  CountBadge,
  type IconName,
  IconButton,
  useFrameSize,
  useCommonStrings,
} from '#/components';
import { reportClick } from '#/core/analytics';
import { SCREEN_NAME_PLP } from '#/core/constants/screens';
import { labelFor } from '#/core/format';
import { push } from '#/core/routes';
import { useAppSelector } from '#/core/store';
import { useScreenName } from '#/platform/focus';

/** Sets the title and the header buttons of the list’s screen. */
export function ListScreenHeader({ title }: { title: string }) {
  const navigation = useNavigation();
  const { width } = useFrameSize();
  useScreenName(title);
  // Leaves room for the buttons on narrow screens.
  const maxLength = Math.min(20, Math.floor((width - 190) / 8));
  useLayoutEffect(() => {
    navigation.setOptions({
      title: title.length > maxLength ? `${title.slice(0, maxLength - 1)}...` : title,
      headerRight: () => <HeaderRight />,
    });
  }, [navigation, title, maxLength]);
  return null;
}

export function HeaderRight() {
  const savedCount = useAppSelector(({ wishlist }) => wishlist.wishlistProductList.length);
  const cartCount = useAppSelector(({ cart }) => cart.cartData?.totalItems);
  const { wishlist, cart } = useCommonStrings();
  const open = (cta: string, route: 'Wishlist' | 'My Cart') => () => {
    reportClick(cta, { screen_name: SCREEN_NAME_PLP });
    push(route, { previous_screen: SCREEN_NAME_PLP });
  };
  return (
    <View style={styles.end}>
      <CountedButton
        icon="heart"
        label={wishlist}
        count={savedCount}
        onPress={open('wishlistIconAtPlp', 'Wishlist')}
      />
      <CountedButton
        icon="cart"
        label={cart}
        count={cartCount}
        onPress={open('cartIconAtPlp', 'My Cart')}
      />
    </View>
  );
}

interface CountedButtonProps {
  icon: IconName;
  label: string;
  count?: number | null;
  onPress: () => void;
}

const CountedButton = ({ count, label, ...button }: CountedButtonProps) => (
  <View>
    <IconButton {...button} label={labelFor(label, count)} size={24} />
    <CountBadge count={count} style={styles.badge} />
  </View>
);

const styles = StyleSheet.create({
  // Native headers ignore touches outside of a header view, including the buttons’ negative margins.
  end: { flexDirection: 'row', alignItems: 'center', gap: 20, height: 44, paddingHorizontal: 14 },
  badge: { top: -6, end: -8, pointerEvents: 'none' },
});
