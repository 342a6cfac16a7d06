/** The languages that the person prefers, best first, as tags like "de-AT". */
export type GetLanguages = () => string[]
