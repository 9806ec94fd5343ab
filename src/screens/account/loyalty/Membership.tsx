import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loader, LoadFailure, palette, Tabs, VelmoraText } from '#/components';
import { useQueryKeys } from '#/core/queryKeys';
import type { TovraData } from '#/core/records/tovra';
import { useAppSelector } from '#/core/store';
import { usePullToRefresh } from '#/core/usePullToRefresh';
import { List } from '#/platform/list';
import { unwrap } from '#/services/clients/result';
import { getTovraData, getTovraTransactions, type TovraContact } from '#/services/tovra';

import { Barcode } from './Barcode';
import { PointsSummary } from './PointsSummary';
import { useTovraConfig, useTovraTexts } from './texts';
import { TierBadge } from './TierBadge';
import { PointsTransaction } from './PointsTransaction';

interface MembershipProps {
  number: string;
  contact: TovraContact;
}

export function Membership({ number, contact }: MembershipProps) {
  const { myTovra, tabs, noTransactionMsg } = useTovraTexts();
  const [tab, setTab] = useState(tabs[0]?.id);
  const member = { tovraNumber: number, country: contact.country };
  const queryKeys = useQueryKeys();
  const summary = useQuery({
    queryKey: queryKeys.membership(number),
    queryFn: () => unwrap(getTovraData(member)),
  });
  const history = useQuery({
    queryKey: queryKeys.pointsHistory({ ...member, ...contact }),
    queryFn: () => unwrap(getTovraTransactions({ ...member, ...contact })),
  });

  const pullToRefresh = usePullToRefresh(summary.refetch, history.refetch);
  if (summary.isLoadingError) {
    const retry = () => {
      void summary.refetch();
      if (history.isLoadingError) void history.refetch();
    };
    return <LoadFailure onRetry={retry} style={styles.fill} />;
  }
  if (!summary.data) return <Loader />;
  return (
    <List
      items={history.data?.filter(({ type }) => type === tab) ?? []}
      keyExtractor={(_, index) => `${tab} ${index}`}
      renderItem={(transaction) => <PointsTransaction {...transaction} />}
      header={
        <>
          <MembershipCard {...summary.data} />
          <Tabs
            label={myTovra}
            tabs={tabs}
            selected={tab}
            onSelect={setTab}
            variant="boxes"
            style={styles.tabs}
          />
        </>
      }
      empty={
        history.isLoadingError ? (
          <LoadFailure onRetry={history.refetch} />
        ) : (
          <VelmoraText variant="T14" center style={styles.empty}>
            {history.data ? noTransactionMsg : ''}
          </VelmoraText>
        )
      }
      {...pullToRefresh}
      style={styles.fill}
      contentStyle={styles.page}
    />
  );
}

const MembershipCard = (member: TovraData) => (
  <View style={styles.card}>
    <PointsSummary {...member} />
    {member.TierName ? <TierBadge name={member.TierName} /> : null}
    <MinimumNote />
    {member.TovraId ? <Barcode text={String(member.TovraId)} /> : null}
  </View>
);

function MinimumNote() {
  const { minValueLabel } = useTovraTexts();
  const country = useAppSelector((state) => state.auth.country);
  const { minValue } = useTovraConfig()[country];
  if (minValue === undefined) return null;
  return (
    <VelmoraText variant="T13" center style={styles.note}>
      {minValueLabel.replace('{minPointsRequired}', String(minValue))}
    </VelmoraText>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { paddingBottom: 24 },
  card: { gap: 16, padding: 16 },
  note: { padding: 10, borderRadius: 4, backgroundColor: palette.light_blue_varient },
  tabs: { marginHorizontal: 16, marginBottom: 12 },
  empty: { paddingVertical: 48, paddingHorizontal: 24 },
});
