/*
 * Renders sample headers and rows that lead to the detail screen, followed by a search bar with a
 * filter button. The handlers come from open, which is called during render with a title and an
 * optional subtitle and returns the function that pushes the route. The detail screen reads the
 * two values back from the route parameters, so each press shows the text of the row it came from.
 * The search sample keeps its state in a component of its own, apart from the rows.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { IconButton2026 } from '@/design-system/button/IconButton2026'
import { SearchBar2026 } from '@/design-system/field/SearchBar2026'
import { BankIcon, FilterIcon, type IconComponent, MailIcon, TorchIcon } from '@/design-system/icons/icons'
import { DSDisclosureChevron } from '@/design-system/row/DSDisclosureChevron'
import { DSItemRow } from '@/design-system/row/DSItemRow'
import { DSNavigationRow } from '@/design-system/row/DSNavigationRow'
import { DSSectionHeader } from '@/design-system/section/DSSectionHeader'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { router } from '@/navigation/router'
import { MasterCardPreviewMetalMini } from '@/ui/screen/Balances/cards/preview/MasterCardPreviewMetalMini'
import { DesignSandboxGroup, DesignSandboxPage } from './DesignSandboxPage'
import { IconBadge } from './IconBadge'
import { useSimulatedSearch } from './useSimulatedSearch'

const email = 'amara@northwind.example'
/**
 * The strings are also the React keys of their rows, so they must differ from one another. The
 * length gives the header its count and ends the dividers: with three entries, indexes 0 and 1
 * draw one and index 2 does not.
 */
const activity = ['Payment received $500.00', 'Refund issued $200.00', 'Dispute opened $500.00 (Reason)']
/**
 * The first and third entries are equal in both fields, so not even the pair could serve as a key.
 * The index is stable because this list is constant and is never sorted or filtered.
 */
const cards = [
  { holder: 'A. Lindqvist', spent: '$2,345.50 spent this month' },
  { holder: 'T. Okafor', spent: '$1,876.90 spent this month' },
  { holder: 'A. Lindqvist', spent: '$2,345.50 spent this month' },
]

/**
 * Returns a handler instead of navigating, so open('Cards') can be written straight into onPress
 * without a push during render. open('Cards') leaves subtitle undefined, and the detail screen
 * then omits that line; open('$58,098.23', 'Operations') shows both. The pathname must remain the
 * one from which the detail screen reads its parameters.
 */
const open = (title: string, subtitle?: string) => () =>
  router.push({ pathname: '/settings/debug/designSandbox/detail', params: { title, subtitle } })

export function DesignSandboxNavigationScreen() {
  const { stroke } = useSemanticColors()
  // Border colours are given inline because they come from the theme hook, which can be read only
  // during render; the style sheet is built once, when the module loads, and holds just the fixed
  // measures.
  return (
    <DesignSandboxPage>
      <DesignSandboxGroup names={['DSSectionHeader']}>
        <View style={[styles.frame, { borderColor: stroke.default.primary }]}>
          <DSSectionHeader title="Title" onPress={open('Title')} />
        </View>
      </DesignSandboxGroup>

      <DesignSandboxGroup names={['DSItemRow']} isFullWidth>
        <DSSectionHeader title="Recent activity" count={activity.length} onPress={open('Recent activity')} />
        {activity.map((title, index) => (
          <DSItemRow
            key={title}
            primary={title}
            secondary={email}
            accessory={<DSDisclosureChevron />}
            showDivider={index < activity.length - 1}
            onPress={open(title, email)}
            style={styles.inset}
          />
        ))}
      </DesignSandboxGroup>

      <DesignSandboxGroup names={['DSItemRow']} isFullWidth>
        <DSSectionHeader title="Cards" onPress={open('Cards')} />
        <View style={[styles.card, { borderColor: stroke.default.primary }]}>
          {cards.map(({ holder, spent }, index) => (
            <DSItemRow
              // Keyed by index: two cards may have the same holder.
              key={index}
              primary={holder}
              secondary={spent}
              leadingAccessory={<MasterCardPreviewMetalMini style={styles.thumbnail} />}
              accessory={<DSDisclosureChevron />}
              showDivider={index < cards.length - 1}
              onPress={open(holder, spent)}
              style={styles.cardRow}
            />
          ))}
        </View>
      </DesignSandboxGroup>

      <DesignSandboxGroup names={['DSNavigationRow']}>
        <DSNavigationRow label="Navigation Row" onPress={open('Navigation Row')} />
        <DSNavigationRow
          label="$58,098.23"
          value="Operations"
          leadingAccessory={<Badge icon={BankIcon} />}
          onPress={open('$58,098.23', 'Operations')}
        />
        <DSNavigationRow
          label="M. Castellanos"
          value="USD · United States"
          onPress={open('M. Castellanos', 'USD · United States')}
        />
      </DesignSandboxGroup>

      <DesignSandboxGroup names={['DSNavigationRow']}>
        <DSNavigationRow label="Navigation Row · Grouped" onPress={open('Navigation Row · Grouped')} />
        <DSNavigationRow
          label="Pay via email"
          leadingAccessory={<Badge icon={MailIcon} />}
          onPress={open('Pay via email')}
        />
        <DSNavigationRow
          label="Standard transfer"
          leadingAccessory={<Badge icon={BankIcon} />}
          onPress={open('Standard transfer')}
        />
        <DSNavigationRow
          label="Wire transfer"
          leadingAccessory={<Badge icon={TorchIcon} />}
          onPress={open('Wire transfer')}
        />
      </DesignSandboxGroup>

      <DesignSandboxGroup names={['SearchBar2026', 'IconButton2026']}>
        <Search />
        <DSNavigationRow label="Search" onPress={open('Search')} />
      </DesignSandboxGroup>
    </DesignSandboxPage>
  )
}

/**
 * Takes the icon component, not an element, so that size and colour are set here once for all the
 * rows that use it. The prop is renamed to Icon because JSX treats a lowercase tag as a built-in
 * element name and would not render the component.
 */
function Badge({ icon: Icon }: { icon: IconComponent }) {
  const { icons } = useSemanticColors()
  return (
    <IconBadge>
      <Icon width={20} fill={icons.primary} />
    </IconBadge>
  )
}

/**
 * Being a component of its own, it confines re-renders from typing and filtering to the search
 * row, and the lists above are not rendered again.
 */
function Search() {
  const { button } = useSemanticColors()
  // Drives only the active look of the filter button; it is not passed to the search hook and
  // leaves the query alone.
  const [isFiltered, setFiltered] = useState(false)
  const { query, loading, handleChangeText, handleClear } = useSimulatedSearch()
  // The wrapper with flex 1 gives the search bar all the width that the filter button and the gap
  // leave over.
  return (
    <View style={styles.search}>
      <View style={styles.field}>
        <SearchBar2026
          value={query}
          isLoading={loading}
          placeholder="Search"
          clearAccessibilityLabel="Clear search"
          onChangeText={handleChangeText}
          onClear={handleClear}
        />
      </View>
      <IconButton2026
        accessibilityLabel="Filter"
        active={isFiltered}
        icon={<FilterIcon width={20} fill={button.secondary.text.default} />}
        onPress={() => setFiltered(!isFiltered)}
      />
    </View>
  )
}

const { padding, borderRadius } = dsSizes

/**
 * overflow 'hidden' on card clips the rows to its rounded corners; without it, their backgrounds
 * could cover the curve. The rows inside use cardRow, with a padding of its own, because the card
 * already stands in from the screen edge by its margin.
 */
const styles = StyleSheet.create({
  inset: { paddingHorizontal: padding.spacing6 },
  frame: {
    alignItems: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: borderRadius.xsmall,
  },
  card: {
    marginHorizontal: padding.spacing5,
    borderWidth: 1,
    borderRadius: borderRadius.large,
    overflow: 'hidden',
  },
  cardRow: { paddingHorizontal: padding.spacing5 },
  thumbnail: { width: 50, height: 32 },
  search: { flexDirection: 'row', alignItems: 'center', gap: padding.spacing3 },
  field: { flex: 1 },
})
