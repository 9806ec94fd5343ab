import { StyleSheet, View } from 'react-native';

import { Icon } from '../icon/Icon';
import { useLanguage } from '../text/useLanguage';
import { palette } from '../theme/palette';

interface StarRatingProps {
  /** From 0 to 5. */
  rating: number;
  size?: number;
}

const strings = {
  en: (rating: number) => `${rating} out of 5 stars`,
  ar: (rating: number) => `${rating} من 5 نجوم`,
};

export function StarRating({ rating, size = 20 }: StarRatingProps) {
  const label = strings[useLanguage()](rating);
  return (
    <View accessible accessibilityRole="image" accessibilityLabel={label} style={styles.row}>
      {[0, 1, 2, 3, 4].map((index) => (
        <View key={index}>
          <Icon name="starSolid" size={size} color={palette.grey_9} />
          <View style={[styles.filled, { width: size * Math.min(1, Math.max(0, rating - index)) }]}>
            <Icon name="starSolid" size={size} color={palette.green_5} />
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 2 },
  filled: { position: 'absolute', top: 0, bottom: 0, start: 0, overflow: 'hidden' },
});
