import { useState } from 'react';
import { View } from 'react-native';

import { useFrameSize, useWords } from '#/components';
import { Carousel } from '#/platform/carousel';
import { Image } from '#/platform/image';

import { Counter } from '../../gallery/Counter';

const HEIGHT = 300;

/** Pictures that tell more than words, one beside the other. */
export function AttributePictures({ pictures }: { pictures: string[] }) {
  const width = useFrameSize().width - 20;
  const words = useWords();
  const [page, setPage] = useState(0);
  const draw = (picture: string) => <Image source={picture} style={{ width, height: HEIGHT }} />;
  if (pictures.length === 1) return draw(pictures[0] ?? '');
  return (
    <View>
      <Carousel
        label={words.pictures}
        items={pictures}
        renderItem={draw}
        width={width}
        height={HEIGHT}
        onSettle={setPage}
      />
      <Counter index={page} count={pictures.length} style={{ bottom: 10 }} />
    </View>
  );
}
