import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loader } from '#/components';
import type { PageWidget } from '#/core/records/content';
import { store, useAppSelector } from '#/core/store';
import { setVideoSettings } from '#/core/store/screen';

import type { RowProps } from '../contentTypes';
import { onPressBannerHandler } from '../routing';
import { getWidgetImageSize } from '../rows/widgetImage';
import { BannerVideo } from './BannerVideo';
import { BannerSlide } from './BannerSlide';
import type { SlideProps } from './BannerSlides';

export function ContainerBannerMediaItem(slide: SlideProps) {
  const [isLoading, setLoading] = useState(true);
  const { app: _timer, ...style } = slide.widget.widgetStyleJson ?? {};
  return (
    <BannerSlide
      {...slide}
      onPress={onPressBannerHandler}
      onLoadEnd={() => setLoading(false)}
      style={style}
    >
      {isLoading && (
        <View pointerEvents="none" style={StyleSheet.absoluteFill}>
          <Loader size="sm" />
        </View>
      )}
    </BannerSlide>
  );
}

/** Has the height of its image until the size of the video is known. */
export function ContainerBannerVideo(row: RowProps & { widget: PageWidget }) {
  const { widget, width, rowIndex } = row;
  const [videoSize, setVideoSize] = useState<{ width: number; height: number }>();
  const size = videoSize ?? getWidgetImageSize(widget);
  const soundOn = useAppSelector(
    ({ screens }) => screens.videoSettings[0]?.[rowIndex]?.soundOn ?? false,
  );
  return (
    <BannerSlide
      {...row}
      widgetIndex={1}
      height={size.width && (size.height / size.width) * width}
      onPress={onPressBannerHandler}
    >
      <BannerVideo
        {...row}
        loop={widget.isRepeat}
        isMuted={!soundOn}
        // Replaces the settings of all rows, so that only one row has sound.
        onToggleMute={() =>
          store.dispatch(setVideoSettings([{ [rowIndex]: { soundOn: !soundOn } }]))
        }
        onLoad={setVideoSize}
        hasLoader
      />
    </BannerSlide>
  );
}
