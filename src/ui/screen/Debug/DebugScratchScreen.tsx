/*
 * Prints a formatted message, a currency amount, the raw result of a query and the app's ID and
 * version numbers, one below the other, to be checked by eye.
 */
import { applicationId, nativeApplicationVersion, nativeBuildVersion } from 'expo-application'
import { StyleSheet } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { AppLogger } from '@/observability/AppLogger'
import { useEnablement } from '@/session/access/enablements'
import { SettingsScreen } from '@/ui/kit/settings/SettingsScreen'
import useTaxProductSettingsContextQuery from '@/ui/screen/CreateProduct/useTaxProductSettingsContextQuery'
import { message, useIntl } from '@wisp/intl'

const greeting = message({ id: 'tillbook_app.greeting', defaultMessage: 'Hello, {name}!' })

/** A quick check that texts, formats, the data library and the app's identity work in a build. */
export function DebugScratchScreen() {
  // The hooks sit in a child component, so they run beneath SettingsScreen and not around it.
  return (
    <SettingsScreen>
      <ScratchScreen />
    </SettingsScreen>
  )
}

function ScratchScreen() {
  const intl = useIntl()
  // Makes the enablement visible through the greeting, which reads "Hello, Ada!" when Charts is on
  // and "Hello, Ben!" when it is off.
  const hasCharts = useEnablement('Charts').isEnabled
  const { loading, data, error } = useTaxProductSettingsContextQuery({ component: 'ScratchScreen' })
  // Logged on each render. The loading flag and the error have no row on the screen, so the log is
  // where they can be seen.
  AppLogger.log('[Debug] Scratch', loading, JSON.stringify(data), JSON.stringify(error))
  return (
    <>
      <ScratchText>{intl.formatMessage(greeting, { name: hasCharts ? 'Ada' : 'Ben' })}</ScratchText>
      <ScratchText>{intl.formatCurrency(200, { currency: 'eur' })}</ScratchText>
      <ScratchText>{data && JSON.stringify(data)}</ScratchText>
      <ScratchText>{applicationId}</ScratchText>
      <ScratchText>{nativeApplicationVersion}</ScratchText>
      <ScratchText>{nativeBuildVersion}</ScratchText>
    </>
  )
}

/**
 * Accepts null and undefined because the query has no data at first and the app's identity values
 * may be null. The row is then an empty text.
 */
function ScratchText({ children }: { children: string | null | undefined }) {
  return (
    <LumoText typography="body.medium" color="color.text" style={styles.text}>
      {children}
    </LumoText>
  )
}

const styles = StyleSheet.create({ text: { marginHorizontal: spacing(2), marginTop: spacing(2) } })
