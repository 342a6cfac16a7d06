/** Opens a local file, such as a picked photo, for a `FormData` upload. Rejects if it cannot be read. */
export type ReadLocalFile = (uri: string) => Promise<Blob>
