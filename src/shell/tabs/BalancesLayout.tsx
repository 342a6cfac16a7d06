/*
 * Defines the stack of screens behind the balances tab, starting at its index. The shared options
 * come from useRootTabStack, whose titled helper turns a key into the options of a screen. The
 * activity provider wraps the whole stack, so it stays mounted while the user moves from one
 * screen to another.
 */
import createScreenOptions from '@/navigation/createScreenOptions'
import LumoStack from '@/navigation/LumoStack'
import { RecentActivityTabProvider } from '@/ui/screen/Activity/RecentActivityTabProvider'
import { useRootTabStack } from './useRootTabStack'

export function BalancesLayout() {
  // A name in brackets is a route parameter: cards/[cardId]/disputes matches cards/42/disputes.
  const { screenOptions, indexOptions, titled } = useRootTabStack()
  return (
    <RecentActivityTabProvider>
      <LumoStack initialRouteName="index" screenOptions={screenOptions}>
        <LumoStack.Screen name="index" options={indexOptions} />
        <LumoStack.Screen name="payout/[payoutId]/transactions" options={titled('cardTransactions')} />
        <LumoStack.Screen name="cards/index" options={titled('allCards')} />
        <LumoStack.Screen name="cards/[cardId]/index" options={titled('cardDetails')} />
        <LumoStack.Screen name="cards/[cardId]/transactions" options={titled('cardTransactions')} />
        <LumoStack.Screen name="cards/[cardId]/disputes" options={titled('cardDisputes')} />
        <LumoStack.Screen name="cards/[cardId]/spend-control" options={titled('spendControl')} />
        <LumoStack.Screen
          name="cards/[cardId]/add-to-apple-wallet"
          options={createScreenOptions({ kind: 'fullScreenModal' })}
        />
      </LumoStack>
    </RecentActivityTabProvider>
  )
}
