import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { VelmoraText } from '../text/VelmoraText';
import { Touchable } from '../touch/Touchable';
import { ProductImageView } from './ProductImageView';

interface LineItemProps {
  /** Its address. */
  image?: string | null;
  /** The width and height of the picture. */
  size?: number;
  name?: string | null;
  /** Small lines under the name, such as its quantity and code. Empty ones are left out. */
  details?: (string | 0 | false | null | undefined)[];
  price?: string;
  onPress?: () => void;
  /** Stands under the price. */
  children?: ReactNode;
}

/** One product of a cart, an order or a return: its picture, and what there is to say of it. */
export function LineItem(props: LineItemProps) {
  const { image, size = 82, name, details = [], price, onPress, children } = props;
  const line = (
    <>
      <ProductImageView
        source={image ?? undefined}
        fit="contain"
        style={{ width: size, height: size }}
      />
      <View style={styles.words}>
        <VelmoraText variant="T13" numberOfLines={2}>
          {name}
        </VelmoraText>
        {details.map((text, place) =>
          text ? (
            <VelmoraText key={place} variant="T12">
              {text}
            </VelmoraText>
          ) : null,
        )}
        {price ? (
          <VelmoraText variant="T13" mediumText>
            {price}
          </VelmoraText>
        ) : null}
        {children}
      </View>
    </>
  );
  if (!onPress) return <View style={styles.line}>{line}</View>;
  return (
    <Touchable onPress={onPress} style={styles.line}>
      {line}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, gap: 4 },
});
