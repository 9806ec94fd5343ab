import { StyleSheet, View } from 'react-native';

import { Icon, outline, palette, Touchable, VelmoraText } from '#/components';
import { labelFor } from '#/core/format';
import { useItemState } from '#/platform/list';

import type { RowProps } from '../contentTypes';
import { getWidgetLabel } from '../rows/widgetImage';
import { getColumnWidth } from '../rows/widths';
import { WidgetTile } from '../rows/WidgetTile';
import { Offerbadge, useAreBadgesShown } from './Offerbadge';
import { handleTilePress } from './pressHandlers';

/** A collapsible group of images. */
export function CategoriesImageGrid({ rowData, width }: Pick<RowProps, 'rowData' | 'width'>) {
  const { title, widgets = [], gridSizeMobile, ctgryExpanded } = rowData;
  const areBadgesShown = useAreBadgesShown();
  const [isOpen, setOpen] = useItemState('isOpen', ctgryExpanded ?? true);
  const maxColumns = Math.max(1, Math.floor(width / MIN_COLUMN_WIDTH));
  const columns = Math.min(gridSizeMobile || 3, maxColumns);
  return (
    <View style={styles.group}>
      {title ? <Title title={title} isOpen={isOpen} onPress={() => setOpen(!isOpen)} /> : null}
      {isOpen && (
        // Android rounds the width of list rows down, which would wrap the last column.
        <View style={[styles.grid, { width }]}>
          {widgets.map((widget, index) => (
            <WidgetTile
              key={index}
              widget={widget}
              label={labelFor(getWidgetLabel(widget), areBadgesShown && widget.badgeText)}
              width={getColumnWidth(width, columns, GAP)}
              hasTitle={widgets.length > 1}
              titleLines={2}
              titleSize="xxs13"
              imageStyle={styles.image}
              onPress={() => handleTilePress(widget)}
            >
              <Offerbadge {...widget} style={styles.badge} />
            </WidgetTile>
          ))}
        </View>
      )}
    </View>
  );
}

interface TitleProps {
  title: string;
  isOpen: boolean;
  onPress: () => void;
}

const Title = ({ title, isOpen, onPress }: TitleProps) => (
  <Touchable
    label={title}
    accessibilityState={{ expanded: isOpen }}
    onPress={onPress}
    style={styles.title}
  >
    <VelmoraText variant="xsmall" mediumText style={styles.titleText}>
      {title}
    </VelmoraText>
    <View style={styles.arrow}>
      <Icon name={isOpen ? 'chevronUp' : 'chevronDown'} size={14} />
    </View>
  </Touchable>
);

const GAP = 5;
/** Fits the words of most titles. */
const MIN_COLUMN_WIDTH = 60;

const styles = StyleSheet.create({
  group: { borderBottomWidth: 1, borderBottomColor: palette.grey_3 },
  title: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  titleText: { flex: 1 },
  arrow: {
    width: 25,
    height: 25,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: palette.grey_9,
    borderRadius: 13,
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: GAP, rowGap: 10, paddingBottom: 12 },
  image: outline(),
  badge: { position: 'absolute', start: 6, bottom: 6 },
});
