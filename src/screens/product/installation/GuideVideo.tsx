import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  IconButton,
  Loader,
  Modal,
  palette,
  Touchable,
  useFrameSize,
  useCommonStrings,
} from '#/components';
import { Video } from '#/platform/video';

interface GuideVideoProps {
  /** Missing while nothing is to be shown. */
  address?: string;
  label: string;
  onClose: () => void;
}

/** Shows how a service is done, over everything else. */
export function GuideVideo({ address, label, onClose }: GuideVideoProps) {
  const { close } = useCommonStrings();
  const { width } = useFrameSize();
  return (
    <Modal visible={Boolean(address)} label={label} onBack={onClose}>
      <Touchable label={close} onPress={onClose} style={styles.backdrop} />
      <View pointerEvents="box-none" style={styles.middle}>
        <View style={[styles.screen, { width, height: (width * 3) / 5 }]}>
          {address ? <Film key={address} address={address} label={label} /> : null}
          <IconButton icon="close" label={close} onPress={onClose} style={styles.close} />
        </View>
      </View>
    </Modal>
  );
}

function Film({ address, label }: { address: string; label: string }) {
  const [isLoaded, setLoaded] = useState(false);
  return (
    <>
      <Video
        source={address}
        label={label}
        onLoad={() => setLoaded(true)}
        style={StyleSheet.absoluteFill}
      />
      {!isLoaded && <Loader />}
    </>
  );
}

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: '#0005' },
  middle: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  screen: { justifyContent: 'center', backgroundColor: palette.white },
  close: { position: 'absolute', top: 6, end: 6, borderRadius: 22, backgroundColor: palette.white },
});
