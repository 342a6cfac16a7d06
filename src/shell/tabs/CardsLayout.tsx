/*
 * Defines the stack behind the cards tab: its index, a card with its transactions and disputes, a
 * payout's transactions and a full-screen modal for adding a card to the wallet.
 */
import createScreenOptions from '@/navigation/createScreenOptions'
import LumoStack from '@/navigation/LumoStack'
import { rootTabMessages } from '@/navigation/tabs/rootTabMessages'
import { useIntl } from '@wisp/intl'
import { useRootTabStack } from './useRootTabStack'

export function CardsLayout() {
  const intl = useIntl()
  const { screenOptions, indexOptions, titled } = useRootTabStack()
  // Used for both the index and a single card. On the index it comes before the spread, so a title
  // in indexOptions would win.
  const title = intl.formatMessage(rootTabMessages.cardsTab)
  return (
    <LumoStack initialRouteName="index" screenOptions={screenOptions}>
      <LumoStack.Screen name="index" options={{ title, ...indexOptions }} />
      <LumoStack.Screen name="[cardId]/index" options={{ title }} />
      <LumoStack.Screen name="payout/[payoutId]/transactions" options={titled('payoutTransactions')} />
      <LumoStack.Screen name="[cardId]/transactions" options={titled('cardTransactions')} />
      <LumoStack.Screen name="[cardId]/disputes" options={titled('cardDisputes')} />
      <LumoStack.Screen
        name="[cardId]/add-to-apple-wallet"
        options={createScreenOptions({ kind: 'fullScreenModal' })}
      />
    </LumoStack>
  )
}
