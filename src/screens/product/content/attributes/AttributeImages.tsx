import { useState } from 'react';
import { View } from 'react-native';

import { useFrameSize, useCommonStrings } from '#/components';
import { Carousel } from '#/platform/carousel';
import { Image } from '#/platform/image';

import { ImageCounter } from '../../gallery/ImageCounter';

const HEIGHT = 300;

/** Pictures that tell more than words, one beside the other. */
export function AttributeImages({ images }: { images: string[] }) {
  const width = useFrameSize().width - 20;
  const strings = useCommonStrings();
  const [page, setPage] = useState(0);
  const draw = (picture: string) => <Image source={picture} style={{ width, height: HEIGHT }} />;
  if (images.length === 1) return draw(images[0] ?? '');
  return (
    <View>
      <Carousel
        label={strings.photos}
        items={images}
        renderItem={draw}
        width={width}
        height={HEIGHT}
        onSettle={setPage}
      />
      <ImageCounter index={page} count={images.length} style={{ bottom: 10 }} />
    </View>
  );
}
