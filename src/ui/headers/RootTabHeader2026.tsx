/*
 * Draws the header of a root tab, with the account's settings button at the start and a capsule of
 * two actions at the end. The capsule, which holds the activity button and the create menu,
 * appears only for an activated account. Its sizes derive from one icon size and the shared header
 * heights, so the touch areas and the capsule's width follow when those change.
 */
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { IconButton2026 } from '@/design-system/button/IconButton2026'
import { BellIcon } from '@/design-system/icons/icons'
import { DSMenu } from '@/design-system/menu/DSMenu'
import type { MenuItem } from '@/design-system/menu/MenuItem'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { useIsAccountActivated } from '@/session/access/accountPredicates'
import type { SessionInfo } from '@/session/records/SessionInfo'
import { useIntl } from '@wisp/intl'
import { AnimatedAddGlyph } from './AnimatedAddGlyph'
import { rootHeaderMessages } from './rootHeaderMessages'
import {
  ROOT_TAB_HEADER_ACCOUNT_ICON_SIZE,
  ROOT_TAB_HEADER_ACTIONS_HEIGHT,
  ROOT_TAB_HEADER_BOTTOM_PADDING,
  ROOT_TAB_HEADER_CONTENT_HEIGHT,
  ROOT_TAB_HEADER_CONTENT_TOP_PADDING,
} from './rootTabHeaderSizes'
import { SettingsHeaderButton } from './SettingsHeaderButton'

const { padding, borderRadius } = dsSizes
/**
 * Taken from the spacing scale, so a change to `spacing5` resizes both icons, their touch margins
 * and the capsule.
 */
const iconSize = padding.spacing5
/**
 * The space above and below an icon centered in the capsule. An icon with this margin on both
 * sides is exactly as tall as the capsule.
 */
const touchMargin = (ROOT_TAB_HEADER_ACTIONS_HEIGHT - iconSize) / 2

type RootTabHeader2026Props = {
  account: SessionInfo['account']
  /**
   * Shown by the create menu, so they have no effect until the account is activated.
   */
  createMenuItems: readonly MenuItem[]
  onActivityPress: () => void
}

export function RootTabHeader2026({ account, createMenuItems, onActivityPress }: RootTabHeader2026Props) {
  const { top } = useSafeAreaInsets()
  const { background } = useSemanticColors()
  // Without the actions, `space-between` has a single child to place, and the settings button
  // stays at the start.
  const isActivated = useIsAccountActivated()
  return (
    <View
      testID="root-tab-header-2026"
      style={[styles.header, { paddingTop: top, backgroundColor: background.surface }]}
    >
      <View testID="root-tab-header-2026-content" style={styles.content}>
        <View style={styles.account}>
          <SettingsHeaderButton
            account={account}
            size={ROOT_TAB_HEADER_ACCOUNT_ICON_SIZE}
            iconBackgroundColor={background.fill}
            style={styles.accountIcon}
          />
        </View>
        {isActivated && <HeaderActions createMenuItems={createMenuItems} onActivityPress={onActivityPress} />}
      </View>
    </View>
  )
}

/**
 * A component of its own, so its hooks run only while the capsule is shown.
 */
function HeaderActions({ createMenuItems, onActivityPress }: Omit<RootTabHeader2026Props, 'account'>) {
  const { background, stroke, icons } = useSemanticColors()
  const intl = useIntl()
  // The bell extends its touch area with `hitSlop`, the menu trigger with padding. The menu hands
  // its open state to the child function, and that state starts the glyph's rotation in either
  // direction.
  return (
    <View
      testID="root-tab-header-2026-actions"
      style={[styles.actions, { borderColor: stroke.default.primary, backgroundColor: background.surface }]}
    >
      <IconButton2026
        accessibilityLabel={intl.formatMessage(rootHeaderMessages.recentActivity)}
        onPress={onActivityPress}
        hitSlop={touchMargin}
        icon={<BellIcon width={iconSize} fill={icons.primary} />}
        style={styles.activity}
      />
      <DSMenu
        testID="root-tab-header-2026-create"
        items={createMenuItems}
        accessibilityLabel={intl.formatMessage(rootHeaderMessages.create)}
        triggerStyle={styles.createTrigger}
      >
        {(isOpen) => (
          <View style={styles.create}>
            <AnimatedAddGlyph activated={isOpen} color={icons.primary} size={iconSize} />
          </View>
        )}
      </DSMenu>
    </View>
  )
}

/**
 * The margins of `createTrigger` and the paddings of `create` must change together, since each
 * negative margin takes back the padding on its side. The trigger thus counts as one `iconSize` in
 * the row, which the width of `actions` relies on: two icons, the gap between them and `spacing5`
 * at each end. The border lies inside that width. The trigger reaches left over only half the gap,
 * leaving the other half to the bell.
 */
const styles = StyleSheet.create({
  header: { paddingBottom: ROOT_TAB_HEADER_BOTTOM_PADDING },
  content: {
    height: ROOT_TAB_HEADER_CONTENT_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: padding.spacing6,
    paddingTop: ROOT_TAB_HEADER_CONTENT_TOP_PADDING,
  },
  account: { height: ROOT_TAB_HEADER_ACTIONS_HEIGHT, justifyContent: 'center' },
  accountIcon: {
    width: ROOT_TAB_HEADER_ACCOUNT_ICON_SIZE,
    height: ROOT_TAB_HEADER_ACCOUNT_ICON_SIZE,
    marginEnd: 0,
    padding: 0,
    borderRadius: padding.spacing3,
    overflow: 'hidden',
  },
  actions: {
    width: 2 * iconSize + padding.spacing4 + 2 * padding.spacing5,
    height: ROOT_TAB_HEADER_ACTIONS_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: padding.spacing4,
    borderRadius: borderRadius.rounded,
    borderWidth: 1,
  },
  activity: { width: iconSize, height: iconSize, borderRadius: 0, backgroundColor: 'transparent' },
  // Enlarges the touch area without moving the plus icon; less on the left, where the other action is.
  createTrigger: {
    alignSelf: 'center',
    marginVertical: -touchMargin,
    marginLeft: -padding.spacing4 / 2,
    marginRight: -touchMargin,
  },
  create: {
    paddingVertical: touchMargin,
    paddingLeft: padding.spacing4 / 2,
    paddingRight: touchMargin,
  },
})
