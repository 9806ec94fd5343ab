import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  IconButton,
  Loader,
  LoadFailure,
  Modal,
  palette,
  Touchable,
  useFrameSize,
  useCommonStrings,
} from '#/components';
import { Video } from '#/platform/video';

interface GuideVideoProps {
  /** Undefined while the video is closed. */
  url?: string;
  label: string;
  onClose: () => void;
}

/** An installation video in an overlay. */
export function GuideVideo({ url, label, onClose }: GuideVideoProps) {
  const { close } = useCommonStrings();
  const { width } = useFrameSize();
  return (
    <Modal visible={Boolean(url)} label={label} onBack={onClose}>
      <Touchable label={close} onPress={onClose} style={styles.backdrop} />
      <View pointerEvents="box-none" style={styles.middle}>
        <View style={[styles.screen, { width, height: (width * 3) / 5 }]}>
          {url ? <VideoWithLoader key={url} url={url} label={label} /> : null}
          <IconButton icon="close" label={close} onPress={onClose} style={styles.close} />
        </View>
      </View>
    </Modal>
  );
}

function VideoWithLoader({ url, label }: { url: string; label: string }) {
  const [status, setStatus] = useState<'loading' | 'loaded' | 'failed'>('loading');
  if (status === 'failed') return <LoadFailure onRetry={() => setStatus('loading')} />;
  return (
    <>
      <Video
        source={url}
        label={label}
        onLoad={() => setStatus('loaded')}
        onError={() => setStatus('failed')}
        style={StyleSheet.absoluteFill}
      />
      {status === 'loading' && <Loader />}
    </>
  );
}

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: '#0005' },
  middle: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  screen: { justifyContent: 'center', backgroundColor: palette.white },
  close: {
    position: 'absolute',
    top: 6,
    end: 6,
    margin: 0,
    borderRadius: 22,
    backgroundColor: palette.white,
  },
});
