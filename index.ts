import '@expo/metro-runtime' // first, or a change to the code does not reach an open page
import { registerRootComponent } from 'expo'
import { Launch } from '@/shell/launch/Launch'
import { startLaunch } from '@/shell/launch/startLaunch'
import { registerWidgetConfigurationScreen } from '@/ui/screen/TodayWidget/registerWidgetConfigurationScreen'

registerRootComponent(Launch)
registerWidgetConfigurationScreen()
void startLaunch()
