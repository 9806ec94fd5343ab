/** References may hold signs that lead into another folder. */
export const fileName = (name: string) => `${name.replace(/[^\w-]/g, '')}.pdf`;
