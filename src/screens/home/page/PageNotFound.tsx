import { ScrollView, StyleSheet } from 'react-native';

import { MainButton, Screen, useLanguage } from '#/components';
import { NoResults } from '#/components/illustration/NoResults';
import { goHome } from '#/core/routes';

const translations = {
  en: {
    title: 'This page is no longer available',
    description: 'The offer may have ended. Find more on our home page.',
    goHome: 'BACK TO HOME',
  },
  ar: {
    title: 'هذه الصفحة لم تعد متاحة',
    description: 'ربما انتهى العرض. ستجد المزيد في الصفحة الرئيسية.',
    goHome: 'العودة إلى الرئيسية',
  },
};

/** Shown when a landing page no longer exists. */
export function PageNotFound() {
  const texts = translations[useLanguage()];
  return (
    <Screen>
      <ScrollView bounces={false}>
        <NoResults title={texts.title} description={texts.description} isWholeScreen>
          <MainButton label={texts.goHome} onPress={goHome} style={styles.button} />
        </NoResults>
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({ button: { alignSelf: 'stretch' } });
