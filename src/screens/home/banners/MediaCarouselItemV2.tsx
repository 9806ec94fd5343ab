import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { PAGE } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_CATEGORY, SCREEN_NAME_HOME } from '#/core/constants/screens';
import { useConfig } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { useItemState } from '#/platform/list';

import { onPressBannerHandler, onPressBannerHandlerV2, WidgetButton } from '../routing';
import { BannerVideo, getVideoUrl } from './BannerVideo';
import { BannerSlide } from './BannerSlide';
import type { SlideProps } from './BannerSlides';

const defaultConfig = { switchFunctionInBannerCarousel: true, posterForVideoV2: true };

/** An image, or a video on the current slide. If there are buttons, only they can be pressed. */
export function MediaCarouselItemV2(slide: SlideProps) {
  const { widget, widgetIndex, width, isCurrent } = slide;
  const [isMuted, setMuted] = useItemState(`slide ${widgetIndex} is muted`, true);
  const hasVideo = useCanShowVideo(slide) && isCurrent && Boolean(getVideoUrl(widget));
  const config = useConfig(SCREEN_NAME_HOME, PAGE, defaultConfig);
  const onPress = config.switchFunctionInBannerCarousel
    ? onPressBannerHandlerV2
    : onPressBannerHandler;
  const buttons = widget.buttons?.flatMap(({ fields }) => fields ?? []) ?? [];
  return (
    <BannerSlide {...slide} priority="high" onPress={buttons.length > 0 ? undefined : onPress}>
      {hasVideo && (
        <BannerVideo
          {...slide}
          loop
          isMuted={isMuted}
          onToggleMute={() => setMuted(!isMuted)}
          hasLoader={!config.posterForVideoV2}
        />
      )}
      <View pointerEvents="box-none" style={[styles.buttons, { maxWidth: width - 60 }]}>
        {buttons.map((button, index) => (
          <WidgetButton key={index} button={button} banner={widget} />
        ))}
      </View>
    </BannerSlide>
  );
}

/** Limits the number of video players to the focused screen, and to one row in categories. */
function useCanShowVideo({ screenName, rowData }: Pick<SlideProps, 'screenName' | 'rowData'>) {
  const isFocused = useIsFocused();
  const isVideoRow = useAppSelector(
    ({ analytic: { currentRunningRowWithVideoInCategoryScreen: videoRow } }) =>
      screenName !== SCREEN_NAME_CATEGORY || videoRow?.rowName === rowData.rowName,
  );
  return isFocused && isVideoRow;
}

const styles = StyleSheet.create({
  buttons: {
    position: 'absolute',
    bottom: 25,
    alignSelf: 'center',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
  },
});
