import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Skeleton, Touchable, useFrameSize } from '#/components';
import type { IdeaPost } from '#/core/records/catalogue';
import { Image } from '#/platform/image';

import { getCoverUrl, useLocalizedText } from '../posts';

export const COLUMNS = 3;
export const GAP = 9;
export const HEIGHT = 150;

export function useItemWidth() {
  return (useFrameSize().width - 44) / COLUMNS;
}

interface ThumbNailsProps {
  item: IdeaPost;
  onPress: () => void;
}

export function ThumbNails({ item, onPress }: ThumbNailsProps) {
  const localize = useLocalizedText();
  const [isLoading, setLoading] = useState(true);
  const size = { width: useItemWidth(), height: HEIGHT };
  return (
    <Touchable label={localize(item.label)} onPress={onPress}>
      <Image
        source={getCoverUrl(item)}
        fit="cover"
        onLoadEnd={() => setLoading(false)}
        style={[styles.image, size]}
      />
      {isLoading && (
        <View style={StyleSheet.absoluteFill}>
          <Skeleton {...size} />
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({ image: { borderRadius: 4 } });
