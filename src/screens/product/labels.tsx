import { StyleSheet, View } from 'react-native';

import { palette, ScreenTitle, VelmoraText } from '#/components';

interface LabelProps {
  label?: string | null;
}

/** The product’s name, without the line breaks that some names contain. */
export const GeneralLabel = ({ label }: LabelProps) =>
  label ? (
    <View style={styles.name}>
      <ScreenTitle variant="T18" lineHeight="L22">
        {label.replaceAll('\n', '')}
      </ScreenTitle>
    </View>
  ) : null;

export const GeneralTag = ({ label }: LabelProps) =>
  label ? (
    <View style={styles.tagLine}>
      <View style={styles.tag}>
        <VelmoraText variant="T12" mediumText color={palette.white}>
          {label}
        </VelmoraText>
      </View>
    </View>
  ) : null;

const styles = StyleSheet.create({
  name: {
    paddingHorizontal: 10,
    paddingTop: 8.5,
    paddingBottom: 4,
    backgroundColor: palette.white,
  },
  tagLine: { paddingTop: 13.5, backgroundColor: palette.white },
  tag: {
    alignSelf: 'flex-start',
    marginStart: 10,
    paddingHorizontal: 14,
    paddingVertical: 7,
    borderRadius: 14,
    backgroundColor: palette.light_blue_varient_1,
  },
});
