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

/** Pauses on tap, and continues with the next post when the video ends. */
export function ReelVideo(props: ReelVideoProps) {
  const { item, isSheetOpen, isLastItem, fromDeepLink, onFinishPlaying } = props;
  const strings = useCommonStrings();
  const isFocused = useIsFocused();
  const [isLoaded, setLoaded] = useState(false);
  const [isPaused, setPaused] = useState(false);
  function handleEnd() {
    if (isLastItem) setPaused(true);
    else onFinishPlaying();
  }
  return (
    <Touchable
      label={isPaused ? strings.playVideo : strings.pauseVideo}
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
        onEnd={fromDeepLink ? undefined : handleEnd}
        style={StyleSheet.absoluteFill}
      />
      {isLoaded && (isPaused || isSheetOpen) && (
        <View style={styles.center}>
          <View style={styles.playIcon}>
            <Icon name="play" size={35} color={palette.white} />
          </View>
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  center: { position: 'absolute', top: '49%', start: 0, end: 0, alignItems: 'center' },
  // The background keeps the white icon visible on bright videos.
  playIcon: { padding: 12, borderRadius: 30, backgroundColor: palette.transparent_black },
});
