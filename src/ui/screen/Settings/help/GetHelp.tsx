/*
 * Shows the support chat as a web page under a native header with restart and close buttons.
 * useSupportChat owns the conversation and decides when there is a page to show, when it is
 * loading and when it must be mounted afresh; this screen passes the loading state on to the
 * header and the spinner.
 */
import { useNavigation } from 'expo-router'
import { useLayoutEffect } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { useSurfaceColor } from '@/design-system/classic/Surface'
import { CancelIcon, RefreshIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { navigationMessages } from '@/navigation/navigationMessages'
import { router } from '@/navigation/router'
import { WebPage } from '@/platform/webPage'
import { webViewDomain } from '@/transport/http/isTrustedWebViewUrl'
import { baseScreenStyles } from '@/ui/detail/baseScreenStyles'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { ToolbarButton } from '@/ui/kit/ToolbarButton'
import { useLatest } from '@/utils/useLatest'
import { message, useIntl } from '@wisp/intl'
import { settingsTitles } from '../settingsTitles'
import { useSupportChat } from './useSupportChat'

const restartLabel = message({
  id: 'tillbook_app.settings.getHelp.restart',
  defaultMessage: 'Restart conversation',
})

export function GetHelp() {
  const intl = useIntl()
  const navigation = useNavigation()
  const { isLoading, restart, pageKey, pageProps } = useSupportChat()

  // Lets the header button call the newest restart without listing it as a dependency, so a new
  // function identity alone does not set the header options again.
  const latestRestart = useLatest(restart)
  // A layout effect sets the buttons before the screen is painted. It runs again when isLoading
  // changes, since the restart button depends on it.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <HeaderActions
          isLoading={isLoading}
          onRestart={() => latestRestart.current()}
          onClose={router.back}
        />
      ),
    })
  }, [navigation, isLoading, latestRestart])

  // While loading, the page is mounted but transparent, because it has to exist in order to load;
  // the spinner lies on top. A changed pageKey makes React discard the page and mount a new one.
  return (
    <SafeAreaView edges={['bottom']} style={[styles.fill, { backgroundColor: useSurfaceColor() }]}>
      {pageProps && (
        <WebPage
          key={pageKey}
          {...pageProps}
          testID="support-chat"
          title={intl.formatMessage(settingsTitles.getHelp)}
          cookieDomain={`.${webViewDomain}`}
          style={[styles.fill, isLoading && styles.hidden]}
        />
      )}
      {isLoading && (
        <View style={baseScreenStyles.centeredInScreen}>
          <LumoSpinner size="large" testID="activity-indicator" />
        </View>
      )}
    </SafeAreaView>
  )
}

type HeaderActionsProps = { onRestart: () => void; onClose: () => void; isLoading: boolean }

/**
 * Restart is disabled while the chat loads, but close stays usable so that a slow page cannot hold
 * the user.
 */
function HeaderActions({ onRestart, onClose, isLoading }: HeaderActionsProps) {
  const intl = useIntl()
  return (
    <View style={styles.actions}>
      <ToolbarButton
        testID="restart-button"
        Icon={RefreshIcon}
        label={intl.formatMessage(restartLabel)}
        disabled={isLoading}
        onPress={onRestart}
      />
      <ToolbarButton
        testID="close-button"
        Icon={CancelIcon}
        label={intl.formatMessage(navigationMessages.close)}
        onPress={onClose}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  hidden: { opacity: 0 },
  // Only the native header insets its buttons by itself.
  actions: { flexDirection: 'row', marginEnd: Platform.OS === 'web' ? spacing(1) : 0 },
})
