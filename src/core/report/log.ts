import dayjs from 'dayjs';

import { USER_PROFILE, VL_ONLINE_AUTH_TOKEN } from '#/core/constants/storageKeys';
import { findMobileByCountry } from '#/core/format/mobile';
import type { UserProfile } from '#/core/records/customer';
import { crashReports } from '#/platform/crashReports';
import { device } from '#/platform/device';

import { redactSecrets } from './secrets';

/** Sends a caught error to the crash reports, in the background. Never throws. */
export function logError(error: unknown, extra?: object | null) {
  void report(error, { ...extra });
}

/** Logs a service request, and reports its `error`, if any. */
export function apiResponseLog(
  operation: string,
  params: object | null,
  response?: object | null,
  error?: unknown,
) {
  logInfo(operation, params, response, error);
  if (error) void report(error, { ...params, ...response }, operation);
}

/** Only writes to the console if one of the values is "force". */
export function logInfo(...values: unknown[]) {
  if (!values.includes('force')) return;
  // oxlint-disable-next-line no-console
  console.info(...values.map(redactSecrets));
}

/** Sets the current user for crash reports. */
export async function crash_report_identify_user() {
  try {
    const customer = await getSignedInCustomer();
    crashReports.setUser({
      id: customer ? customer._id : await device.uniqueId(),
      firstName: customer?.firstName ?? null,
      lastName: customer?.lastName ?? null,
      language: customer?.language ?? null,
      createdAt: customer?.createdAt ? dayjs(customer.createdAt).format('DD MMMM YYYY') : null,
    });
  } catch {
    // Errors can still be reported without a user.
  }
}

async function report(error: unknown, extra: object, url?: string) {
  try {
    const customer = await getSignedInCustomer();
    crashReports.capture(toRedactedError(error), {
      extra: redactSecrets(extra),
      tags: {
        ...(url ? { url } : customer && { email: customer.email }),
        id: customer ? customer._id : 'Guest',
        phoneNumber: findMobileByCountry(customer, customer?.currentSelectedCountry) ?? null,
      },
    });
  } catch {
    // Reporting this error would fail too.
  }
}

/** Converts what a service client threw, often a plain object, and redacts secrets in its message. */
function toRedactedError(error: unknown): Error {
  const { name, message, stack } =
    error instanceof Error ? error : new Error(getMessage(error), { cause: error });
  return Object.assign(new Error(redactSecrets(message)), { name, stack: redactSecrets(stack) });
}

const getMessage = (error: unknown) =>
  String((error as { message?: unknown } | null)?.message ?? error);

/** Reads from storage, because the Redux store imports this module. */
async function getSignedInCustomer(): Promise<Partial<UserProfile> | null> {
  if (!(await VL_ONLINE_AUTH_TOKEN.get())) return null;
  return (await USER_PROFILE.get()) ?? {};
}
