// Placeholder: off until the signed-in flags are copied here.
export const useWispMetricsEnabled = () => false
