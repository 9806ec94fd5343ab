import { StyleSheet, View } from 'react-native';

import { palette, VelmoraText } from '#/components';
import { Image, type ImageProps } from '#/platform/image';

/** A widget's picture. Where that is missing, its name stands there: it still leads somewhere. */
export function WidgetImage({ name, ...picture }: ImageProps & { name?: string | null }) {
  if (picture.source || !name) return <Image {...picture} />;
  return (
    <View style={[picture.style, styles.place]}>
      <VelmoraText variant="T12" center numberOfLines={3}>
        {name}
      </VelmoraText>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { justifyContent: 'center', padding: 6, backgroundColor: palette.grey_10 },
});
