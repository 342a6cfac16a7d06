import { Tabs } from 'expo-router/js-tabs'
import { wispColor } from '@/design-system/classic/wispColor'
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

const tabs: [name: string, title: string, Icon: IconComponent][] = [
  ['home', 'Home', HomeIcon],
  ['payments', 'Payments', PaymentIcon],
  ['balances', 'Balances', BalanceIcon],
  ['customers', 'Customers', PeopleIcon],
  ['cards', 'Cards', CardIcon],
  ['notifications', 'Notifications', BellIcon],
  ['search', 'Search', SearchIcon],
  ['mirrel', 'Mirrel', SparkleIcon],
]

// Placeholder: every tab, in the navigator's own bar.
export function RootTabs() {
  const { isDark } = useTheme()
  return (
    <Tabs
      screenOptions={{
        headerShown: false,
        tabBarActiveTintColor: wispColor('color.icon.action.primary', isDark),
        tabBarInactiveTintColor: wispColor('color.icon.subdued', isDark),
        tabBarStyle: {
          backgroundColor: wispColor('color.background.surface', isDark),
          borderTopColor: wispColor('color.border', isDark),
        },
      }}
    >
      {tabs.map(([name, title, Icon]) => (
        <Tabs.Screen
          key={name}
          name={name}
          options={{ title, tabBarIcon: ({ color }) => <Icon width={20} fill={String(color)} /> }}
        />
      ))}
    </Tabs>
  )
}
