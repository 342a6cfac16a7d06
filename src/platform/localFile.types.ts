/** Opens a local file, such as a picked photo, for a `FormData` upload. Rejects if it cannot be read. */
export type ReadLocalFile = (uri: string) => Promise<Blob>

/** Deletes one of the app's own files, such as its copy of a picked photo. Does nothing if it is gone. */
export type DeleteLocalFile = (uri: string) => void
