/** References may hold signs that lead into another folder. */
export const toPdfFileName = (name: string) => `${name.replace(/[^\w-]/g, '')}.pdf`;
