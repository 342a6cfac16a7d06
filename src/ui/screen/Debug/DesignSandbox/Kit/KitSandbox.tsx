/*
 * Hosts the kit's demonstration pages as swipeable tabs. The current tab is an index held in
 * state, which the tabs both read and update, and a tab's key is looked up in a map to find the
 * component to draw. Adding a page takes an entry in the map and one in the routes.
 */
import { useNavigation } from 'expo-router'
import { useLayoutEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { Surface } from '@/design-system/classic/Surface'
import { SwipedTabs } from '@/ui/kit/SwipedTabs'
import { KitControls } from './KitControls'
import { KitCurrencies } from './KitCurrencies'
import { KitDetail } from './KitDetail'
import { KitList } from './KitList'
import { KitLongList } from './KitLongList'
import { KitMoney } from './KitMoney'
import { KitRows } from './KitRows'
import { KitSettings } from './KitSettings'
import { KitSheets } from './KitSheets'

/**
 * The map is defined once at module level, so a component's identity does not change between
 * renders and React keeps the state of a mounted page.
 */
const pages = {
  KitControls,
  KitRows,
  KitSettings,
  KitSheets,
  KitDetail,
  KitMoney,
  KitCurrencies,
  KitList,
  KitLongList,
}

/**
 * The order here is the order of the tabs, and index 0 opens first. The literal keys let the type
 * checker reject a route whose key is not in pages, but a page left out of this list raises no
 * error and simply has no tab.
 */
const routes = [
  { key: 'KitControls', title: 'Controls' },
  { key: 'KitRows', title: 'Rows' },
  { key: 'KitSettings', title: 'Settings and forms' },
  { key: 'KitSheets', title: 'Sheets and dialogs' },
  { key: 'KitDetail', title: 'Details' },
  { key: 'KitMoney', title: 'Money' },
  { key: 'KitCurrencies', title: 'Currencies' },
  { key: 'KitList', title: 'Paged list' },
  { key: 'KitLongList', title: 'Long list' },
] as const

/** Demonstrates the building blocks of screens in each of their states. */
export function KitSandbox() {
  const navigation = useNavigation()
  const [index, setIndex] = useState(0)
  // A layout effect runs before the screen is painted, so the title is set without the previous
  // one flashing by.
  useLayoutEffect(() => navigation.setOptions({ title: 'Kit' }), [navigation])
  return (
    <Surface style={styles.screen}>
      <SwipedTabs
        routes={routes}
        index={index}
        onIndexChange={setIndex}
        renderScene={({ key }) => {
          // The capital letter matters: JSX treats a lowercase tag as a built-in element, not as a
          // variable. Rendering Page as an element, rather than calling it, keeps its hooks
          // separate from those of this screen.
          const Page = pages[key]
          return <Page />
        }}
      />
    </Surface>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 } })
