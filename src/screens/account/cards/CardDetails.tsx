import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  AlertModal,
  Icon,
  IconButton,
  Loader,
  LoadFailure,
  outline,
  palette,
  useLanguage,
  VelmoraText,
} from '#/components';
import { EmptyState } from '#/components/illustration/EmptyState';
import { isolateLtr } from '#/core/format';
import { useQueryKeys } from '#/core/queryKeys';
import type { SavedCard } from '#/core/records/customer';
import { useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';
import { getCards } from '#/services/cart';
import { unwrap } from '#/services/clients/result';

import { ProfilePage } from '../profile/ProfilePage';
import { SavedCardInfo } from './SavedCardInfo';
import { deleteCard } from './deleteCard';
import { useSavedCardTexts } from './texts';

export function CardDetails() {
  const { headerLabel } = useSavedCardTexts();
  const session = useAppSelector((state) => state.auth.session);
  return (
    <ProfilePage title={headerLabel}>
      <SavedCards key={session} />
    </ProfilePage>
  );
}

function SavedCards() {
  const texts = useSavedCardTexts();
  const queryKey = useQueryKeys().savedCards;
  const {
    data: cards,
    isLoadingError,
    refetch,
  } = useQuery({ queryKey, queryFn: () => unwrap(getCards()) });
  const queryClient = useQueryClient();
  const [selectedCard, setSelectedCard] = useState<SavedCard>();
  const [isDialogOpen, setDialogOpen] = useState(false);
  if (isLoadingError) return <LoadFailure onRetry={refetch} style={styles.fill} />;
  if (!cards) return <Loader />;

  const removeFromCache = ({ _id }: SavedCard) =>
    queryClient.setQueryData(queryKey, () => cards.filter((card) => card._id !== _id));

  return (
    <>
      {cards.length > 0 ? (
        <CardList
          cards={cards}
          onDelete={(card) => {
            setSelectedCard(card);
            setDialogOpen(true);
          }}
        />
      ) : (
        <EmptyState
          illustration="emptyCards"
          title={texts.noSavedCards}
          description={texts.youDontHaveLabel}
        />
      )}
      <DeleteDialog
        visible={isDialogOpen}
        card={selectedCard}
        onClose={() => setDialogOpen(false)}
        onDeleted={removeFromCache}
      />
    </>
  );
}

interface CardListProps {
  cards: SavedCard[];
  onDelete: (card: SavedCard) => void;
}

function CardList({ cards, onDelete }: CardListProps) {
  const texts = useSavedCardTexts();
  const remove = { en: 'Delete', ar: 'حذف' }[useLanguage()];
  return (
    <>
      <View style={styles.title}>
        <Icon name="card" size={20} />
        <VelmoraText variant="T14" mediumText>
          {texts.subHeaderLabel}
        </VelmoraText>
      </View>
      <View style={styles.box}>
        {cards.map((card, index) => {
          const name = withLastFour(texts.cardEndingInLabel, card);
          return (
            <View key={card._id} style={[styles.row, index > 0 && styles.separated]}>
              <SavedCardInfo
                card={card}
                name={name}
                installmentsLabel={texts.installmentPalnsAvialable}
                expiredLabel={texts.expiredLabel}
              />
              <IconButton
                icon="bin"
                size={20}
                label={`${remove}: ${name}`}
                onPress={() => onDelete(card)}
              />
            </View>
          );
        })}
      </View>
    </>
  );
}

interface DeleteDialogProps {
  visible: boolean;
  /** The card to delete. Stays set while the dialog fades out. */
  card?: SavedCard;
  onClose: () => void;
  onDeleted: (card: SavedCard) => void;
}

function DeleteDialog({ visible, card, onClose, onDeleted }: DeleteDialogProps) {
  const texts = useSavedCardTexts();
  const [isDeleting, remove] = useAsyncAction(async (cardToDelete: SavedCard) => {
    if (await deleteCard(cardToDelete, texts)) onDeleted(cardToDelete);
    onClose();
  });
  return (
    <AlertModal
      visible={visible}
      header={texts.removeCardLabel}
      description={card && withLastFour(texts.deleteDescription, card)}
      mainButton={{ enabled: true, label: texts.deleteYourCardLabel }}
      mainButtonLoader={isDeleting}
      mainButtonPress={() => card && remove(card)}
      cancelButton={{ enabled: true, label: texts.cancelLabel }}
      onClose={onClose}
    />
  );
}

const withLastFour = (text: string, { cardNo }: SavedCard) =>
  text.replace('{lastFour}', () => isolateLtr(cardNo?.slice(-4) ?? ''));

const styles = StyleSheet.create({
  fill: { flex: 1 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  box: outline(6),
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 60,
    paddingHorizontal: 12,
  },
  separated: { borderTopWidth: 1, borderColor: palette.grey_3 },
});
