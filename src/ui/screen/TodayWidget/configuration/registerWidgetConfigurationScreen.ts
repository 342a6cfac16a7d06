/*
 * Registers `WidgetConfigApp` with React Native as the root component named by
 * `CONFIGURATION_ROOT_NAME`.
 */
import { AppRegistry } from 'react-native'
import { CONFIGURATION_ROOT_NAME } from '@/platform/todayWidget.types'
import { WidgetConfigApp } from './WidgetConfigApp'

export function registerWidgetConfigurationScreen(): void {
  AppRegistry.registerComponent(CONFIGURATION_ROOT_NAME, () => WidgetConfigApp)
}
