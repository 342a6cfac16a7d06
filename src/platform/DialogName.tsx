import type { DialogNameComponent } from './DialogName.types'

/** A phone's modal has no name of its own: the screen reader moves into it and reads its first element. */
export const DialogName: DialogNameComponent = () => null
