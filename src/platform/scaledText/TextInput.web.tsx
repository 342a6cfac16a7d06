import type { Ref } from 'react'
import { TextInput as BrowserTextInput, StyleSheet, type TextInputProps } from 'react-native'
import { useFontScale } from '../accessibility'
import { scaleTextStyle } from './scaleTextStyle'

/** The browser's `TextInput`, put in place by metro.config.js: adds the font scale. */
export default function TextInput(props: TextInputProps & { ref?: Ref<BrowserTextInput> }) {
  const fontScale = useFontScale()
  const scaled = fontScale !== 1 && scaleTextStyle(StyleSheet.flatten(props.style) ?? {}, props, fontScale)
  return <BrowserTextInput {...props} style={[props.style, scaled]} />
}

TextInput.State = BrowserTextInput.State
