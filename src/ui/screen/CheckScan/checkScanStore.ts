/** Placeholder: what the flow for paper checks keeps between its steps. */
export const checkScanStore = { reset: () => undefined }
