import { StyleSheet } from 'react-native';

import { DescriptionWithIcon, Icon, SmallButton } from '#/components';
import { ORDER_RESOLUTION } from '#/core/constants/componentKeys';
import { forEveryCountry } from '#/core/constants/countries';
import {
  CANCEL_ITEM_SCREEN,
  SCREEN_NAME_MY_ACCOUNT,
  SCREEN_NAME_PDP,
} from '#/core/constants/screens';
import type { OrderLine } from '#/core/records/orders';
import { push, useParams } from '#/core/routes';
import { type ByCountry, useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { getReturnableQty } from '../returns/request/rules';
import { useOrderTexts } from '../texts';

const returnTexts = { ordersListDescription: 'This item cannot be returned or exchanged' };
const resolutionConfig = { showNonReturnInOrdersList: true };
const returnConfig = {
  enableReturn: forEveryCountry(true) as ByCountry<boolean>,
};

interface ReturnActionProps {
  line: OrderLine;
  orderReference: string;
}

/** A button to return the item, or a note that it can’t be returned. */
export function ReturnAction({ line, orderReference }: ReturnActionProps) {
  const { returnRequestLabel } = useOrderTexts();
  const { ordersListDescription } = useTexts(SCREEN_NAME_PDP, ORDER_RESOLUTION, returnTexts);
  const { showNonReturnInOrdersList } = useConfig(
    SCREEN_NAME_PDP,
    ORDER_RESOLUTION,
    resolutionConfig,
  );
  const { enableReturn } = useConfig(SCREEN_NAME_MY_ACCOUNT, CANCEL_ITEM_SCREEN, returnConfig);
  const country = useAppSelector((state) => state.auth.country);
  const { isStoreOrder, isCnc, awsNo } = useParams<'MyOrderDetails'>();
  if (!line.isReturnable) {
    if (!showNonReturnInOrdersList) return null;
    return (
      <DescriptionWithIcon
        icon={<Icon name="info" size={14} />}
        descriptionText={ordersListDescription || returnTexts.ordersListDescription}
      />
    );
  }
  if (!line.isReturnEligible || !enableReturn[country] || getReturnableQty(line) < 1) return null;
  return (
    <SmallButton
      label={returnRequestLabel}
      onPress={() =>
        push('SCREEN_NAME_RETURN_REQUEST', {
          product: line,
          orderRef: orderReference,
          isStoreOrder,
          isCnc,
          awsNo,
        })
      }
      extraStyle={styles.button}
    />
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-start', minHeight: 36, justifyContent: 'center' },
});
