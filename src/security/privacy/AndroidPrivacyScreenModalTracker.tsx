import { requireNativeView } from 'expo'
import type { ComponentType } from 'react'
import type { ViewProps } from 'react-native'
import { AndroidPrivacyScreenModule } from './AndroidPrivacyScreenModule'

const NativeTracker: ComponentType<ViewProps> | null =
  AndroidPrivacyScreenModule?.supportsExternalModalTracking === true
    ? requireNativeView<ViewProps>('PrivacyScreen')
    : null

/** Lets the privacy screen track modals that are not the app's own. */
export function AndroidPrivacyScreenModalTracker(props: ViewProps) {
  return NativeTracker && <NativeTracker {...props} />
}
