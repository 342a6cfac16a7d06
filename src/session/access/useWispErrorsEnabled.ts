// Placeholder: off until the signed-in flags are copied here.
export const getWispErrorsEnabled = () => false

export const useWispErrorsEnabled = getWispErrorsEnabled
