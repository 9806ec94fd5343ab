import type { PageWidget } from '#/core/records/content';

import type { RowProps } from '../contentTypes';
import { getLinkWidths, onPressBannerHandler } from '../routing';
import { WidgetTile } from './WidgetTile';

interface GridImageProps extends Omit<RowProps, 'renderRow'> {
  widget: PageWidget;
  widgetIndex: number;
}

/** An image in a grid. It isn’t reported as a promotion. */
export function GridImage({ widget, width, ...row }: GridImageProps) {
  const { rowData } = row;
  return (
    <WidgetTile
      widget={widget}
      width={width}
      hasTitle={rowData.widgets?.length !== 1}
      titleLines={1}
      style={rowData.widgetContainerItemStyle}
      imageStyle={[rowData.widgetContainerImageStyle, widget.widgetStyle]}
      linkWidths={getLinkWidths(widget)}
      onPress={(part) =>
        onPressBannerHandler({ ...row, widget, part, enablePromotionClicks: false })
      }
    />
  );
}
