/*
 * Declares the stack of settings routes and the title each one shows, starting from the index.
 * Ordinary pages take translated titles, debug pages are generated from a plain table, and two
 * pages open as modals where the platform allows it. The screen names must match the routes that
 * the settings rows push.
 */
import { Platform } from 'react-native'
import createScreenOptions from '@/navigation/createScreenOptions'
import LumoStack from '@/navigation/LumoStack'
import { useIsCardholderOnlyUser } from '@/session/records/useSession'
import LumoRootStackWrapper from '@/ui/flow/LumoRootStackWrapper'
import { settingsMessages } from '@/ui/headers/settingsMessages'
import { type MessageDescriptor, useIntl } from '@wisp/intl'
import { settingsTitles } from './settingsTitles'

/** Not translated: only internal users see these. */
const debugTitles = {
  index: 'Debug settings',
  'designSandbox/index': 'Design Sandbox',
  'designSandbox/buttons': 'Buttons',
  'designSandbox/containers': 'Containers',
  'designSandbox/controls': 'Controls',
  'designSandbox/inputs': 'Inputs',
  'designSandbox/list': 'List',
  'designSandbox/navigation': 'Navigation',
  'designSandbox/detail': 'Detail',
  'designSandbox/bottomSheets': 'Bottom Sheets',
  'designSandbox/measure': 'Measure',
  scratch: 'Scratch',
  notificationLog: 'Notification log',
  featureFlags: 'Feature flag overrides',
}

// In a browser, a modal that opens together with the settings modal would end up underneath it.
const modal = Platform.OS === 'web' ? 'standard' : 'modal'

/**
 * Each key of debugTitles becomes a route under debug/: index turns into debug/index and
 * designSandbox/list into debug/designSandbox/list. A key that matches no route would leave its
 * title unused.
 */
export function SettingsLayout() {
  const intl = useIntl()
  // False opens the guard around tapToPay. Settings hides the matching row by the same test.
  const isCardholderOnly = useIsCardholderOnlyUser()
  // Runs during render, so the titles follow the current language. The debug pages bypass it
  // because their titles are strings, not message descriptors.
  const titled = (title: MessageDescriptor) => createScreenOptions({ title: intl.formatMessage(title) })
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="index">
        <LumoStack.Screen name="index" options={titled(settingsMessages.accountAndSettings)} />
        {Object.entries(debugTitles).map(([page, title]) => (
          <LumoStack.Screen key={page} name={`debug/${page}`} options={createScreenOptions({ title })} />
        ))}
        <LumoStack.Screen
          name="accountSwitcher"
          options={createScreenOptions({
            kind: modal,
            headerShown: true,
            title: intl.formatMessage(settingsMessages.switchAccount),
          })}
        />
        <LumoStack.Screen name="appearanceSettings" options={titled(settingsTitles.appearance)} />
        <LumoStack.Screen name="notificationSettings" options={titled(settingsTitles.notificationSettings)} />
        <LumoStack.Screen name="getHelp" options={titled(settingsTitles.getHelp)} />
        <LumoStack.Screen
          name="inAppBrowser"
          options={createScreenOptions({ kind: modal, headerShown: false, title: '' })}
        />
        <LumoStack.Protected guard={!isCardholderOnly}>
          <LumoStack.Screen name="tapToPay" options={titled(settingsTitles.tapToPay)} />
        </LumoStack.Protected>
      </LumoStack>
    </LumoRootStackWrapper>
  )
}
