import { StyleSheet, View } from 'react-native';

import { type IconName, IconButton, palette, Touchable, useCommonStrings } from '#/components';
import { FavoriteAnimation } from '#/components/illustration/FavoriteAnimation';
import { isSoldByMeasure } from '#/screens/catalogue/productTypes';

import { useProductPage } from '../page';
import { ShareButton } from './ShareButton';

export interface SuiteProps {
  type: 'row' | 'column';
  isInWishList: boolean;
  onWishListPress: () => void;
  /** Omit if the product has no 3D view. */
  handle360Button?: () => void;
}

/** Buttons for the 3D view, the wishlist and sharing. */
export function SmartShoppingSuite(props: SuiteProps) {
  const { product, otherProductFields } = useProductPage();
  const { url_key: urlKey } = otherProductFields;
  const strings = useCommonStrings();

  return (
    <View style={[styles.suite, props.type === 'row' && styles.row]}>
      {props.handle360Button && (
        <Action icon="cube" label={strings.view360} onPress={props.handle360Button} />
      )}
      {!isSoldByMeasure(otherProductFields) && <WishlistButton {...props} />}
      {urlKey && (
        <View style={styles.action}>
          <ShareButton product={product} urlKey={urlKey} />
        </View>
      )}
    </View>
  );
}

function WishlistButton({ isInWishList, onWishListPress }: SuiteProps) {
  const { addToWishlist, removeFromWishlist } = useCommonStrings();
  if (!isInWishList) return <Action icon="heart" label={addToWishlist} onPress={onWishListPress} />;
  return (
    <Touchable label={removeFromWishlist} onPress={onWishListPress} style={styles.action}>
      <FavoriteAnimation size={22} />
    </Touchable>
  );
}

interface ActionProps {
  icon: IconName;
  label: string;
  onPress: () => void;
}

const Action = (action: ActionProps) => (
  <View style={styles.action}>
    <IconButton {...action} size={22} />
  </View>
);

const styles = StyleSheet.create({
  suite: { alignItems: 'center', borderRadius: 22, backgroundColor: palette.white },
  row: { flexDirection: 'row' },
  action: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
