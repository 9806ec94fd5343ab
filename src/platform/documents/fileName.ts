/** Removes characters such as slashes, which would change the folder. */
export const toPdfFileName = (name: string) => `${name.replace(/[^\w-]/g, '')}.pdf`;
