import type { StyleProp, ViewStyle } from 'react-native';

import { Icon, LoaderAnimation, SmallButton } from '#/components';
import { labelFor } from '#/core/format';
import { errorToast, logError, successToast } from '#/core/report';
import { useAsyncAction } from '#/core/useAsyncAction';
import { openDocument } from '#/platform/documents';

import { useOrderTexts } from './texts';

interface InvoiceButtonProps {
  label: string;
  /** Used in the file name. */
  number: string;
  getInvoiceUrl: () => Promise<string | null | undefined>;
  style?: StyleProp<ViewStyle>;
}

/** Opens or downloads an invoice. */
export function InvoiceButton({ label, number, getInvoiceUrl, style }: InvoiceButtonProps) {
  const { fileDownloadedSuccess } = useOrderTexts();
  const [isLoading, openInvoice] = useAsyncAction(async () => {
    const url = await getInvoiceUrl();
    if (!url) return errorToast();
    try {
      const result = await openDocument({ url, name: `Invoice${number}` });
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
      onPress={openInvoice}
      extraStyle={style}
    />
  );
}
