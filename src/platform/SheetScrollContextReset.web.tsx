// The library carries no types, and its modal lets the lists around it reach through.
// @ts-expect-error
import { VirtualizedListContextResetter } from 'react-native-web/dist/vendor/react-native/VirtualizedList/VirtualizedListContext'
import type { ScrollContextReset } from './SheetScrollContextReset.types'

export const SheetScrollContextReset = VirtualizedListContextResetter as ScrollContextReset
