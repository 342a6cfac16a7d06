/** The id of a compartment below another one. */
export const composeTokenId = (parentId: string, childId: string) => `${parentId}/${childId}`
