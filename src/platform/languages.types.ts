/** The user's languages, most preferred first, as tags like "de-AT". */
export type GetLanguages = () => string[]
