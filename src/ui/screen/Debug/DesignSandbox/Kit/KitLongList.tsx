/*
 * Switches between two renderings of the same rows: the kit's paged list with its list items, and
 * React Native's SectionList with plain texts. The rows are created once, when the module loads,
 * so neither switching nor re-rendering adds the cost of building them. Only the chosen list is
 * mounted, which keeps the other from affecting a measurement.
 */
import { useState } from 'react'
import { SectionList, StyleSheet, Text, View } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { ListItem } from '@/ui/kit/ListItem'
import { PagedList } from '@/ui/kit/PagedList'
import { SegmentedControl } from '@/ui/kit/SegmentedControl'
import { createPage } from './useSamplePayments'

const lists = [
  { key: 'kit', label: 'Kit' },
  { key: 'platform', label: 'Platform' },
] as const

const rows = createPage(0, 1000)
/**
 * SectionList takes sections rather than a flat array, so the rows are wrapped in a single section
 * that has no header.
 */
const sections = [{ data: rows }]
/**
 * A finished response in the shape that PagedList reads. It lives outside the component so that
 * its identity stays the same between renders and the list sees no new data.
 */
const answer = {
  data: rows,
  loading: false,
  refetching: false,
  fetchingMore: false,
  refetch: () => undefined,
}

/** A thousand rows in the kit's list and in the platform's list, to compare their performance. */
export function KitLongList() {
  const { isDark } = useTheme()
  const [list, setList] = useState<(typeof lists)[number]['key']>('kit')
  // The platform rows use bare Text, which knows nothing of the theme, so the colour is worked out
  // here and passed to them.
  const color = wispColor('color.text', isDark)
  // The branches differ in their rows as well as in their lists, so a measured difference includes
  // the cost of ListItem against four plain texts. Switching unmounts the old list, so its scroll
  // position is lost.
  return (
    <>
      <View style={styles.choice}>
        <SegmentedControl options={lists} selectedKey={list} onSelect={setList} />
      </View>
      {list === 'kit' ? (
        <PagedList
          testID="long-list-kit"
          list={answer}
          renderItem={({ item }) => (
            <ListItem
              primaryText={item.amount}
              secondaryText={item.customer}
              tertiaryText={item.date}
              badge={item.badge}
              onPress={() => undefined}
            />
          )}
          emptyView={<View />}
          failed={{ title: '' }}
        />
      ) : (
        <SectionList
          testID="long-list-platform"
          sections={sections}
          renderItem={({ item }) => (
            <View style={styles.row}>
              {[item.amount, item.customer, item.date, item.badge?.label].map((text) => (
                <Text key={text} style={{ color }}>
                  {text}
                </Text>
              ))}
            </View>
          )}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({ choice: { padding: spacing(2) }, row: { padding: spacing(1.5) } })
