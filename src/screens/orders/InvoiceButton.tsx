/*
 * Fetches the address of an invoice when pressed, then hands it to `openDocument`. The press goes
 * through the caller’s `run`, so the parent decides how the work is carried out, while the toasts
 * for its outcome are shown from here.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { Icon, SmallButton } from '#/components';
import { labelFor } from '#/core/format';
import { errorToast, logError, successToast } from '#/core/report';
import { openDocument } from '#/platform/documents';

import { useOrderTexts } from './texts';

export interface InvoiceButtonProps {
  label: string;
  /** Used in the file name. */
  number: string;
  /**
   * No address, be it null, undefined or empty, ends in the error toast.
   */
  getInvoiceUrl: () => Promise<string | null | undefined>;
  /** Runs the download. */
  run: (download: () => Promise<void>) => void;
  style?: StyleProp<ViewStyle>;
}

/** Opens or downloads an invoice. */
export function InvoiceButton({ label, number, getInvoiceUrl, run, style }: InvoiceButtonProps) {
  const { fileDownloadedSuccess } = useOrderTexts();
  async function openInvoice() {
    // Outside the `try`, so a rejection goes to `run` and shows no toast here.
    const url = await getInvoiceUrl();
    if (!url) return errorToast();
    try {
      const result = await openDocument({ url, name: `Invoice${number}` });
      // Any other result passes without a toast.
      if (result === 'downloaded') successToast(fileDownloadedSuccess);
    } catch (error) {
      logError(error);
      errorToast();
    }
  }
  return (
    <SmallButton
      label={label}
      accessibilityLabel={labelFor(label, number)}
      type="with-icon"
      Icon={<Icon name="download" size={16} />}
      onPress={() => run(openInvoice)}
      extraStyle={style}
    />
  );
}
