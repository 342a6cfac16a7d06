/*
 * Feeds the navigation header of an account's screen and renders nothing in place. One layout
 * effect hands the currency tabs to a shared store, from which the tab bar in the new header reads
 * them; the other sets the title, the menu and, in the new look, the whole header. The menu passes
 * through `AccountMenu`, which finds out whether a currency can be added, to `Menu`, which builds
 * the items by permission. Choices leave through the callbacks, apart from adding a currency,
 * which opens its own route.
 */
import { checkPermissions } from '@wisp/data'
import { type NativeStackNavigationOptions, useIsFocused, useNavigation } from 'expo-router'
import { useLayoutEffect } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { AddIcon, EditIcon, MoreIcon, TrashIcon } from '@/design-system/icons/icons'
import { DSMenu } from '@/design-system/menu/DSMenu'
import type { MenuItem } from '@/design-system/menu/MenuItem'
import { spacing } from '@/design-system/theme/spacing'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { AddCurrencyAvailabilityHeadless } from '@/money-management'
import type { FinancialAccountDetails as Account } from '@/money-management/accounts/toFinancialAccountDetails'
import { router } from '@/navigation/router'
import type { ScreenTabRoute } from '@/navigation/tabs/createScreenTabStore'
import { financialAccountDetailsTabStore as tabStore } from '@/navigation/tabs/screenTabStores'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { useNewUI } from '@/session/access/useNewUI'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { RootTabDetailHeader2026 } from '@/ui/headers/RootTabDetailHeader2026'
import { ScrollableTabHeader } from '@/ui/headers/ScrollableTabHeader'
import { useStable } from '@/utils/useStable'
import { useIntl } from '@wisp/intl'
import { ADD_CURRENCY_FLAG, narrowToChangeCurrencies } from '../addCurrency/addCurrencyAccess'
import { accountMessages as messages } from './accountMessages'
import type { Deletion } from './DeleteCurrencySheet'

type MenuProps = {
  token: CapabilityToken
  account: Account
  /** The one on display. */
  currency: string | undefined
  /**
   * Decides what deleting means: with one currency left the account is closed, otherwise just that
   * currency is removed.
   */
  isOnlyCurrency: boolean
  onRename: (account: Account) => void
  onDelete: (deletion: Deletion) => void
}

/** The callbacks must keep their identity: the header is set again whenever one changes. */
type Props = Pick<MenuProps, 'token' | 'onRename' | 'onDelete'> & {
  account: Account | undefined
  title: string
  routes: readonly ScreenTabRoute[]
  index: number
  onChoose: (currency: string | undefined) => void
}

/** Gives the stack's header the account's name and menu, and in the 2026 look its currency tabs. */
export function AccountHeader({ token, title, index, onChoose, onRename, onDelete, ...given }: Props) {
  const navigation = useNavigation()
  const newUI = useNewUI()
  const isFocused = useIsFocused()
  // The account and the routes are dependencies of the effects below, where a new identity alone
  // would set the routes or the header again.
  const account = useStable(given.account)
  const routes = useStable(given.routes)

  // A link can stack two accounts; the store belongs to the one in front.
  useLayoutEffect(() => {
    // Focus is a dependency too, so coming back to this screen writes its own routes over those of
    // the account that was in front.
    if (newUI && isFocused) tabStore.setRoutes(routes, index)
  }, [newUI, isFocused, routes, index])

  useLayoutEffect(() => {
    // Anything but an open account gets no menu. The expression is then `false` or undefined,
    // which `menu || null` below turns into the null that the header slots take. With no routes
    // the currency is undefined, and `Menu` leaves out the delete item.
    const menu = account?.status === 'open' && (
      <AccountMenu
        token={token}
        account={account}
        currency={routes[index]?.key}
        isOnlyCurrency={routes.length === 1}
        onRename={onRename}
        onDelete={onDelete}
      />
    )
    // Replaces the native header in the new look. The back button is given only if there is a
    // screen to return to, and the tabs only from two currencies up.
    const header: NativeStackNavigationOptions['header'] = ({ back }) => (
      <View>
        <RootTabDetailHeader2026
          title={title}
          onBack={back && (() => navigation.goBack())}
          rightAccessory={menu || null}
        />
        {routes.length > 1 && <CurrencyTabs onChoose={onChoose} />}
      </View>
    )
    // Both looks are served by one call: without the new UI `header` is undefined, and the native
    // header shows `title` and `headerRight`. The undefined also takes back a custom header set
    // earlier.
    navigation.setOptions({ title, headerRight: () => menu || null, header: newUI ? header : undefined })
  }, [navigation, newUI, token, account, title, routes, index, onChoose, onRename, onDelete])
  return null
}

/** The title above the tabs already clears the status bar. */
const noInsets = { top: 0, bottom: 0, left: 0, right: 0 }

/**
 * Index, routes and pager position come from the store and not from props, so the tabs follow the
 * pager without the header being set again. A press does not move the tab here; it only reports
 * the currency's key.
 */
function CurrencyTabs({ onChoose }: Pick<Props, 'onChoose'>) {
  const { index, routes, pagerPosition } = tabStore.useTabState()
  return (
    <SafeAreaInsetsContext value={noInsets}>
      <ScrollableTabHeader
        tabs={routes.map(({ key, title }) => ({ key, label: title }))}
        activeTabIndex={index}
        onTabPress={(next) => onChoose(routes[next]?.key)}
        animatedPosition={pagerPosition}
        rightAccessory={null}
      />
    </SafeAreaInsetsContext>
  )
}

/**
 * Asks whether a currency can be added only if the flag is on and the token can be narrowed to
 * that right. Otherwise the menu is drawn at once without the item.
 */
function AccountMenu(props: MenuProps) {
  const merchantCountry = useCurrentAccount().address?.country ?? ''
  const isAddEnabled = useHasFeatureFlag(ADD_CURRENCY_FLAG)
  // Null-like when the token lacks the permissions; the narrowed token is what the availability
  // check takes.
  const changeToken = narrowToChangeCurrencies(props.token)
  if (!isAddEnabled || !changeToken) return <Menu {...props} canAddCurrency={false} />
  return (
    <AddCurrencyAvailabilityHeadless
      token={changeToken}
      merchantCountry={merchantCountry}
      financialAccountId={props.account.id}
    >
      {({ data }) => <Menu {...props} canAddCurrency={data?.available === true} />}
    </AddCurrencyAvailabilityHeadless>
  )
}

/**
 * The items depend on separate permissions, so each is added on its own. While availability is
 * still loading `canAddCurrency` is false, and the add item appears later.
 */
function Menu({
  token,
  account,
  currency,
  isOnlyCurrency,
  canAddCurrency,
  onRename,
  onDelete,
}: MenuProps & { canAddCurrency: boolean }) {
  const intl = useIntl()
  const { icons } = useSemanticColors()
  const financialAccountId = account.id
  // The right to check follows from what the item will do. With 'eur' and 'usd' in the account,
  // removing 'eur' needs the right to change currencies; with 'usd' alone, the account is closed,
  // which needs the right to close it.
  const canDelete = isOnlyCurrency
    ? checkPermissions(token, {
        Query_v2RetrieveFinancialAccount: true,
        Mutation_v2CloseFinancialAccount: true,
      })
    : narrowToChangeCurrencies(token)

  const items: MenuItem[] = []
  if (canAddCurrency) {
    items.push({
      id: 'add-currency',
      title: intl.formatMessage(messages.addCurrency),
      icon: AddIcon,
      onPress: () => router.push({ pathname: '/addCurrencyFlow', params: { financialAccountId } }),
    })
  }
  if (checkPermissions(token, { Mutation_v2UpdateFinancialAccount: true })) {
    items.push({
      id: 'rename',
      title: intl.formatMessage(messages.rename),
      icon: EditIcon,
      onPress: () => onRename(account),
    })
  }
  // Offered for storage accounts only, and only when a currency is on display, since the deletion
  // has to name one.
  if (canDelete && currency && account.type === 'storage') {
    items.push({
      id: 'delete',
      title: intl.formatMessage(isOnlyCurrency ? messages.closeAccount : messages.removeCurrency),
      icon: TrashIcon,
      destructive: true,
      onPress: () => onDelete({ account, currency, isClosing: isOnlyCurrency }),
    })
  }
  // Without permitted items there is no button, rather than one that opens an empty menu.
  if (items.length === 0) return null
  return (
    <DSMenu
      items={items}
      accessibilityLabel={intl.formatMessage(messages.menu)}
      triggerStyle={styles.trigger}
    >
      {() => (
        <View style={styles.glyph}>
          <MoreIcon width={24} height={24} fill={icons.primary} />
        </View>
      )}
    </DSMenu>
  )
}

const styles = StyleSheet.create({
  // On a phone the native header already insets its content.
  trigger: { alignSelf: 'center', ...Platform.select({ web: { marginEnd: spacing(1) } }) },
  glyph: { padding: 10 },
})
