import type { StyleProp, ViewStyle } from 'react-native';

import { Icon, LoaderAnimation, SmallButton } from '#/components';
import { labelFor } from '#/core/format';
import { errorToast, logError, successToast } from '#/core/report';
import { useAsyncAction } from '#/core/useAsyncAction';
import { openDocument } from '#/platform/documents';

import { useOrderTexts } from './texts';

interface InvoiceButtonProps {
  label: string;
  /** What the file is called after. */
  number: string;
  getInvoiceUrl: () => Promise<string | null | undefined>;
  style?: StyleProp<ViewStyle>;
}

/** Gives the shopper an invoice as a file. */
export function InvoiceButton({ label, number, getInvoiceUrl, style }: InvoiceButtonProps) {
  const { fileDownloadedSuccess } = useOrderTexts();
  const [isLoading, open] = useAsyncAction(async () => {
    const address = await getInvoiceUrl();
    if (!address) return errorToast();
    try {
      const result = await openDocument({ address, name: `Invoice${number}` });
      if (result === 'downloaded') successToast(fileDownloadedSuccess);
    } catch (error) {
      logError(error);
      errorToast();
    }
  });
  return (
    <SmallButton
      label={label}
      accessibilityLabel={labelFor(label, number)}
      type="with-icon"
      Icon={isLoading ? <LoaderAnimation width={16} /> : <Icon name="download" size={16} />}
      onPress={open}
      extraStyle={style}
    />
  );
}
