interface Result {
  error: { message: string } | null;
}

/**
 * Whether a change was made. No answer does not mean no: `look` then asks the service, so that the
 * same is not sent again. With words of its own the service has refused.
 */
export const wasDone = async ({ error }: Result, look: () => Promise<boolean>): Promise<boolean> =>
  !error || (!error.message && (await look()));
