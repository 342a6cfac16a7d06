import type { DialogNames } from './dialogNames.types'

// A phone's modal has no name of its own: the screen reader moves into it and reads its first element.

export const DialogName: DialogNames['DialogName'] = () => null

export const useModalScreenNames: DialogNames['useModalScreenNames'] = () => undefined
