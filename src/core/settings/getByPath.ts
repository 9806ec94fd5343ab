/** Reads a nested value by its path, such as "paymentInfo.codFee". */
export const getByPath = (record: object, path = ''): unknown =>
  path
    .split('.')
    .reduce<unknown>(
      (value, name) => (value as Record<string, unknown> | undefined)?.[name],
      record,
    );
