/*
 * Shows the user's accounts with the current one on top and a sign-out button below the list. A
 * press on a row checks the connection, leaves for home and only then starts the switch, so a
 * failure is reported by toast from outside this screen. The list's footer retries loading the
 * remaining accounts, while sign-out runs on its own path: confirmation, deletion of the session
 * on the server, then the local sign-out. The parts share no local state and meet only in the
 * session hook.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { isInternetAvailable } from '@/analytics/networkState'
import { useAnalytics } from '@/analytics/useAnalytics'
import { Surface } from '@/design-system/classic/Surface'
import { CheckIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import showToast from '@/design-system/toast/showToast'
import { AppLogger } from '@/observability/AppLogger'
import type { AccountListEntry } from '@/session/records/SessionInfo'
import { useSession } from '@/session/records/useSession'
import { routeToHome } from '@/session/switching/routeToHome'
import { isNetworkError } from '@/transport/errors/apiErrors'
import { reportQueryError } from '@/transport/errors/reportQueryError'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { useConnectivity } from '@/transport/http/useConnectivity'
import { FetchingMoreIndicator } from '@/ui/kit/FetchingMoreIndicator'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import { useNextPage } from '@/ui/kit/list/useNextPage'
import LumoButton from '@/ui/kit/LumoButton'
import LumoConfirmDialog from '@/ui/kit/LumoConfirmDialog'
import SettingsMerchantItem from '@/ui/kit/settings/SettingsMerchantItem'
import { useBusy } from '@/utils/useBusy'
import { message, useIntl } from '@wisp/intl'
import { useDeleteCurrentSession } from './useDeleteCurrentSession'

const messages = {
  signOut: message({
    id: 'tillbook_app.settings.accountSwitcher.signOutButtonLabel',
    defaultMessage: 'Sign out',
  }),
  areYouSure: message({
    id: 'tillbook_app.settings.accountSwitcher.signOutConfirmMessage',
    defaultMessage: 'Are you sure?',
  }),
  confirm: message({
    id: 'tillbook_app.settings.accountSwitcher.signOutConfirmButtonLabel',
    defaultMessage: 'Sign out',
  }),
  cancel: message({
    id: 'tillbook_app.settings.accountSwitcher.cancelButtonLabel',
    defaultMessage: 'Cancel',
  }),
  noInternet: message({
    id: 'tillbook_app.settings.accountSwitcher.noInternetError',
    defaultMessage: 'No internet connection',
  }),
  switchError: message({
    id: 'tillbook_app.settings.accountSwitcher.switchError',
    defaultMessage: 'Could not switch accounts. Try again.',
  }),
}

/**
 * Puts the current account first and the others in name order. With current token `b` and the
 * accounts Ann (`a`), Zoe (`b`) and Bob (`c`), the ranks are 1, 0 and 1, so the result is Zoe,
 * Ann, Bob.
 */
function sortAccounts(accounts: readonly AccountListEntry[], currentToken: string | undefined) {
  const rank = ({ token }: AccountListEntry) => (token === currentToken ? 0 : 1)
  // An account without a nickname sorts by its token, so the comparison below gets a string either
  // way.
  const nameOf = ({ nickname, token }: AccountListEntry) => nickname ?? token
  // `sort` works in place, so it runs on a copy and leaves the session's own array untouched.
  // Names count only when the ranks are equal.
  return [...accounts].sort((a, b) => rank(a) - rank(b) || nameOf(a).localeCompare(nameOf(b)))
}

export function AccountSwitcher() {
  const intl = useIntl()
  const { bottom } = useSafeAreaInsets()
  const { sessionInfo, switchAccount } = useSession()
  const { isOnline } = useConnectivity()
  // Undefined without session info; no row is then marked as current.
  const currentToken = sessionInfo?.account.token

  // This screen has closed by now and no longer follows the network, so the state is read again.
  const handleFailure = async (error: unknown) => {
    if (!(await isInternetAvailable())) return showToast('error', intl.formatMessage(messages.noInternet))
    showToast('error', intl.formatMessage(messages.switchError))
    // Network failures are logged as warnings only; other errors go to the query error reporter.
    if (isNetworkError(error)) AppLogger.warn('[AccountSwitcher] Account switch failed (network):', error)
    else reportQueryError('[AccountSwitcher] Failed to switch account:', error)
  }
  const switchTo = (token: string) => {
    // Checked before navigating, so that an offline press leaves the user on this screen.
    if (!isOnline) return showToast('error', intl.formatMessage(messages.noInternet))
    routeToHome(sessionInfo?.user)
    // Not awaited: the rejection is handled in `handleFailure`, after the navigation has begun.
    switchAccount(token).catch(handleFailure)
  }

  return (
    <Surface style={[styles.screen, { paddingBottom: bottom }]}>
      <FlatList
        data={sortAccounts(sessionInfo?.otherAccounts ?? [], currentToken)}
        keyExtractor={({ token }) => token}
        contentContainerStyle={styles.list}
        ListFooterComponent={<RestOfAccounts />}
        renderItem={({ item: account }) => {
          const isCurrent = account.token === currentToken
          return (
            <>
              <SettingsMerchantItem
                account={account}
                isSelected={isCurrent}
                accessoryIcon={isCurrent ? CheckIcon : undefined}
                onPress={() => switchTo(account.token)}
              />
              {isCurrent && <HorizontalDivider style={styles.afterCurrent} />}
            </>
          )
        }}
      />
      <SignOut />
    </Surface>
  )
}

/** One failed request after the launch would otherwise leave the current account alone in the list. */
function RestOfAccounts() {
  const { otherAccountsState, refreshAccount } = useSession()
  const { isBusy, run } = useBusy()
  const load = () => run(() => refreshAccount({ isSilent: true }))
  // As an effect event this reads the latest state without becoming a dependency of the effect
  // below.
  const loadIfMissing = useEffectEvent(() => {
    if (otherAccountsState === 'failed') void load()
  })
  // Runs on mount only. If the retry fails too, it is not repeated automatically, and the next
  // attempt has to come from the footer.
  useEffect(() => loadIfMissing(), [])

  // Covers both this component's own retry and a load that the session started elsewhere.
  const fetchingMore = isBusy || otherAccountsState === 'loading'
  const hasNextPageFailed = otherAccountsState === 'failed'
  const { failureFooter } = useNextPage({ loading: false, fetchMore: load, fetchingMore, hasNextPageFailed })
  // Once the state is `loaded` the spinner goes away, even if `run` has not finished yet.
  return fetchingMore && otherAccountsState !== 'loaded' ? <FetchingMoreIndicator /> : failureFooter
}

function SignOut() {
  const intl = useIntl()
  const { track } = useAnalytics()
  const { signOut } = useSession()
  const deletion = useDeleteCurrentSession()
  const [isConfirming, setIsConfirming] = useState(false)
  useToastOnError(deletion.loading, deletion.error)

  // A falsy result from the deletion stops here and leaves the user signed in locally;
  // `useToastOnError` above watches the error.
  const confirm = async () => {
    setIsConfirming(false)
    // The server goes first: after the local sign-out there is no key left to end its session with.
    if (!(await deletion.fetch())) return
    void track('sign_out', { reason: 'settings_sign_out_pressed' })
    // This line is reached only after the server deletion succeeded, which is what `hasToldServer`
    // passes on. A failing local sign-out is logged and not rethrown, because the caller discards
    // this promise.
    await signOut({ hasToldServer: true }).catch((error: unknown) =>
      AppLogger.error('Error during sign out:', error),
    )
  }

  // The button stays disabled once `deletion.data` is true, so a second deletion cannot be started
  // while the local sign-out is still running.
  return (
    <View style={styles.footer}>
      <HorizontalDivider />
      <LumoButton
        size="large"
        type="secondary"
        label={intl.formatMessage(messages.signOut)}
        enabled={deletion.data !== true}
        isLoading={deletion.loading}
        onPress={() => setIsConfirming(true)}
      />
      <LumoConfirmDialog
        isVisible={isConfirming}
        message={intl.formatMessage(messages.areYouSure)}
        confirmText={intl.formatMessage(messages.confirm)}
        onConfirm={() => void confirm()}
        dismissText={intl.formatMessage(messages.cancel)}
        onDismiss={() => setIsConfirming(false)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { paddingVertical: spacing(1) },
  afterCurrent: { marginVertical: spacing(1), marginHorizontal: spacing(2) },
  footer: { gap: spacing(2), paddingHorizontal: spacing(2), paddingBottom: spacing(2) },
})
