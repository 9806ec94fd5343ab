import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFrameSize, useCommonStrings } from '#/components';
import { prependHttpsIfNotExists } from '#/core/links';
import type { IdeaPost } from '#/core/records/catalogue';
import { push } from '#/core/routes';
import { Carousel } from '#/platform/carousel';
import { Image } from '#/platform/image';
import { LeftToRight } from '#/platform/leftToRight';

import { HotspotSheet } from '../products/HotspotSheet';
import { type Hotspot, type HotspotList, getHotspotList } from './hotspots';
import { HotspotMarker } from './HotspotMarker';

type IdeaImage = NonNullable<IdeaPost['images']>[number];

export function ReelImage({ item }: { item: IdeaPost }) {
  return (
    <Carousel
      {...useFrameSize()}
      label={useCommonStrings().photos}
      items={item.images ?? []}
      renderItem={(image) => <ImageCarouselItem item={image} />}
    />
  );
}

/** A photo with hotspots that open the product or a list of similar ones. */
function ImageCarouselItem({ item: { url, tags } }: { item: IdeaImage }) {
  const [list, setList] = useState<HotspotList>();
  function open(tag: Hotspot) {
    if (tag.targetType === 'PDP' && tag.target) push('PDP', { productId: tag.target });
    else setList(getHotspotList(tag));
  }
  return (
    <View style={StyleSheet.absoluteFill}>
      <Image
        source={url ? prependHttpsIfNotExists(url) : undefined}
        fit="fill"
        priority="high"
        style={StyleSheet.absoluteFill}
      />
      <LeftToRight pointerEvents="box-none" style={StyleSheet.absoluteFill}>
        {tags?.map((tag, index) => (
          <HotspotMarker key={index} tag={tag} onPress={() => open(tag)} />
        ))}
      </LeftToRight>
      {list && <HotspotSheet list={list} onClose={() => setList(undefined)} />}
    </View>
  );
}
