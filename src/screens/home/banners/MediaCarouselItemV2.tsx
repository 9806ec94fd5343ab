import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PAGE } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_CATEGORY, SCREEN_NAME_HOME } from '#/core/constants/screens';
import { useConfig } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { onPressBannerHandler, onPressBannerHandlerV2, WidgetButton } from '../routing';
import { BannerVideo, getVideoUrl } from './BannerVideo';
import { BannerSlide } from './BannerSlide';
import type { SlideProps } from './BannerSlides';

const switches = { switchFunctionInBannerCarousel: true, posterForVideoV2: true };

/** A picture, or a film while it is the slide that shows. If it has buttons, they alone lead on. */
export function MediaCarouselItemV2(slide: SlideProps) {
  const { widget, width, isCurrent } = slide;
  const [isMuted, setMuted] = useState(true);
  const hasFilm = useMayShowFilm(slide) && isCurrent && Boolean(getVideoUrl(widget));
  const settings = useConfig(SCREEN_NAME_HOME, PAGE, switches);
  const press = settings.switchFunctionInBannerCarousel
    ? onPressBannerHandlerV2
    : onPressBannerHandler;
  const buttons = widget.buttons?.flatMap(({ fields }) => fields ?? []) ?? [];
  return (
    <BannerSlide {...slide} priority="high" onPress={buttons.length > 0 ? undefined : press}>
      {hasFilm && (
        <BannerVideo
          {...slide}
          loop
          isMuted={isMuted}
          onToggleMute={() => setMuted(!isMuted)}
          hasLoader={!settings.posterForVideoV2}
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

/** Every film needs a player: hidden screens keep none, and categories have films in one row. */
function useMayShowFilm({ screenName, rowData }: Pick<SlideProps, 'screenName' | 'rowData'>) {
  const isFocused = useIsFocused();
  const isFilmRow = useAppSelector(
    ({ analytic: { currentRunningRowWithVideoInCategoryScreen: filmRow } }) =>
      screenName !== SCREEN_NAME_CATEGORY || filmRow?.rowName === rowData.rowName,
  );
  return isFocused && isFilmRow;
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
