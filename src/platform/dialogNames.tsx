import type { DialogNames } from './dialogNames.types'

// A native modal has no accessible name: the screen reader moves into it and reads its first element.

export const DialogName: DialogNames['DialogName'] = () => null

export const useModalScreenNames: DialogNames['useModalScreenNames'] = () => undefined
