import { StyleSheet, View } from 'react-native';

import { Skeleton, useFrameSize } from '#/components';

export function HomeScreenShimmer() {
  const { width } = useFrameSize();
  const tile = width / 2.5;
  const strip = <Skeleton width={width - 20} height={100} margin={10} />;
  return (
    <View style={styles.page}>
      <Skeleton width={width} height={200} borderRadius={0} />
      <View style={styles.line}>
        {[1, 2, 3, 4].map((index) => (
          <Skeleton key={index} width={tile} height={60} />
        ))}
      </View>
      {strip}
      <View style={styles.line}>
        {[1, 2, 3].map((index) => (
          <ProductShape key={index} width={tile} />
        ))}
      </View>
      {strip}
    </View>
  );
}

function ProductShape({ width }: { width: number }) {
  const bar = width - 26;
  return (
    <View style={[styles.product, { width }]}>
      <Skeleton width={width} height={200} />
      <Skeleton width={bar} height={8} />
      <Skeleton width={bar} height={8} />
      <Skeleton width={bar} height={40} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { overflow: 'hidden' },
  line: { flexDirection: 'row', gap: 10, marginTop: 10, marginStart: 10 },
  product: {
    height: 296,
    alignItems: 'center',
    gap: 10,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: '#E1E9EE',
  },
});
