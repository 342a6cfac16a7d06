/** Props that let Enter and Space activate a control that is not a plain button. */
export type ActivationKey = (activate: () => void) => object | undefined
