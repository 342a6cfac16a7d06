/*
 * Lays out a header whose page titles scroll sideways between an optional back button and an
 * optional accessory. `useKeepTabInView` receives the measured sizes and scroll events and
 * supplies the scroll view's ref and the flag for the leading fade. The pager's position is
 * clamped here once and shared by all labels, which derive their opacity from it. The accessory
 * lies on top of the scrolling row, so its width returns as padding at the row's end.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { type SharedValue, useDerivedValue } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { type WispColorToken, wispColor } from '@/design-system/classic/wispColor'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { useSemanticColors, useTheme } from '@/design-system/theme/useTheme'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { useFontScale, useIsScreenReaderOn } from '@/platform/accessibility'
import { AnimatedTabLabel } from './AnimatedTabLabel'
import { HeaderFade } from './HeaderFade'
import type { MerchantIconProps } from './MerchantIcon'
import { RootTabBackButton2026 } from './RootTabBackButton2026'
import {
  ROOT_TAB_HEADER_ACCESSORY_WIDTH,
  ROOT_TAB_HEADER_ACCOUNT_ICON_SIZE,
  ROOT_TAB_HEADER_CONTENT_HEIGHT,
  ROOT_TAB_HEADER_HEIGHT,
} from './rootTabHeaderSizes'
import { SettingsHeaderButton } from './SettingsHeaderButton'
import { tabHorizontalPadding } from './tabLabelGeometry'
import { useKeepTabInView } from './useKeepTabInView'

const { padding } = dsSizes
const defaultFadeWidth = padding.spacing10 + padding.spacing9 + padding.spacing3
/**
 * Runs from clear to solid, as the trailing edge needs it. The strips share the width equally, so
 * with eight of them the first quarter stays fully clear.
 */
const defaultFadeSteps = [0, 0, 0.05, 0.15, 0.35, 0.6, 0.85, 1] as const
/**
 * Height of one label line at font scale 1.
 */
const labelLineHeight = 24
const tabVerticalPadding = padding.spacing3 + padding.spacing1

export type ScrollableTabHeaderProps = {
  tabs: readonly { key: string; label: string }[]
  /**
   * An index into `tabs`. It marks the selected tab, and it also styles the labels when no pager
   * position is given.
   */
  activeTabIndex: number
  /** Called when a label other than the active one is pressed. */
  onTabPress: (index: number) => void
  /**
   * Used only by the default settings button, so it has no effect once `rightAccessory` is set.
   */
  account?: MerchantIconProps['account']
  /** The pager's position, in pages. */
  animatedPosition?: SharedValue<number> | null | undefined
  /**
   * Width of the trailing fade only; the leading one has a fixed width.
   */
  fadeWidth?: number
  /**
   * Opacities from clear to solid. The leading fade uses a reversed copy, because `reverse` works
   * in place and would otherwise change the caller's array or the shared default.
   */
  fadeSteps?: readonly number[]
  /** Replaces the account button; null shows nothing. */
  rightAccessory?: ReactNode
  backgroundColorToken?: WispColorToken
  inactiveTabColor?: 'primary' | 'secondary'
  onBack?: (() => void) | undefined
}

/** A scrollable row of a tab's page titles that tracks the pager during a swipe. */
export function ScrollableTabHeader({
  tabs,
  activeTabIndex,
  onTabPress,
  account,
  animatedPosition,
  fadeWidth = defaultFadeWidth,
  fadeSteps = defaultFadeSteps,
  rightAccessory,
  backgroundColorToken = 'color.background.surface',
  inactiveTabColor = 'secondary',
  onBack,
}: ScrollableTabHeaderProps) {
  const { top } = useSafeAreaInsets()
  const { isDark } = useTheme()
  const colors = useSemanticColors()
  const isScreenReaderOn = useIsScreenReaderOn()
  // Only the text grows with the font scale, not the padding: at scale 2 a line takes 48 plus the
  // padding above and below. The row, the back slot, the tabs and the accessory all use this
  // height, so large text is not cut off.
  const minHeight = Math.max(
    ROOT_TAB_HEADER_CONTENT_HEIGHT,
    labelLineHeight * useFontScale() + 2 * tabVerticalPadding,
  )
  // Both fades and the area behind the accessory use this same color; with a different one their
  // strips would stand out against the header.
  const backgroundColor =
    backgroundColorToken === 'color.background.surface'
      ? colors.background.surface
      : wispColor(backgroundColorToken, isDark)

  // Undefined must pass this check, since it stands for the default settings button. Only an
  // explicit null removes the whole trailing area.
  const hasAccessory = rightAccessory !== null
  // Serves as both the width of the overlay and the padding at the end of the row. With less
  // padding, the last label could not be scrolled out from under the accessory. Without an
  // accessory both are 0.
  const trailingContentWidth = hasAccessory ? fadeWidth + ROOT_TAB_HEADER_ACCESSORY_WIDTH : 0
  // With a back button, its slot already sets the labels in from the edge.
  const leadingContentPadding = onBack ? 0 : padding.spacing6 - padding.spacing3
  // The hook gets the same two paddings as the scroll content below. They must stay equal, or it
  // would work with other insets than the row really has.
  const { scrollView, isScrolledAway, ...handlers } = useKeepTabInView({
    tabKeys: tabs.map(({ key }) => key),
    activeTabIndex,
    trailingContentWidth,
    leadingContentPadding,
  })
  const lastIndex = tabs.length - 1
  // Overscroll must not move the labels past the outer tabs: with three tabs, 2.3 becomes 2 and
  // -0.2 becomes 0. Taking the maximum last also yields 0 for an empty list, where `lastIndex` is
  // -1. The 0 used without a pager never reaches the labels, which then get undefined and go by
  // `isActive`.
  const position = useDerivedValue(() =>
    animatedPosition ? Math.max(0, Math.min(animatedPosition.get(), lastIndex)) : 0,
  )

  return (
    <View style={{ paddingTop: top, backgroundColor }}>
      <View
        testID="scrollable-tab-header-content-row"
        style={[styles.row, { height: Math.max(ROOT_TAB_HEADER_HEIGHT, minHeight) }]}
      >
        {onBack && (
          <View
            testID="scrollable-tab-header-back-button-container"
            style={[styles.backSlot, { height: minHeight }]}
          >
            <RootTabBackButton2026 onPress={onBack} />
          </View>
        )}
        <View
          testID="scrollable-tab-header-content-viewport"
          onLayout={handlers.handleViewportLayout}
          style={styles.viewport}
        >
          <ScrollView
            ref={scrollView}
            testID="scrollable-tab-header-scroll-view"
            horizontal
            showsHorizontalScrollIndicator={false}
            scrollEnabled={!isScreenReaderOn}
            scrollEventThrottle={16}
            onScroll={handlers.handleScroll}
            onContentSizeChange={handlers.handleContentSizeChange}
            role="tablist"
            contentContainerStyle={{ paddingStart: leadingContentPadding, paddingEnd: trailingContentWidth }}
          >
            <View testID="scrollable-tab-header-animated-content" style={styles.tabs}>
              {tabs.map(({ key, label }, index) => (
                <LumoPressable
                  key={key}
                  role="tab"
                  accessibilityLabel={label}
                  aria-selected={index === activeTabIndex}
                  clipAndroidRipple
                  onLayout={(event) => handlers.handleTabLayout(key, event)}
                  onPress={() => index !== activeTabIndex && onTabPress(index)}
                  style={[styles.tab, { minHeight }]}
                >
                  <AnimatedTabLabel
                    label={label}
                    tabIndex={index}
                    tabCount={tabs.length}
                    activeColor={colors.text.primary}
                    inactiveColor={colors.text[inactiveTabColor]}
                    animatedPosition={animatedPosition ? position : undefined}
                    isActive={index === activeTabIndex}
                  />
                </LumoPressable>
              ))}
            </View>
          </ScrollView>
          {isScrolledAway && (
            <HeaderFade
              testID="scrollable-tab-header-leading-fade"
              width={padding.spacing9}
              color={backgroundColor}
              opacities={[...fadeSteps].reverse()}
              style={styles.leadingFade}
            />
          )}
        </View>
        {hasAccessory && (
          <View style={[styles.trailing, { width: trailingContentWidth }]}>
            <HeaderFade
              testID="scrollable-tab-header-trailing-fade"
              width={fadeWidth}
              color={backgroundColor}
              opacities={fadeSteps}
            />
            <View
              testID="scrollable-tab-header-trailing-solid-background"
              style={[styles.accessoryArea, { backgroundColor }]}
            >
              <View style={[styles.accessory, { height: minHeight }]}>
                {rightAccessory ?? (
                  <SettingsHeaderButton account={account} size={ROOT_TAB_HEADER_ACCOUNT_ICON_SIZE} />
                )}
              </View>
            </View>
          </View>
        )}
      </View>
    </View>
  )
}

/**
 * `trailing` covers part of the row, so `box-none` keeps it from taking touches itself, and labels
 * under its fade can still be pressed. Tabs do not shrink: titles that need more room make the row
 * scroll. `start` and `end` mirror the overlays in right-to-left layouts.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  backSlot: {
    width: 2 * padding.spacing6,
    alignItems: 'flex-start',
    justifyContent: 'center',
    paddingStart: padding.spacing3,
  },
  viewport: { flex: 1, overflow: 'hidden' },
  tabs: { flexDirection: 'row' },
  tab: {
    flexShrink: 0,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: tabHorizontalPadding,
    paddingVertical: tabVerticalPadding,
    borderRadius: dsSizes.borderRadius.xsmall,
  },
  leadingFade: { position: 'absolute', top: 0, bottom: 0, start: 0 },
  trailing: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    end: 0,
    flexDirection: 'row',
    pointerEvents: 'box-none',
  },
  accessoryArea: { justifyContent: 'center' },
  accessory: {
    width: ROOT_TAB_HEADER_ACCESSORY_WIDTH,
    alignItems: 'flex-start',
    justifyContent: 'center',
  },
})
