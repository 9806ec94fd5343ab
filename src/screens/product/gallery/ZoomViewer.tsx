import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IconButton, Modal, palette, useFrameSize, useCommonStrings } from '#/components';
import { getProductImageUrl } from '#/core/links';
import { Carousel } from '#/platform/carousel';
import { focusOn } from '#/platform/focus';
import { Image } from '#/platform/image';
import { Zoomable } from '#/platform/zoom';

import { useProductPage } from '../page';
import { ImageCounter } from './ImageCounter';

interface ZoomViewerProps {
  visible: boolean;
  initialIndex: number;
  onClose: () => void;
}

/** Zoomable images in full screen. */
export const ZoomViewer = ({ visible, initialIndex, onClose }: ZoomViewerProps) => (
  <Modal visible={visible} label={useCommonStrings().enlargePhoto} onBack={onClose}>
    <ZoomableImages initialIndex={initialIndex} onClose={onClose} />
  </Modal>
);

function ZoomableImages({ initialIndex, onClose }: Omit<ZoomViewerProps, 'visible'>) {
  const strings = useCommonStrings();
  const frame = useFrameSize();
  const { top, bottom } = useSafeAreaInsets();
  const media = useProductPage().product.media_gallery ?? [];
  const [page, setPage] = useState(initialIndex);
  const [isZoomed, setZoomed] = useState(false);
  const screen = useRef<ViewInstance>(null);
  // So that the arrow keys change the photo.
  useEffect(() => {
    focusOn(screen);
  }, []);

  return (
    <View ref={screen} style={styles.screen}>
      <Carousel
        {...frame}
        label={strings.photos}
        items={media}
        initialIndex={initialIndex}
        enabled={!isZoomed}
        onSettle={setPage}
        renderItem={({ value }) => (
          <Zoomable {...frame} onZoom={setZoomed}>
            {/* Already cached by the page. */}
            <Image source={getProductImageUrl(value, 500)} style={StyleSheet.absoluteFill} />
            <Image source={getProductImageUrl(value)} isZoomable style={StyleSheet.absoluteFill} />
          </Zoomable>
        )}
      />
      <ImageCounter index={page} count={media.length} style={{ top: top + 15 }} />
      <IconButton
        icon="close"
        label={strings.close}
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
