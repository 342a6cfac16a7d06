import { requireOptionalNativeModule } from 'expo'
import { Linking } from 'react-native'
import { getWidgetLink, type TodayWidget } from './todayWidget.types'

type NativeModule = Pick<
  TodayWidget,
  'registerTasks' | 'triggerUpdateAllWidgets' | 'triggerUpdateWidget' | 'refreshWidgetProviderInfo'
> & {
  updateWidget: (faceJson: string) => void
  isConfigurationInFront: () => boolean
  /** Resolves to false if the launcher is not waiting for this widget. */
  finishConfiguration: (widgetId: number, isConfigured: boolean) => Promise<boolean>
}

const LumoTodayWidgetModule = requireOptionalNativeModule<NativeModule>('LumoTodayWidget')

/** Only in builds that include it. The app calls none of its operations. */
export const WidgetBridgeModule = requireOptionalNativeModule('WidgetBridge')

async function endConfiguration(widgetId: number, isConfigured: boolean): Promise<void> {
  const hasAnswered = await LumoTodayWidgetModule?.finishConfiguration(widgetId, isConfigured)
  if (hasAnswered === false) await Linking.openURL(getWidgetLink())
}

/** Does nothing where the native module is missing, as on iOS. */
export const todayWidget: TodayWidget = {
  registerTasks: async () => LumoTodayWidgetModule?.registerTasks(),
  triggerUpdateAllWidgets: () => LumoTodayWidgetModule?.triggerUpdateAllWidgets(),
  triggerUpdateWidget: (widgetId) => LumoTodayWidgetModule?.triggerUpdateWidget(widgetId),
  updateWidget: (face) => LumoTodayWidgetModule?.updateWidget(JSON.stringify(face)),
  refreshWidgetProviderInfo: () => LumoTodayWidgetModule?.refreshWidgetProviderInfo(),
  isSetUpInFront: () => LumoTodayWidgetModule?.isConfigurationInFront() ?? false,
  onWidgetConfigured: (widgetId) => endConfiguration(widgetId, true),
  onWidgetConfigureCanceled: (widgetId) => void endConfiguration(widgetId, false),
}
