/*
 * Delegates to React Native's `Linking` and returns its promise to the caller.
 */
import { Linking } from 'react-native'
import type { SystemSettings } from './systemSettings.types'

export const systemSettings: SystemSettings = { open: () => Linking.openSettings() }
