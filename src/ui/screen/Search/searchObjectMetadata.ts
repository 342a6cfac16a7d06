import { type IconComponent, LinkIcon, SearchIcon } from '@/design-system/icons/icons'
import { capitalizeFirstLetter } from '@/utils/capitalizeFirstLetter'
import { lookUp } from '@/utils/lookUp'
import type { IntlObject, MessageDescriptor } from '@wisp/intl'
import { pagedTabs } from './pagedTabs'
import { messages } from './searchMessages'
import { type PagedTabKey, searchObjects } from './searchObjects'

/** A message takes `itemCount`; a plain text is shown as it is. */
type ObjectMetadata = { icon: IconComponent; displayName: MessageDescriptor | string }

/** A type without a name of its own is named after itself: "v2_billing_meter" reads "V2 Billing Meter". */
export function searchObjectMetadata(objectType: string): ObjectMetadata {
  const { icon = SearchIcon, displayName } = lookUp(searchObjects, objectType) ?? {}
  return {
    icon,
    displayName: displayName ?? objectType.split(/[_. ]/).map(capitalizeFirstLetter).join(' '),
  }
}

export function formatObjectName(intl: IntlObject, objectType: string, itemCount: number): string {
  const { displayName } = searchObjectMetadata(objectType)
  return typeof displayName === 'string' ? displayName : intl.formatMessage(displayName, { itemCount })
}

export const formatResultCount = (intl: IntlObject, itemCount: number): string =>
  intl.formatMessage(messages.results, { formattedNumber: intl.formatNumber(itemCount), itemCount })

export const searchCategoryIcon = (tabKey: PagedTabKey): IconComponent =>
  tabKey === 'payment_links' ? LinkIcon : searchObjectMetadata(pagedTabs[tabKey].supportedObjects[0]).icon
