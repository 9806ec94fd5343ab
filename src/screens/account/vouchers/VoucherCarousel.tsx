import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { palette, useFrameSize, VelmoraText } from '#/components';
import type { AvailableCoupon } from '#/core/records/customer';
import { Carousel } from '#/platform/carousel';

import { RedeemableItemDetailsCard } from './RedeemableItemDetailsCard';
import { useVoucherTexts } from './texts';

interface VoucherCarouselProps {
  vouchers: AvailableCoupon[];
  selectedIndex: number;
  onIndexChange: (index: number) => void;
}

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
          {vouchers.map((_, index) => (
            <View key={index} style={[styles.dot, index === selectedIndex && styles.currentDot]} />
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
      <BulletList
        title={texts.howToUseLabel}
        points={howToUse?.map(({ description }) => description ?? '')}
      />
      <BulletList title={texts.termsAndConditionsLabel} points={termsAndConditions} />
    </ScrollView>
  );
}

interface BulletListProps {
  title: string;
  points?: string[] | null;
}

const BulletList = ({ title, points }: BulletListProps) => (
  <View style={styles.points}>
    <VelmoraText variant="T16" bold accessibilityRole="header">
      {`${title} :`}
    </VelmoraText>
    {points?.map((point, index) => (
      <BulletItem key={index} label={point} />
    ))}
  </View>
);

const BulletItem = ({ label }: { label: string }) => (
  <View style={styles.bullet}>
    <View style={styles.bulletDot} />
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
  bulletDot: { width: 5, height: 5, borderRadius: 3, backgroundColor: palette.black },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 8, paddingVertical: 12 },
  dot: { width: 10, height: 10, borderWidth: 1, borderRadius: 5, borderColor: palette.grey_5 },
  currentDot: { borderColor: palette.red, backgroundColor: palette.red },
});
