import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { palette, ScreenTitle, VelmoraImage, VelmoraText } from '#/components';
import { prependHttpsIfNotExists } from '#/core/links';
import type { IdeaPost } from '#/core/records/catalogue';
import { Gradient } from '#/platform/gradient';

import { useLocalizedText } from '../posts';

/** A post’s title and description, on a gradient for contrast. */
export function Caption({ item: { icon, label, description } }: { item: IdeaPost }) {
  const localize = useLocalizedText();
  const { bottom } = useSafeAreaInsets();
  const [title, text] = [label, description].map(localize);
  return (
    <Gradient
      colors={['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.7)']}
      pointerEvents="none"
      style={[styles.container, { paddingBottom: bottom + 30 }]}
    >
      {icon && (
        <VelmoraImage
          uri={prependHttpsIfNotExists(icon)}
          width={30}
          height={30}
          imageStyle={styles.icon}
        />
      )}
      <View style={styles.lines}>
        {title ? (
          <ScreenTitle variant="T12" color={palette.white}>
            {title}
          </ScreenTitle>
        ) : null}
        {text ? (
          <VelmoraText variant="T12" color={palette.white}>
            {text}
          </VelmoraText>
        ) : null}
      </View>
    </Gradient>
  );
}

const styles = StyleSheet.create({
  container: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingTop: 80,
    paddingStart: 30,
    paddingEnd: 85,
  },
  icon: { borderRadius: 20 },
  lines: { flexShrink: 1 },
});
