/** Props for a control that is no plain button, so that Enter and Space work it all the same. */
export type ActivationKey = (activate: () => void) => object | undefined
