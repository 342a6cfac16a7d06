/** A file that the phone just made or picked, ready to be put into a form. Fails when it cannot be read. */
export type ReadLocalFile = (uri: string) => Promise<Blob>
