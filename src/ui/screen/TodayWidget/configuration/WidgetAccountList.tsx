import { useEffect, useEffectEvent, useRef } from 'react'
import { ScrollView } from 'react-native'
import { useSurfaceColor } from '@/design-system/classic/Surface'
import { useCurrentSession } from '@/session/records/CurrentSessionProvider'
import SettingsMerchantItem from '@/ui/kit/settings/SettingsMerchantItem'

type Props = {
  onSelect: (accountToken: string) => void
  /** Called once, without a tap, if there is only one account. */
  onOnlyAccount?: (accountToken: string) => void
  /** False while another screen covers the list, which must then not move on. */
  isFocused?: boolean
}

export function WidgetAccountList({ onSelect, onOnlyAccount, isFocused = true }: Props) {
  const backgroundColor = useSurfaceColor()
  const accounts = [...(useCurrentSession().otherAccounts ?? [])].sort((first, second) =>
    (first.nickname ?? first.token).localeCompare(second.nickname ?? second.token),
  )

  const onlyAccount = isFocused && accounts.length === 1 ? accounts[0]?.token : undefined
  const hasMovedOn = useRef(false)
  const moveOn = useEffectEvent((token: string) => (onOnlyAccount ?? onSelect)(token))
  useEffect(() => {
    if (!onlyAccount || hasMovedOn.current) return
    // Deferred: a stack that is still mounting cannot replace its first screen.
    const timer = setTimeout(() => {
      hasMovedOn.current = true
      moveOn(onlyAccount)
    })
    return () => clearTimeout(timer)
  }, [onlyAccount])

  return (
    <ScrollView style={{ backgroundColor }}>
      {accounts.map((account) => (
        <SettingsMerchantItem key={account.token} account={account} onPress={() => onSelect(account.token)} />
      ))}
    </ScrollView>
  )
}
