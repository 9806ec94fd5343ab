/** The value that settings name by its place in a record: "paymentInfo.codFee". */
export const getByPath = (record: object, path = ''): unknown =>
  path
    .split('.')
    .reduce<unknown>(
      (value, name) => (value as Record<string, unknown> | undefined)?.[name],
      record,
    );
