import dayjs from 'dayjs';

import { USER_PROFILE, VL_ONLINE_AUTH_TOKEN } from '#/core/constants/storageKeys';
import { findMobileByCountry } from '#/core/format/mobile';
import type { UserProfile } from '#/core/records/customer';
import { crashReports } from '#/platform/crashReports';
import { device } from '#/platform/device';

import { redactSecrets } from './secrets';

/** Reports a caught failure. Nothing waits for it and nothing fails with it. */
export function logError(error: unknown, extra?: object | null) {
  void report(error, { ...extra });
}

/** Notes a call of a service. A failure given as `error` is reported. */
export function apiResponseLog(
  operation: string,
  params: object | null,
  response?: object | null,
  error?: unknown,
) {
  logInfo(operation, params, response, error);
  if (error) void report(error, { ...params, ...response }, operation);
}

/** A line for the debug console, written only when one of the values is "force". */
export function logInfo(...values: unknown[]) {
  if (!values.includes('force')) return;
  // oxlint-disable-next-line no-console
  console.info(...values.map(redactSecrets));
}

/** Tells the crash reports whose device this is. */
export async function crash_report_identify_user() {
  try {
    const customer = await signedInCustomer();
    crashReports.setUser({
      id: customer ? customer._id : await device.uniqueId(),
      firstName: customer?.firstName ?? null,
      lastName: customer?.lastName ?? null,
      language: customer?.language ?? null,
      createdAt: customer?.createdAt ? dayjs(customer.createdAt).format('DD MMMM YYYY') : null,
    });
  } catch {
    // Reports without a user are still reports.
  }
}

async function report(error: unknown, extra: object, url?: string) {
  try {
    const customer = await signedInCustomer();
    crashReports.capture(tellable(error), {
      extra: redactSecrets(extra),
      tags: {
        ...(url ? { url } : customer && { email: customer.email }),
        id: customer ? customer._id : 'Guest',
        phoneNumber: findMobileByCountry(customer, customer?.currentSelectedCountry) ?? null,
      },
    });
  } catch {
    // Reporting this one would only fail again.
  }
}

/** Services hand their failures on as plain records, and their words may hold what is secret. */
function tellable(failure: unknown): Error {
  const { name, message, stack } =
    failure instanceof Error ? failure : new Error(wordsOf(failure), { cause: failure });
  return Object.assign(new Error(redactSecrets(message)), { name, stack: redactSecrets(stack) });
}

const wordsOf = (failure: unknown) =>
  String((failure as { message?: unknown } | null)?.message ?? failure);

/** Read from the device each time, so that a report tells who was signed in when it was made. */
async function signedInCustomer(): Promise<Partial<UserProfile> | null> {
  if (!(await VL_ONLINE_AUTH_TOKEN.get())) return null;
  return (await USER_PROFILE.get()) ?? {};
}
