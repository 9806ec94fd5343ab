import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { errorToast } from '#/core/report';
import { navigate, useParams } from '#/core/routes';
import { getIdeaForId } from '#/services/catalogue';

/** Opens the post of a link above the grid. Each link counts, also while the grid is open. */
export function useOpenLinkedPost() {
  const params = useParams<'Ideas Screen'>();
  const navigation = useNavigation();

  useEffect(() => {
    if (!params.id) return;
    let isLatest = true;
    void getIdeaForId({ id: params.id }).then(({ data }) => {
      // The shopper may have gone on in the meantime.
      if (!isLatest || !navigation.isFocused()) return;
      // It opens once, and not again when the grid is drawn anew.
      navigation.setParams({ id: undefined });
      if (data?.list?.length) {
        navigate('REELS_SCREEN', { currentIndex: 0, fromDeepLink: true, post: data.list });
      } else {
        errorToast();
      }
    });
    return () => {
      isLatest = false;
    };
  }, [params, navigation]);
}
