import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { palette } from '#/components';
import { useFocusRestore } from '#/platform/focus';
import { Pressable, productButtonProps } from '#/platform/press';

import type { TileProps } from '../records';
import { useTileWidth } from './size';

interface TileFrameProps {
  tile: TileProps;
  children: ReactNode;
}

/** Grows to the height of its row. */
export function TileFrame({ tile, children }: TileFrameProps) {
  const { marginRight = 10, fromHomeScreen } = tile;
  const width = useTileWidth(tile) + 2;
  return (
    <View
      style={[
        styles.frame,
        { width, maxWidth: width, marginEnd: marginRight, marginBottom: fromHomeScreen ? 0 : 10 },
      ]}
    >
      {children}
    </View>
  );
}

export const TileInfo = ({ children }: { children: ReactNode }) => (
  <View style={styles.info}>{children}</View>
);

interface DetailsButtonProps {
  onPress: () => void;
  children: ReactNode;
}

/** Name and price, with the same action as the product’s image. */
export const DetailsButton = ({ onPress, children }: DetailsButtonProps) => (
  <Pressable {...productButtonProps.details} {...useFocusRestore(onPress)}>
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  frame: {
    flexGrow: 1,
    borderWidth: 1,
    borderColor: '#EEEEEE',
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: palette.white,
  },
  info: { flexGrow: 1, paddingTop: 5, paddingHorizontal: 8, paddingBottom: 8 },
});
