import { useNavigation } from '@react-navigation/native';

import { goBack } from '#/core/routes';

/** Closes the screen, unless the shopper has left it meanwhile. */
export function useGoBackIfFocused() {
  const navigation = useNavigation();
  return () => {
    if (navigation.isFocused()) goBack();
  };
}
