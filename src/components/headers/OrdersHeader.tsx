import { StyleSheet, View } from 'react-native';

import { device } from '#/platform/device';

import { VelmoraText } from '../text/VelmoraText';
import { BackButton } from './BackButton';
import { ScreenTitle } from './ScreenTitle';

interface OrdersHeaderProps {
  mainTitle?: string;
  description?: string;
  footer?: string;
  /** Replaces going back if `handleOnPressFromParant` is set. */
  onPress?: () => void;
  handleOnPressFromParant?: boolean;
}

/** The tall header of the order and account screens. */
export function OrdersHeader({
  mainTitle,
  description,
  footer,
  onPress = () => {},
  handleOnPressFromParant = false,
}: OrdersHeaderProps) {
  return (
    <View style={styles.header}>
      <View style={styles.titleRow}>
        <ScreenTitle variant="T20" mediumText center>
          {mainTitle}
        </ScreenTitle>
        <BackButton
          onPress={handleOnPressFromParant ? onPress : undefined}
          size={20}
          style={styles.back}
        />
      </View>
      <View style={styles.text}>
        <VelmoraText variant="T14" lineHeight="L20" center>
          {description}
        </VelmoraText>
      </View>
      {footer ? (
        <View style={styles.text}>
          <VelmoraText variant="T13" lineHeight="L20" center>
            {footer}
          </VelmoraText>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    paddingTop: device.os === 'ios' ? 0 : 15,
    paddingBottom: 15,
    paddingHorizontal: 10,
    backgroundColor: '#F6F6F8',
  },
  titleRow: {
    minHeight: 40,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 40,
  },
  back: {
    position: 'absolute',
    top: -2,
    start: 0,
    minWidth: 50,
    height: 44,
    justifyContent: 'center',
    margin: 0,
    padding: 0,
    paddingStart: 8,
  },
  text: { marginTop: 8, marginHorizontal: '10%' },
});
