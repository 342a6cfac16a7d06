/*
 * Stacks the two steps of the in-app set-up, the account at `index` and the figures at
 * `selectStats`, each with a translated title. The first step has no back button in its header.
 */
import createScreenOptions from '@/navigation/createScreenOptions'
import LumoStack from '@/navigation/LumoStack'
import { useIntl } from '@wisp/intl'
import { configurationMessages as messages } from '../todayWidgetMessages'

export function TodayWidgetConfigurationLayout() {
  const intl = useIntl()
  return (
    <LumoStack initialRouteName="index">
      <LumoStack.Screen
        name="index"
        options={{
          ...createScreenOptions({ title: intl.formatMessage(messages.selectAccount) }),
          headerBackVisible: false,
        }}
      />
      <LumoStack.Screen
        name="selectStats"
        options={createScreenOptions({ title: intl.formatMessage(messages.selectStats) })}
      />
    </LumoStack>
  )
}
