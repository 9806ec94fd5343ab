import { StyleSheet, View } from 'react-native';

import { Header } from '#/components';

import { ShareButton, type ShareButtonProps } from './ShareButton';

/** The header of product pages without a gallery. */
export const PDPHeader = (props: ShareButtonProps) => (
  <View>
    <Header label={props.product.name ?? ''} />
    <View style={styles.share}>
      <ShareButton {...props} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  share: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    end: 8,
    width: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
