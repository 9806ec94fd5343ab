import { StyleSheet, View } from 'react-native';

import { palette, VelmoraText } from '#/components';
import { Image, type ImageProps } from '#/platform/image';

/** Falls back to the widget’s name if there’s no image, because the widget still has a target. */
export function WidgetImage({ name, ...image }: ImageProps & { name?: string | null }) {
  if (image.source || !name) return <Image {...image} />;
  return (
    <View style={[image.style, styles.placeholder]}>
      <VelmoraText variant="T12" center numberOfLines={3}>
        {name}
      </VelmoraText>
    </View>
  );
}

const styles = StyleSheet.create({
  placeholder: { justifyContent: 'center', padding: 6, backgroundColor: palette.grey_10 },
});
