/*
 * Shows a full-page message for a search category with nothing to list, either because nothing
 * matches or because there are no such objects yet. Both messages take their texts from
 * `pagedTabs` by the tab's key and share one centred page style. The second also has an icon tile
 * and an action for the category.
 */
import { createElement } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { useIntl } from '@wisp/intl'
import { isPagedTabKey, pagedTabs } from '../pagedTabs'
import { messages } from '../searchMessages'
import { searchCategoryIcon } from '../searchObjectMetadata'
import type { PagedTabKey } from '../searchObjects'
import { SearchCategoryNoDataAction2026 } from './SearchCategoryNoDataAction2026'

/** A text or a filter matches nothing. */
export function SearchCategoryEmptyState2026({ tabKey }: { tabKey?: string }) {
  const intl = useIntl()
  const { text } = useSemanticColors()
  // The check also narrows the key's type, which makes the lookup sound. A missing key, or one
  // outside the table such as 'other', gets the general heading.
  const heading = isPagedTabKey(tabKey) ? pagedTabs[tabKey].emptyStateMessage : messages.emptyStateHeading
  return (
    <View style={styles.page}>
      <Text
        testID="search-category-empty-state"
        style={[TYPOGRAPHY.headingSubdued, styles.centred, { color: text.primary }]}
      >
        {intl.formatMessage(heading)}
      </Text>
    </View>
  )
}

/** The business has no objects of this category at all. */
export function SearchCategoryNoDataState2026({ tabKey }: { tabKey: PagedTabKey }) {
  const intl = useIntl()
  const { background, icons, text } = useSemanticColors()
  // No check is needed here, because the prop's type admits only keys of the table and each
  // category must have these texts.
  const { title, description } = pagedTabs[tabKey].noDataState
  return (
    <View testID="search-category-no-data-state" style={styles.page}>
      <View style={[styles.tile, { backgroundColor: background.fill }]}>
        {createElement(searchCategoryIcon(tabKey), {
          width: padding.spacing6,
          height: padding.spacing6,
          fill: icons.primary,
        })}
      </View>
      <Text role="heading" style={[TYPOGRAPHY.headingSemiBold, styles.centred, { color: text.primary }]}>
        {intl.formatMessage(title)}
      </Text>
      <Text style={[TYPOGRAPHY.bodyMedium, styles.centred, styles.description, { color: text.secondary }]}>
        {intl.formatMessage(description)}
      </Text>
      <SearchCategoryNoDataAction2026 tabKey={tabKey} />
    </View>
  )
}

/**
 * Has to precede the styles, which read both values as the module loads.
 */
const { padding, borderRadius } = dsSizes

/**
 * The page grows instead of having a fixed height, so a message is centred in the free space and a
 * long one can still take more.
 */
const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: padding.spacing2,
    padding: padding.spacing8,
  },
  tile: { padding: padding.spacing4, borderRadius: borderRadius.small, marginBottom: padding.spacing4 },
  centred: { textAlign: 'center' },
  description: { marginBottom: padding.spacing4 },
})
