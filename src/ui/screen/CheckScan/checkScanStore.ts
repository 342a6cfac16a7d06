/** Placeholder for the state shared between the steps of the check scan flow. */
export const checkScanStore = { reset: () => undefined }
