import { StyleSheet, View } from 'react-native';

import { ErrorTextMesage, Icon, Touchable, useLanguage } from '#/components';

interface StarRatingInputProps {
  /** What is asked. */
  label: string;
  /** 0 where nothing was chosen yet. */
  rating: number;
  onChange: (rating: number) => void;
  errorMessage?: string;
}

const words = {
  en: (stars: number) => `${stars} out of 5 stars`,
  ar: (stars: number) => `${stars} من 5 نجوم`,
};

/** One to five stars, to be pressed. */
export function StarRatingInput({ label, rating, onChange, errorMessage }: StarRatingInputProps) {
  const word = words[useLanguage()];
  const filled = rating > 2 ? '#20CB81' : '#D12E27';
  return (
    <View style={styles.choice}>
      <View accessibilityRole="radiogroup" accessibilityLabel={label} style={styles.stars}>
        {[1, 2, 3, 4, 5].map((stars) => (
          <Touchable
            key={stars}
            label={word(stars)}
            accessibilityRole="radio"
            accessibilityState={{ checked: stars === rating }}
            onPress={() => onChange(stars)}
          >
            <Icon
              name={stars <= rating ? 'starSolid' : 'star'}
              size={50}
              color={stars <= rating ? filled : '#666666'}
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
  choice: { alignItems: 'center', gap: 8 },
  error: { alignItems: 'center' },
  stars: { flexDirection: 'row', gap: 4 },
});
