/*
 * Draws the rows found in `globalThis.rows` as views of the recorded height with images placed at
 * their recorded offsets, so `injectRows` must be registered before navigation: the list reads
 * that global while it renders and has no fallback.
 */
import { registerRootComponent } from 'expo';
import { FlatList, View } from 'react-native';

import type { ImageRow } from '../fling';

/** The baseline for scrolling: the images of a list and nothing else. */
const ImageList = () => (
  <FlatList
    data={(globalThis as unknown as { rows: ImageRow[] }).rows}
    keyExtractor={(_row, index) => `${index}`}
    renderItem={({ item: { height, images } }) => (
      <View style={{ height }}>
        {images.map(({ source, ...position }, index) => (
          <img
            key={index}
            src={source}
            alt=""
            decoding="async"
            style={{ position: 'absolute', ...position }}
          />
        ))}
      </View>
    )}
    windowSize={5}
    style={{ flex: 1 }}
  />
);

registerRootComponent(ImageList);
