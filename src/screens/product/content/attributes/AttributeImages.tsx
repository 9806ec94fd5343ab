import { useState } from 'react';
import { View } from 'react-native';

import { useFrameSize, useCommonStrings } from '#/components';
import { Carousel } from '#/platform/carousel';
import { Image } from '#/platform/image';

import { ImageCounter } from '../../gallery/ImageCounter';

const HEIGHT = 300;

export function AttributeImages({ images }: { images: string[] }) {
  const width = useFrameSize().width - 20;
  const strings = useCommonStrings();
  const [page, setPage] = useState(0);
  const renderImage = (image: string) => <Image source={image} style={{ width, height: HEIGHT }} />;
  if (images.length === 1) return renderImage(images[0] ?? '');
  return (
    <View>
      <Carousel
        label={strings.photos}
        items={images}
        renderItem={renderImage}
        width={width}
        height={HEIGHT}
        onSettle={setPage}
      />
      <ImageCounter index={page} count={images.length} style={{ bottom: 10 }} />
    </View>
  );
}
