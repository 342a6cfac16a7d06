/*
 * Draws the cardholder's home header as a tab header whose single tab carries the title; pressing
 * that tab does nothing, as there is no other to switch to.
 */
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { ScrollableTabHeader } from '@/ui/headers/ScrollableTabHeader'

const stay = () => undefined

type CardholderHomeHeaderProps = { title: string; onBack?: (() => void) | undefined }

export function CardholderHomeHeader({ title, onBack }: CardholderHomeHeaderProps) {
  return (
    <ScrollableTabHeader
      tabs={[{ key: 'home', label: title }]}
      activeTabIndex={0}
      onTabPress={stay}
      account={useCurrentAccount()}
      onBack={onBack}
    />
  )
}
