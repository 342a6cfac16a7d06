import type { CardDetailsRecord } from '@/money-management'
import { router } from '@/navigation/router'
import { useNavigationRouteOwner } from '@/navigation/useNavigationRouteOwner'
import { useInset } from '@/ui/sections/look'
import { AppleWalletPresentationButton } from '../addToWallet/AppleWalletPresentationButton'

/** Leads to the wallet of a device that can add the card; on any other there is nothing. */
export function CardWalletSlot({ card: { id: cardId, wallets } }: { card: CardDetailsRecord }) {
  const { paddingHorizontal: marginHorizontal } = useInset()
  const isInCardsTab = useNavigationRouteOwner() === 'cards'
  const pathname = isInCardsTab
    ? '/cards/[cardId]/add-to-apple-wallet'
    : '/balances/cards/[cardId]/add-to-apple-wallet'
  return (
    <AppleWalletPresentationButton
      primaryAccountIdentifier={wallets?.primaryAccountIdentifier ?? ''}
      onPress={() => router.push({ pathname, params: { cardId } })}
      style={{ marginHorizontal }}
    />
  )
}
