import { StyleSheet, View } from 'react-native';

import { Skeleton, useFrameSize } from '#/components';

export function PageShimmer() {
  const { width } = useFrameSize();
  return (
    <View>
      <Skeleton width={width} height={width} borderRadius={0} />
      <SectionsShimmer />
    </View>
  );
}

export const SectionsShimmer = () => (
  <View style={styles.sections}>
    {['70%' as const, '40%' as const, '100%' as const].map((width) => (
      <Skeleton key={width} width={width} height={width === '100%' ? 120 : 18} />
    ))}
  </View>
);

const styles = StyleSheet.create({ sections: { gap: 12, padding: 10 } });
