/*
 * Wraps FlatList with the app's scroll props, content inset and refresh control. Items go through
 * Row, which receives the item's info together with the caller's `renderItem` and `extraData`. The
 * pull to refresh appears only when `onRefresh` is given.
 */
import { type Ref, useMemo } from 'react'
import { FlatList, type FlatListProps } from 'react-native'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import { Row } from './list/Row'
import { RefreshControl } from './RefreshControl'
import { padFlatListContent } from './scroll/contentInsets'
import { useListInset } from './scroll/useListInset'

export type LumoFlatListProps<Item> = Omit<FlatListProps<Item>, 'onRefresh' | 'refreshing'> & {
  ref?: Ref<FlatList<Item>>
  /**
   * Defaults to false, because FlatList demands a boolean once `onRefresh` is set.
   */
  refreshing?: boolean
  onRefresh?: () => void
  /** Meant for the app's own refresh indicator; this list ignores it. */
  refreshSpinnerBackgroundColor?: string
}

export default function LumoFlatList<Item>({
  contentContainerStyle,
  refreshing = false,
  onRefresh,
  refreshSpinnerBackgroundColor: _ownIndicatorOnly,
  renderItem,
  ...props
}: LumoFlatListProps<Item>) {
  const inset = useListInset()
  // Memoized: a new style object would re-render the whole list.
  const contentStyle = useMemo(
    () => padFlatListContent(contentContainerStyle, inset),
    [contentContainerStyle, inset],
  )
  // The order of the props decides who wins: a caller can replace the scroll props and the refresh
  // control, but not the padded content style or the keyboard mode set after the spread.
  return (
    <FlatList
      {...scrollRegionProps}
      refreshControl={
        onRefresh && (
          <RefreshControl
            refreshing={refreshing}
            onRefresh={onRefresh}
            progressViewOffset={props.progressViewOffset}
          />
        )
      }
      {...props}
      renderItem={
        renderItem && ((info) => <Row info={info} renderItem={renderItem} extraData={props.extraData} />)
      }
      refreshing={refreshing}
      onRefresh={onRefresh}
      contentContainerStyle={contentStyle}
      keyboardDismissMode="on-drag"
    />
  )
}
