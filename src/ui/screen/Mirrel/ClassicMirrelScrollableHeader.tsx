/*
 * Draws the tab header of the classic look, with a round button for a new conversation once the
 * account is activated. The selected tab and the pager's position come from mirrelTabStore, which
 * MirrelTab reads and writes too, so a press here and a swipe there move the same index. The
 * button only files a request; MirrelTab picks it up and resets the chat.
 */
import { Pressable, StyleSheet } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { AddIcon } from '@/design-system/icons/icons'
import { useTheme } from '@/design-system/theme/useTheme'
import { mirrelTabStore } from '@/navigation/tabs/screenTabStores'
import { useIsAccountActivated } from '@/session/access/accountPredicates'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { ScrollableTabHeader } from '@/ui/headers/ScrollableTabHeader'
import { useIntl } from '@wisp/intl'
import { mirrelMessages } from './mirrelMessages'
import { requestNewMirrelConversation } from './requestNewMirrelConversation'

/**
 * The tabs must stand in the same order as the sections of MirrelTab, because the store knows them
 * only by index: 0 is the chat, 1 the past conversations.
 */
export function ClassicMirrelScrollableHeader() {
  const intl = useIntl()
  const { index, pagerPosition } = mirrelTabStore.useTabState()
  const isActivated = useIsAccountActivated()
  return (
    <ScrollableTabHeader
      tabs={[
        { key: 'mirrel', label: intl.formatMessage(mirrelMessages.mirrelTab) },
        { key: 'recent', label: intl.formatMessage(mirrelMessages.recentTab) },
      ]}
      activeTabIndex={index}
      onTabPress={mirrelTabStore.setIndex}
      account={useCurrentAccount()}
      animatedPosition={pagerPosition}
      fadeWidth={24}
      backgroundColorToken={isActivated ? 'color.background.offset' : 'color.background.surface'}
      {...(isActivated && { rightAccessory: <NewConversationButton /> })}
    />
  )
}

/**
 * The hit slop adds 6 on each side, so a button drawn 32 wide can be pressed over a width of 44.
 */
function NewConversationButton() {
  const { isDark } = useTheme()
  const intl = useIntl()
  return (
    <Pressable
      role="button"
      accessibilityLabel={intl.formatMessage(mirrelMessages.newConversation)}
      hitSlop={6}
      onPress={requestNewMirrelConversation}
      style={({ pressed }) => [
        styles.button,
        {
          borderColor: wispColor('color.border', isDark),
          backgroundColor: wispColor(
            pressed ? 'color.background.offset' : 'color.background.surface',
            isDark,
          ),
        },
      ]}
    >
      <AddIcon width={16} fill={wispColor('color.icon', isDark)} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: {
    width: 32,
    height: 32,
    borderRadius: 16,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
