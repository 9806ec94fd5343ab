import { StyleSheet, View } from 'react-native';

import { ErrorTextMesage, Icon, Touchable, useLanguage } from '#/components';

interface StarRatingInputProps {
  label: string;
  /** 0 if nothing is selected. */
  rating: number;
  onChange: (rating: number) => void;
  errorMessage?: string;
}

const starLabels = {
  en: (stars: number) => `${stars} out of 5 stars`,
  ar: (stars: number) => `${stars} من 5 نجوم`,
};

export function StarRatingInput({ label, rating, onChange, errorMessage }: StarRatingInputProps) {
  const formatLabel = starLabels[useLanguage()];
  const filledColor = rating > 2 ? '#20CB81' : '#D12E27';
  return (
    <View style={styles.container}>
      <View accessibilityRole="radiogroup" accessibilityLabel={label} style={styles.stars}>
        {[1, 2, 3, 4, 5].map((stars) => (
          <Touchable
            key={stars}
            label={formatLabel(stars)}
            accessibilityRole="radio"
            accessibilityState={{ checked: stars === rating }}
            onPress={() => onChange(stars)}
          >
            <Icon
              name={stars <= rating ? 'starSolid' : 'star'}
              size={50}
              color={stars <= rating ? filledColor : '#666666'}
            />
          </Touchable>
        ))}
      </View>
      {errorMessage ? (
        <ErrorTextMesage errorMessage={errorMessage} containerStyle={styles.error} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', gap: 8 },
  error: { alignItems: 'center' },
  stars: { flexDirection: 'row', gap: 4 },
});
