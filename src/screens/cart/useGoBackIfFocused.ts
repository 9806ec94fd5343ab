import { useNavigation } from '@react-navigation/native';

import { goBack } from '#/core/routes';

export function useGoBackIfFocused() {
  const navigation = useNavigation();
  return () => {
    if (navigation.isFocused()) goBack();
  };
}
