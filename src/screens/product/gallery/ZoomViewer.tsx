import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IconButton, Modal, palette, useFrameSize, useWords } from '#/components';
import { productPicture } from '#/core/links';
import { Carousel } from '#/platform/carousel';
import { Image } from '#/platform/image';
import { Zoomable } from '#/platform/zoom';

import { useProductPage } from '../page';
import { Counter } from './Counter';

interface ZoomViewerProps {
  visible: boolean;
  /** The picture to begin with. */
  startAt: number;
  onClose: () => void;
}

/** The pictures in full size, over the whole screen. */
export const ZoomViewer = ({ visible, startAt, onClose }: ZoomViewerProps) => (
  <Modal visible={visible} label={useWords().enlarge} onBack={onClose}>
    <Pictures startAt={startAt} onClose={onClose} />
  </Modal>
);

function Pictures({ startAt, onClose }: Omit<ZoomViewerProps, 'visible'>) {
  const words = useWords();
  const frame = useFrameSize();
  const { top, bottom } = useSafeAreaInsets();
  const media = useProductPage().product.media_gallery ?? [];
  const [page, setPage] = useState(startAt);
  const [isZoomed, setZoomed] = useState(false);
  return (
    <View style={styles.screen}>
      <Carousel
        {...frame}
        label={words.pictures}
        items={media}
        startAt={startAt}
        enabled={!isZoomed}
        onSettle={setPage}
        renderItem={({ value }) => (
          <Zoomable {...frame} onZoom={setZoomed}>
            {/* The page has fetched this one already. */}
            <Image source={productPicture(value, 500)} style={StyleSheet.absoluteFill} />
            <Image source={productPicture(value)} style={StyleSheet.absoluteFill} />
          </Zoomable>
        )}
      />
      <Counter index={page} count={media.length} style={{ top: top + 15 }} />
      <IconButton
        icon="close"
        label={words.close}
        onPress={onClose}
        style={[styles.close, { bottom: bottom + 20 }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000' },
  close: {
    position: 'absolute',
    alignSelf: 'center',
    margin: 0,
    borderRadius: 22,
    backgroundColor: palette.white,
  },
});
