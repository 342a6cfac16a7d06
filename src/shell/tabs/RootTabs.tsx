/*
 * Draws the bottom tabs in one of two looks. `RootTabs` waits until the look is known, and
 * `Places` then declares the tabs, hiding the buttons of those that the look, a gate or the
 * account does not offer. Whether cards are offered arrives later, from a resolver rendered beside
 * the tabs, and is stored together with the business it belongs to. The classic bar is styled by
 * options alone, while the new look replaces the whole bar.
 */
import { type BottomTabBarProps, type BottomTabNavigationOptions, Tabs } from 'expo-router/js-tabs'
import { type ReactElement, useState } from 'react'
import { useWindowDimensions } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { wispColor } from '@/design-system/classic/wispColor'
import { wispTypography } from '@/design-system/classic/wispTypography'
import {
  BalanceIcon,
  BellIcon,
  CardIcon,
  HomeIcon,
  type IconComponent,
  PaymentIcon,
  PeopleIcon,
  SearchIcon,
  SparkleIcon,
} from '@/design-system/icons/icons'
import { useTheme } from '@/design-system/theme/useTheme'
import { rootTabMessages } from '@/navigation/tabs/rootTabMessages'
import { useHasGate } from '@/session/access/Gates'
import { useKnownLook, useNewUIMirrelTab } from '@/session/access/useNewUI'
import { useSession } from '@/session/records/useSession'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import { useCachedBalancesTitle } from '@/ui/screen/Balances/useBalancesTitle'
import { useIntl } from '@wisp/intl'
import { CardsTabAvailabilityResolverWithData } from './CardsTabAvailabilityResolver'
import FloatingTabBar from './FloatingTabBar'
import { TabScene } from './TabScene'

/**
 * Kept outside the component so that its identity stays the same between renders. The bar is
 * returned as an element, so its hooks belong to the bar and not to the navigator that calls this
 * function.
 */
const renderFloatingTabBar = (props: BottomTabBarProps) => <FloatingTabBar {...props} />

const drawNothing = () => null

/**
 * Wraps each tab's screen separately, so an error in one tab leaves the bar and the other tabs
 * usable.
 */
const layOutScene = ({ children }: { children: ReactElement }) => <TabScene>{children}</TabScene>

/** In the floating bar these two are circles, which have no room for a label. */
const iconTabs = new Set(['notifications', 'search'])

/** The merchant's tabs, each with its own stack. */
export function RootTabs() {
  const look = useKnownLook()
  // Nothing is mounted on a guess: choosing a look too early would show one bar and then swap it
  // for the other.
  return look ? <Places isNew={look === '2026'} /> : <LoadingScreen />
}

function Places({ isNew }: { isNew: boolean }) {
  const intl = useIntl()
  const hasMirrel2026 = useNewUIMirrelTab()
  const hasClassicMirrel = useHasGate('mobile_ios_native_ai_assistant')
  const balancesTitle = useCachedBalancesTitle()
  const { sessionInfo, testMode } = useSession()
  // Test and live mode count as different businesses: token `a` gives `a:true` in test mode and
  // `a:false` in live mode.
  const business = `${sessionInfo?.account.token}:${testMode}`
  // Holds the business that has cards instead of a boolean. After a switch the stored value no
  // longer matches, so the cards tab hides in that same render, without an effect to reset it,
  // until the resolver reports on the new business.
  const [businessWithCards, setBusinessWithCards] = useState<string | null>(null)
  const hasCards = businessWithCards === business

  // A plain function and not a component, because the navigator expects `Tabs.Screen` elements as
  // its children. A tab that is not offered is still declared; leaving it out would not hide it,
  // since the router adds a tab for each route it finds.
  const draw = (name: string, title: string, Icon: IconComponent, isOffered = true) => (
    <Tabs.Screen
      key={name}
      name={name}
      options={{
        title,
        tabBarAccessibilityLabel: title,
        ...(isNew && iconTabs.has(name) && { tabBarLabel: drawNothing }),
        // The floating bar decides the size of its icons; the classic look fixes them at 24.
        tabBarIcon: ({ color, size }) => <Icon width={isNew ? size : 24} fill={String(color)} />,
        // Hides the tab's button; the tab can still be opened by its path.
        ...(!isOffered && { href: null }),
      }}
    />
  )
  const text = (name: keyof typeof rootTabMessages) => intl.formatMessage(rootTabMessages[name])

  // The key remounts the resolver when the business changes, so each business is resolved afresh.
  // The tabs have no such key and keep their state. The count of 7 or 6 is that of the classic
  // tabs, where customers are shown, cards are not, and the gate decides on one more.
  return (
    <>
      <CardsTabAvailabilityResolverWithData
        key={business}
        onAvailabilityResolved={(areOffered) => setBusinessWithCards(areOffered ? business : null)}
      />
      <Tabs
        initialRouteName="home"
        screenLayout={layOutScene}
        screenOptions={useClassicTabBar(hasClassicMirrel ? 7 : 6)}
        {...(isNew && { tabBar: renderFloatingTabBar })}
      >
        {draw('home', text('home'), HomeIcon)}
        {draw('payments', text('payments'), PaymentIcon)}
        {draw('balances', balancesTitle, BalanceIcon)}
        {/* In the new look, customers are a page of the payments tab; in the classic look, cards are in balances. */}
        {draw('customers', text('customers'), PeopleIcon, !isNew)}
        {draw('cards', text('cardsTab'), CardIcon, isNew && hasCards)}
        {draw('mirrel', text('mirrel'), SparkleIcon, isNew ? hasMirrel2026 : hasClassicMirrel)}
        {draw('notifications', text('notifications'), BellIcon)}
        {draw('search', text('search'), SearchIcon)}
      </Tabs>
    </>
  )
}

/**
 * The height without the bottom inset, which is added where the style is built.
 */
const classicTabBarHeight = 56

/** The narrowest tab whose label fits at the usual size. */
const classicTabWidth = 52

/**
 * Example: seven tabs need 7 × 52 = 364, so a window 360 wide is tight and gets the smaller font,
 * while one of 393 is not. With a bottom inset of 34 the bar is 56 + 34 = 90 high and pads 38 at
 * the bottom, which leaves 52 for icon and label.
 */
function useClassicTabBar(tabCount: number): BottomTabNavigationOptions {
  const { isDark } = useTheme()
  const isTight = useWindowDimensions().width < tabCount * classicTabWidth
  const { bottom } = useSafeAreaInsets()
  return {
    headerShown: false,
    tabBarActiveTintColor: wispColor('color.icon.action.primary', isDark),
    tabBarInactiveTintColor: wispColor('color.icon.subdued', isDark),
    // Up to seven labels sit side by side: they also use their tabs' padding, and have no room to scale up.
    tabBarAllowFontScaling: false,
    tabBarLabelStyle: {
      fontFamily: 'System',
      fontSize: isTight ? 9 : 10,
      letterSpacing: -0.3,
      marginHorizontal: isTight ? -10 : -8,
      maxWidth: '140%',
      fontWeight: wispTypography['heading.xsmall'].fontWeight,
    },
    tabBarItemStyle: { paddingHorizontal: 0 },
    tabBarStyle: {
      height: classicTabBarHeight + bottom,
      paddingBottom: bottom + 4,
      backgroundColor: wispColor('color.background.surface', isDark),
      borderTopColor: wispColor('color.border', isDark),
    },
  }
}
