/*
 * Shows the text through React Native's `ToastAndroid`, with its longer duration.
 */
import { ToastAndroid } from 'react-native'
import type { ShowLongSystemToast } from './systemToast.types'

export const showLongSystemToast: ShowLongSystemToast = (text) => ToastAndroid.show(text, ToastAndroid.LONG)
