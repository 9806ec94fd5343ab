import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import {
  Loader,
  LoadFailure,
  OrdersHeader,
  palette,
  Screen,
  SmallButton,
  Tabs,
  useLanguage,
  VelmoraText,
} from '#/components';
import { EmptyState } from '#/components/illustration/EmptyState';
import { Illustration } from '#/components/illustration/Illustration';
import { findAnyMobile } from '#/core/format';
import { useQueryKeys } from '#/core/queryKeys';
import type { UserProfile } from '#/core/records/customer';
import type { WalletRecord } from '#/core/records/wallet';
import { openSheet } from '#/core/sheets';
import { useAppSelector } from '#/core/store';
import { usePullToRefresh } from '#/core/usePullToRefresh';
import { List } from '#/platform/list';
import { unwrap } from '#/services/clients/result';
import { viewWallet, type WalletOwner } from '#/services/wallet';
import { CustomerProfileLoader } from '#/screens/address/CustomerProfileLoader';

import { SignInPrompt } from '../SignInPrompt';
import { useUpdateMobileTexts } from '../updateMobile/texts';
import { useMobilePrompt } from '../updateMobile/useMobilePrompt';
import { BalanceCard } from './BalanceCard';
import { DebitCreditCard } from './DebitCreditCard';
import { useWalletConfig, useWalletTexts } from './texts';
import { TransactionCard } from './TransactionCard';
import { useTransactions, type WalletTab } from './useTransactions';

export function WalletDetails() {
  const texts = useWalletTexts();
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  return (
    <Screen
      headerColor={palette.grey_10}
      header={<OrdersHeader mainTitle={texts.mainTitle} description={texts.descriptionHeader} />}
    >
      {isSignedIn ? (
        <CustomerProfileLoader>
          {(customer) => <CustomerWallet {...customer} />}
        </CustomerProfileLoader>
      ) : (
        <SignInPrompt />
      )}
    </Screen>
  );
}

function CustomerWallet(customer: UserProfile) {
  const country = useAppSelector((state) => state.auth.country);
  const mobileNumber = findAnyMobile(customer, country);
  useMobilePrompt(!mobileNumber);
  if (!mobileNumber) return <MissingMobile />;
  return <Wallet key={mobileNumber} {...{ country, mobileNumber }} />;
}

const missingMobileMessage = {
  en: 'Add your mobile number to see your wallet balance.',
  ar: 'أضف رقم جوالك لعرض رصيد محفظتك.',
};

function MissingMobile() {
  const language = useLanguage();
  const { addMobileNumber } = useUpdateMobileTexts();
  return (
    <View style={styles.missingMobile}>
      <Illustration name="mobileNumber" size={150} />
      <VelmoraText variant="T16" center>
        {missingMobileMessage[language]}
      </VelmoraText>
      <SmallButton label={addMobileNumber} onPress={() => openSheet('updateMobile')} />
    </View>
  );
}

function Wallet(owner: WalletOwner) {
  const { organizationData } = useWalletConfig();
  const balance = useQuery({
    queryKey: useQueryKeys().wallet(owner.mobileNumber),
    queryFn: () => unwrap(viewWallet({ ...owner, organizationData })),
  });
  const list = useTransactions(owner);
  const { transactions, status } = list;
  const wallet = balance.data?.balance && balance.data;
  const texts = useWalletTexts();
  const tabs = [
    { id: 'history', label: texts.historyLabel },
    { id: 'pending', label: texts.pendingLabel },
  ] as const;

  const pullToRefresh = usePullToRefresh(balance.refetch, list.refresh);
  if (balance.isLoadingError && status === 'failed' && transactions.length === 0) {
    const retryBoth = () => {
      void balance.refetch();
      list.retry();
    };
    return <LoadFailure onRetry={retryBoth} style={styles.list} />;
  }
  return (
    <List
      items={transactions}
      keyExtractor={({ id }, index) => `${id} ${index}`}
      renderItem={(transaction) => (
        <TransactionCard
          {...transaction}
          transactionDate={transaction.createdAt}
          expiryDate={transaction.expiryAt}
        />
      )}
      header={
        <>
          {wallet && <BalanceCard {...wallet} />}
          {balance.isLoadingError && <LoadFailure onRetry={balance.refetch} />}
          {wallet && status !== 'loading' && <Totals {...wallet} />}
          {status !== 'loading' && (
            <Tabs
              label={texts.mainTitle}
              tabs={tabs}
              selected={list.tab}
              onSelect={list.selectTab}
              variant="pills"
              style={styles.tabs}
            />
          )}
        </>
      }
      empty={
        <View style={styles.empty}>
          {status === 'loading' && <Loader />}
          {status === 'loaded' && <ListEmptyComponent tab={list.tab} />}
          {status === 'failed' && <LoadFailure onRetry={list.retry} />}
        </View>
      }
      footer={
        transactions.length > 0 ? (
          <View style={styles.end}>
            {status === 'loadingMore' && <Loader size="sm" />}
            {status === 'failed' && <LoadFailure onRetry={list.retry} />}
          </View>
        ) : null
      }
      onEndReached={list.fetchMore}
      onEndReachedThreshold={1}
      {...pullToRefresh}
      style={styles.list}
    />
  );
}

function Totals({ currency, balance }: WalletRecord) {
  const texts = useWalletTexts();
  return (
    <View style={styles.totals}>
      <DebitCreditCard
        type="credit"
        header={texts.lifetimeCreditedlabel}
        subHeader={texts.pendingCreditLabel}
        currency={currency}
        total={balance?.creditTotal}
        pending={balance?.creditPending}
      />
      <DebitCreditCard
        type="debit"
        header={texts.lifetimeDebitedLabel}
        subHeader={texts.debitHoldheader}
        currency={currency}
        total={balance?.debitTotal}
        pending={balance?.debitHold}
      />
    </View>
  );
}

function ListEmptyComponent({ tab }: { tab: WalletTab }) {
  const { noTransactionYet, emptyDesc } = useWalletTexts();
  return (
    <EmptyState
      illustration="emptyTransactions"
      title={noTransactionYet}
      description={tab === 'history' ? emptyDesc : ''}
    />
  );
}

const styles = StyleSheet.create({
  missingMobile: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  list: { flex: 1 },
  totals: { gap: 10, paddingHorizontal: 16 },
  tabs: { paddingVertical: 16 },
  empty: { minHeight: 300 },
  end: { minHeight: 60, justifyContent: 'center' },
});
