/*
 * Supplies the content components for a sheet. The view adapts its style to the sizing mode it
 * reads from the sheet's context, while the lists and the text input are React Native's own under
 * other names.
 */
import { type ReactNode, useContext } from 'react'
import {
  FlatList,
  ScrollView,
  SectionList,
  type StyleProp,
  StyleSheet,
  TextInput,
  View,
  type ViewStyle,
} from 'react-native'
import { BottomSheetInternalContext } from './BottomSheet'

type BottomSheetViewProps = { style?: StyleProp<ViewStyle>; children?: ReactNode }

/** Drops flex styles in a sheet that is sized to its content, where they would collapse the view. */
export function BottomSheetView({ style, children }: BottomSheetViewProps) {
  const { fitToContents } = useContext(BottomSheetInternalContext)
  if (!fitToContents) return <View style={style}>{children}</View>
  // `flatten` merges nested style arrays, so flex values are found at any depth; a missing style
  // becomes an empty object.
  const {
    flex: _flex,
    flexGrow: _grow,
    flexShrink: _shrink,
    flexBasis: _basis,
    ...rest
  } = StyleSheet.flatten(style) ?? {}
  return <View style={rest}>{children}</View>
}

export {
  FlatList as BottomSheetFlatList,
  ScrollView as BottomSheetScrollView,
  SectionList as BottomSheetSectionList,
  TextInput as BottomSheetTextInput,
}
