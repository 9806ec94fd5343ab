import type { PageWidget } from '#/core/records/content';

import type { RowProps } from '../contentTypes';
import { onPressBannerHandler } from '../routing';
import { WidgetTile } from './WidgetTile';

interface GridImageProps extends Omit<RowProps, 'renderRow'> {
  widget: PageWidget;
  widgetIndex: number;
}

/** One of several pictures that share their row's room; it is no promotion. */
export function GridImage({ widget, width, ...place }: GridImageProps) {
  const { rowData } = place;
  return (
    <WidgetTile
      widget={widget}
      width={width}
      hasTitle={rowData.widgets?.length !== 1}
      titleLines={1}
      style={rowData.widgetContainerItemStyle}
      imageStyle={[rowData.widgetContainerImageStyle, widget.widgetStyle]}
      onPress={(event) =>
        onPressBannerHandler({ ...place, widget, width, event, enablePromotionClicks: false })
      }
    />
  );
}
