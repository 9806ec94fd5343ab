import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { palette, useFrameSize, VelmoraText } from '#/components';
import type { AvailableCoupon } from '#/core/records/customer';
import { Carousel } from '#/platform/carousel';

import { RedeemableItemDetailsCard } from './RedeemableItemDetailsCard';
import { useVoucherTexts } from './texts';

interface VoucherCarouselProps {
  vouchers: AvailableCoupon[];
  /** The place of the page that shows. */
  selectedIndex: number;
  onIndexChange: (place: number) => void;
}

/** A page for each voucher, to be swiped through. */
export function VoucherCarousel({ vouchers, selectedIndex, onIndexChange }: VoucherCarouselProps) {
  const { width } = useFrameSize();
  const { header } = useVoucherTexts();
  const [height, setHeight] = useState(0);
  return (
    <>
      <View
        style={styles.fill}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      >
        {height > 0 && (
          <Carousel
            label={header}
            items={vouchers}
            width={width}
            height={height}
            initialIndex={selectedIndex}
            duration={200}
            onSettle={onIndexChange}
            renderItem={(voucher) => <VoucherPage {...voucher} />}
          />
        )}
      </View>
      {vouchers.length > 1 && (
        <View style={styles.dots}>
          {vouchers.map((_, place) => (
            <View key={place} style={[styles.dot, place === selectedIndex && styles.current]} />
          ))}
        </View>
      )}
    </>
  );
}

function VoucherPage({ howToUse, termsAndConditions, ...voucher }: AvailableCoupon) {
  const texts = useVoucherTexts();
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <RedeemableItemDetailsCard {...voucher} />
      <Points
        title={texts.howToUseLabel}
        points={howToUse?.map(({ description }) => description ?? '')}
      />
      <Points title={texts.termsAndConditionsLabel} points={termsAndConditions} />
    </ScrollView>
  );
}

interface PointsProps {
  title: string;
  points?: string[] | null;
}

const Points = ({ title, points }: PointsProps) => (
  <View style={styles.points}>
    <VelmoraText variant="T16" bold accessibilityRole="header">
      {`${title} :`}
    </VelmoraText>
    {points?.map((point, place) => (
      <BulletItem key={place} label={point} />
    ))}
  </View>
);

const BulletItem = ({ label }: { label: string }) => (
  <View style={styles.bullet}>
    <View style={styles.mark} />
    <VelmoraText variant="T12" flex>
      {label}
    </VelmoraText>
  </View>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { gap: 24, padding: 16 },
  points: { gap: 8 },
  bullet: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  mark: { width: 5, height: 5, borderRadius: 3, backgroundColor: palette.black },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 8, paddingVertical: 12 },
  dot: { width: 10, height: 10, borderWidth: 1, borderRadius: 5, borderColor: palette.grey_5 },
  current: { borderColor: palette.red, backgroundColor: palette.red },
});
