import { useEffect, useState } from 'react'
import { AppRegistry } from 'react-native'
import { CONFIGURATION_ROOT_NAME } from '@/platform/todayWidget.types'
import { WidgetConfigApp } from './WidgetConfigApp'

/**
 * A widget can be added before this version of the app was ever opened. So its set-up first runs `migrate`, which takes
 * over the session of the previous app.
 */
export function registerWidgetConfigurationScreen(migrate: () => Promise<void>): void {
  function MigratedWidgetConfigApp({ widgetId }: { widgetId: number }) {
    const [isMigrated, setIsMigrated] = useState(false)
    useEffect(() => void migrate().finally(() => setIsMigrated(true)), [])
    return isMigrated && <WidgetConfigApp widgetId={widgetId} />
  }
  AppRegistry.registerComponent(CONFIGURATION_ROOT_NAME, () => MigratedWidgetConfigApp)
}
