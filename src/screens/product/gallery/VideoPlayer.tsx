import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IconButton, Modal, palette, useFrameSize, useCommonStrings } from '#/components';
import { env } from '#/core/config/env';
import { AnimatedView } from '#/platform/motion';
import { WebView } from '#/platform/webView';

interface VideoPlayerProps {
  visible: boolean;
  url?: string;
  onClose: () => void;
}

/** The video site’s own player in full screen, without autoplay. */
export function VideoPlayer({ visible, url, onClose }: VideoPlayerProps) {
  const strings = useCommonStrings();
  const { height } = useFrameSize();
  const { top } = useSafeAreaInsets();
  return (
    <Modal visible={visible} label={strings.playVideo} onBack={onClose}>
      <AnimatedView
        from={{ translateY: height }}
        duration={250}
        style={[styles.screen, { paddingTop: top }]}
      >
        <IconButton
          icon="close"
          label={strings.close}
          color={palette.white}
          onPress={onClose}
          style={styles.close}
        />
        {url && (
          <WebView
            label={strings.playVideo}
            url={url}
            // Video sites may refuse to play without it.
            referrer={env.BASE_URL}
            style={styles.player}
          />
        )}
      </AnimatedView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000' },
  close: { alignSelf: 'flex-end', margin: 0 },
  player: { flex: 1, backgroundColor: '#000' },
});
