// This module has no types. It is needed because react-native-web's modal does not reset the list context.
// @ts-expect-error
import { VirtualizedListContextResetter } from 'react-native-web/dist/vendor/react-native/VirtualizedList/VirtualizedListContext'
import type { ScrollContextReset } from './SheetScrollContextReset.types'

export const SheetScrollContextReset = VirtualizedListContextResetter as ScrollContextReset
