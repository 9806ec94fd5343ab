import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, palette, Touchable, useCommonStrings } from '#/components';
import { prependHttpsIfNotExists } from '#/core/links';
import type { IdeaPost } from '#/core/records/catalogue';
import { Video } from '#/platform/video';

import { getCoverUrl } from '../posts';

interface ReelVideoProps {
  item: IdeaPost;
  isSheetOpen: boolean;
  isLastItem: boolean;
  fromDeepLink: boolean;
  onFinishPlaying: () => void;
}

/** A film with its sound, which a tap stops. It leads on to the next post, if there is one. */
export function ReelVideo(props: ReelVideoProps) {
  const { item, isSheetOpen, isLastItem, fromDeepLink, onFinishPlaying } = props;
  const words = useCommonStrings();
  const isFocused = useIsFocused();
  const [isLoaded, setLoaded] = useState(false);
  const [isPaused, setPaused] = useState(false);
  function goOn() {
    if (isLastItem) setPaused(true);
    else onFinishPlaying();
  }
  return (
    <Touchable
      label={isPaused ? words.playVideo : words.pauseVideo}
      activeOpacity={0.9}
      onPress={() => setPaused(!isPaused)}
      style={StyleSheet.absoluteFill}
    >
      <Video
        source={prependHttpsIfNotExists(item.videoUrl)}
        fit="fill"
        loop={fromDeepLink}
        paused={isPaused || isSheetOpen || !isFocused}
        poster={getCoverUrl(item)}
        onLoad={() => setLoaded(true)}
        onEnd={fromDeepLink ? undefined : goOn}
        style={StyleSheet.absoluteFill}
      />
      {isLoaded && (isPaused || isSheetOpen) && (
        <View style={styles.middle}>
          <View style={styles.sign}>
            <Icon name="play" size={35} color={palette.white} />
          </View>
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  middle: { position: 'absolute', top: '49%', start: 0, end: 0, alignItems: 'center' },
  // White on a white wall would not be seen.
  sign: { padding: 12, borderRadius: 30, backgroundColor: palette.transparent_black },
});
