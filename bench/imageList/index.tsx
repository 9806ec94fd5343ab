import { registerRootComponent } from 'expo';
import { FlatList, View } from 'react-native';

import type { ImageRow } from '../fling';

/** Nothing but the pictures of a list, in their places: what it costs to scroll past them anyway. */
const Bare = () => (
  <FlatList
    data={(globalThis as unknown as { rows: ImageRow[] }).rows}
    keyExtractor={(_row, index) => `${index}`}
    renderItem={({ item: { height, pictures } }) => (
      <View style={{ height }}>
        {pictures.map(({ source, ...place }, index) => (
          <img
            key={index}
            src={source}
            alt=""
            decoding="async"
            style={{ position: 'absolute', ...place }}
          />
        ))}
      </View>
    )}
    windowSize={5}
    style={{ flex: 1 }}
  />
);

registerRootComponent(Bare);
