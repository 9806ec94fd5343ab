import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  palette,
  SmallButton,
  useLanguage,
  VelmoraText,
  type VelmoraTextProps,
} from '#/components';
import { SCREEN_NAME_CATEGORY } from '#/core/constants/screens';
import { labelFor } from '#/core/format';

import type { RowProps } from '../contentTypes';
import { onPressViewAllHandler } from '../routing';
import { useHasEnded } from './useHasEnded';
import { WidgetHeader } from './WidgetHeader';

interface RowFrameProps extends Pick<RowProps, 'rowData' | 'screenName' | 'isInnerRow'> {
  /** Adds side margins to the whole row, not only to its header. */
  isInset?: boolean;
  hasHeader?: boolean;
  titleFont?: Pick<VelmoraTextProps, 'variant' | 'bold' | 'mediumText'>;
  children: ReactNode;
}

/** A row’s title, "View All" button and countdown. Renders nothing once the offer has ended. */
export function RowFrame(props: RowFrameProps) {
  const { rowData, isInnerRow, isInset, hasHeader = true, children } = props;
  const hasEnded = useHasEnded(rowData);
  const isEmpty = !rowData.widgets?.length && !rowData.csProducts?.length;
  if (hasEnded || isEmpty) return null;
  return (
    <View
      style={[!isInnerRow && styles.row, isInset && styles.inset, rowData.widgetContainerStyleApp]}
    >
      {hasHeader && (
        <View style={!isInset && styles.head}>
          <TitleBar {...props} />
          {rowData.countDownTimerEndDate ? <WidgetHeader rowData={rowData} /> : null}
        </View>
      )}
      {children}
    </View>
  );
}

const viewAllLabels = { en: 'View All', ar: 'عرض الكل' };

function TitleBar({ rowData, screenName, titleFont }: RowFrameProps) {
  const language = useLanguage();
  const isCategory = screenName === SCREEN_NAME_CATEGORY;
  const font = titleFont ?? { variant: isCategory ? 'T12' : 'T16', mediumText: true };
  const { title, widgetTitleStyleApp } = rowData;
  const viewAll = rowData.viewAll?.fields;
  if (!title && !viewAll?.buttonUrl) return null;
  const viewAllLabel = viewAll?.buttonText || viewAllLabels[language];
  return (
    <View style={styles.titleBar}>
      {title ? (
        <VelmoraText
          {...font}
          accessibilityRole="header"
          style={[styles.title, widgetTitleStyleApp]}
        >
          {title}
        </VelmoraText>
      ) : null}
      {viewAll?.buttonUrl ? (
        <SmallButton
          label={viewAllLabel}
          accessibilityLabel={labelFor(viewAllLabel, title)}
          onPress={() => onPressViewAllHandler(viewAll, screenName)}
          extraStyle={styles.button}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { marginVertical: 8 },
  inset: { marginHorizontal: 8 },
  head: { paddingHorizontal: 8 },
  titleBar: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 8 },
  title: { flexShrink: 1 },
  button: { marginStart: 'auto', borderColor: palette.black },
});
