import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useFrameSize } from '#/platform/frame';
import { Sheet, useCloseSheet } from '#/platform/sheet';

import { useCommonStrings } from '../text/useCommonStrings';
import { VelmoraText } from '../text/VelmoraText';
import { IconButton } from '../touch/IconButton';
import { useIsScreenFocused } from './useIsScreenFocused';

interface VelmoraBottomSheetProps extends TitleProps {
  children?: ReactNode;
  /** Fixed below the scrolling content. */
  footer?: ReactNode;
  visible?: boolean;
  /** Called once after the sheet has closed, however it was closed. */
  onCloseHandler?: () => void;
  /** The maximum height, as a fraction of the window’s. */
  heigtPercentage?: number | string;
  animationType?: 'fade' | 'slide' | 'none';
  /** Closes the sheet when the backdrop is tapped. */
  closeOnPressBack?: boolean;
  closeOnDragDown?: boolean;
  /** "simple" hides the title row. */
  type?: 'general' | 'simple';
  scroll?: boolean;
  extraStyle?: StyleProp<ViewStyle>;
}

export function VelmoraBottomSheet({
  children,
  footer,
  visible = false,
  onCloseHandler = () => {},
  heigtPercentage = 0.5,
  animationType = 'fade',
  closeOnPressBack = false,
  closeOnDragDown = false,
  type = 'general',
  scroll = true,
  extraStyle,
  ...title
}: VelmoraBottomSheetProps) {
  const { height } = useFrameSize();
  const isScreenFocused = useIsScreenFocused();
  const { bottom } = useSafeAreaInsets();
  return (
    <Sheet
      open={visible}
      hidden={!isScreenFocused}
      onClose={onCloseHandler}
      label={title.header ?? ''}
      skipLinkLabel={useCommonStrings().skipToFooter}
      header={type === 'general' && <SheetTitle {...title} />}
      footer={footer}
      maxHeight={height * Number(heigtPercentage)}
      animated={animationType !== 'none'}
      closeOnBackdrop={closeOnPressBack}
      closeOnDrag={closeOnDragDown}
      scroll={scroll}
      style={[
        styles.sheet,
        { paddingBottom: bottom },
        type === 'general' && styles.rounded,
        extraStyle,
      ]}
    >
      {children}
    </Sheet>
  );
}

interface TitleProps {
  header?: string;
  headerInCenter?: boolean;
  /** Only affects centred titles. Others always have a close button. */
  hideCloseButton?: boolean;
}

function SheetTitle({ header, headerInCenter = false, hideCloseButton = false }: TitleProps) {
  const close = useCloseSheet();
  const strings = useCommonStrings();
  const closeButton = <IconButton icon="close" label={strings.close} onPress={close} />;
  if (headerInCenter) {
    return (
      <View style={styles.centeredTitle}>
        <VelmoraText variant="T16" bold center marginTop={10} accessibilityRole="header">
          {header}
        </VelmoraText>
        {!hideCloseButton && <View style={styles.cornerButton}>{closeButton}</View>}
      </View>
    );
  }
  return (
    <View style={styles.titleRow}>
      <VelmoraText variant="T16" bold style={styles.title} accessibilityRole="header">
        {header}
      </VelmoraText>
      {closeButton}
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingHorizontal: 15 },
  rounded: { borderTopStartRadius: 7, borderTopEndRadius: 7 },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: 10,
  },
  title: { flexShrink: 1 },
  centeredTitle: { alignItems: 'center', marginVertical: 8 },
  cornerButton: { position: 'absolute', top: 3, end: 0 },
});
