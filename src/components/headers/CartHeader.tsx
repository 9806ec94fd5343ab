import { StyleSheet, View } from 'react-native';

import { VelmoraText } from '../text/VelmoraText';
import { palette } from '../theme/palette';
import { BackButton } from './BackButton';
import { ScreenTitle } from './ScreenTitle';

interface CartHeaderProps {
  /** "{num_of_items}" is replaced with `noOfItems`. */
  label?: string;
  noOfItems?: number;
  /** Shows the label unchanged, without a back button. */
  isEmptyCartHeader?: boolean;
  headerTitle?: string;
  description?: string;
  headerHeight?: number;
  fromCart?: boolean;
  wishlist?: boolean;
}

export function CartHeader({
  label,
  noOfItems = 0,
  isEmptyCartHeader = false,
  headerTitle,
  description,
  headerHeight,
  fromCart = false,
  wishlist = false,
}: CartHeaderProps) {
  const isLarge = fromCart || wishlist;
  const title = isEmptyCartHeader ? label : label?.replace('{num_of_items}', String(noOfItems));
  return (
    <View style={[styles.bar, { height: headerHeight || 69 }, wishlist && styles.wishlist]}>
      {headerTitle ? (
        <VelmoraText variant="medium" mediumText>
          {headerTitle}
        </VelmoraText>
      ) : null}
      {title ? (
        <ScreenTitle variant={isLarge ? 'T18' : 'xsmall'} mediumText={isLarge} center>
          {title}
        </ScreenTitle>
      ) : null}
      {description ? <VelmoraText variant="xxsmall">{description}</VelmoraText> : null}
      {!isEmptyCartHeader && (
        <View style={styles.back}>
          <BackButton />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 50,
    backgroundColor: palette.white,
  },
  wishlist: { backgroundColor: palette.gray_24 },
  back: { position: 'absolute', start: 15, top: 0, bottom: 0, justifyContent: 'center' },
});
