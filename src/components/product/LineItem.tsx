import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { VelmoraText } from '../text/VelmoraText';
import { Touchable } from '../touch/Touchable';
import { ProductImageView } from './ProductImageView';

interface LineItemProps {
  image?: string | null;
  size?: number;
  name?: string | null;
  /** Lines below the name, such as quantity and item code. Falsy ones are skipped. */
  details?: (string | 0 | false | null | undefined)[];
  price?: string;
  onPress?: () => void;
  /** Shown below the price. */
  children?: ReactNode;
}

export function LineItem(props: LineItemProps) {
  const { image, size = 82, name, details = [], price, onPress, children } = props;
  const content = (
    <>
      <ProductImageView
        source={image ?? undefined}
        fit="contain"
        style={{ width: size, height: size }}
      />
      <View style={styles.text}>
        <VelmoraText variant="T13" numberOfLines={2}>
          {name}
        </VelmoraText>
        {details.map((text, index) =>
          text ? (
            <VelmoraText key={index} variant="T12">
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
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Touchable onPress={onPress} style={styles.row}>
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  text: { flex: 1, minWidth: 90, gap: 4 },
});
