import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { errorToast } from '#/core/report';
import { navigate, useParams } from '#/core/routes';
import { getIdeaForId } from '#/services/catalogue';

/** Opens a deep-linked post in the reels, even if the grid is already open. */
export function useOpenLinkedPost() {
  const params = useParams<'Ideas Screen'>();
  const navigation = useNavigation();

  useEffect(() => {
    if (!params.id) return;
    let isLatest = true;
    void getIdeaForId({ id: params.id }).then(({ data }) => {
      // The customer may have left the grid while the post was loading.
      if (!isLatest || !navigation.isFocused()) return;
      // Prevents the post from opening again when the grid remounts.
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
