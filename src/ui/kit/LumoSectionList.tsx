/*
 * Wraps the platform's section list with the app's insets, refresh control and row component, and
 * optionally with a shadow at the top edge. The order of the props decides what a caller can
 * change: those before the spread of `props` are defaults, those after it are fixed here. With the
 * shadow on, `ShadowedSectionList` receives the same props and shares one scroll offset between
 * the list and the shadow.
 */
import { type ComponentType, type Ref, useMemo } from 'react'
import { SectionList, type SectionListProps, StyleSheet, View } from 'react-native'
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import { Row } from './list/Row'
import { RefreshControl } from './RefreshControl'
import { padSectionListContent } from './scroll/contentInsets'
import { useListInset } from './scroll/useListInset'
import { ScrollShadow } from './ScrollShadow'

export type LumoSectionListProps<Item, Section> = Omit<
  SectionListProps<Item, Section>,
  'onRefresh' | 'refreshing'
> & {
  ref?: Ref<SectionList<Item, Section>>
  refreshing?: boolean
  onRefresh?: () => void
  /** Fades the rows out at the top edge once the list is scrolled. Overrides `onScroll`. */
  showScrollShadow?: boolean
}

export default function LumoSectionList<Item, Section = object>({
  contentContainerStyle,
  refreshing = false,
  onRefresh,
  showScrollShadow = false,
  keyboardShouldPersistTaps = 'handled',
  renderItem,
  ...props
}: LumoSectionListProps<Item, Section>) {
  const inset = useListInset()
  // Memoized: a new style object would re-render the whole list.
  const contentStyle = useMemo(
    () => padSectionListContent(contentContainerStyle, inset),
    [contentContainerStyle, inset],
  )
  // Switching `showScrollShadow` on a mounted list changes the component type, so React mounts a
  // new list and the scroll position is lost.
  const List = showScrollShadow ? ShadowedSectionList : SectionList
  // A caller's own `refreshControl` replaces the one built here, because `props` is spread after
  // it.
  return (
    <List<Item, Section>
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
      keyboardShouldPersistTaps={keyboardShouldPersistTaps}
      keyboardDismissMode="on-drag"
    />
  )
}

type ListProps<Item, Section> = SectionListProps<Item, Section> & { ref?: Ref<SectionList<Item, Section>> }

/**
 * Created once for the module: a component created during a render would be a new type each time
 * and remount the list.
 */
const AnimatedSectionList = Animated.createAnimatedComponent(SectionList)

function ShadowedSectionList<Item, Section>(props: ListProps<Item, Section>) {
  // A shared value, so scrolling moves the shadow without rendering the list again.
  const scrollY = useSharedValue(0)
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => scrollY.set(contentOffset.y))
  // The animated component loses the list's generic item types.
  const List = AnimatedSectionList as unknown as ComponentType<ListProps<Item, Section>>
  return (
    <View style={styles.fill}>
      <List {...props} onScroll={onScroll as never} scrollEventThrottle={16} />
      <ScrollShadow scrollY={scrollY} />
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
