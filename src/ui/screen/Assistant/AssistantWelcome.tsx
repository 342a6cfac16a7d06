/*
 * Greets the user by name and time of day, and offers four starter tiles. A pressed tile passes
 * its id and its translated title to onActionPress, and the component keeps no state of its own.
 * Tile colours come from a theme table, and their width depends on the row stacking setting.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import type { IconComponent } from '@/design-system/icons/createIcon'
import { HelpIcon, LinkIcon, PeopleIcon, ProductIcon } from '@/design-system/icons/icons'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { getThemeStyles, useThemeStyles } from '@/design-system/theme/useThemeStyles'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import { useUser } from '@/session/records/useSession'
import { playLightImpact } from '@/ui/kit/playLightImpact'
import { useIntl } from '@wisp/intl'
import { assistantMessages } from './assistantMessages'
import { getTimeBasedGreeting } from './cannedReplies'

/**
 * The ids must match the keys of actionReplies in cannedReplies. An id without an entry there
 * still gets an answer, but only the general one.
 */
const starterActions = [
  { id: 'create-payment-link', title: assistantMessages.createPaymentLink, icon: LinkIcon },
  { id: 'create-product', title: assistantMessages.createProduct, icon: ProductIcon },
  { id: 'find-customer', title: assistantMessages.findCustomer, icon: PeopleIcon },
  { id: 'get-support', title: assistantMessages.getSupport, icon: HelpIcon },
]

/**
 * The keys are the values getTimeBasedGreeting can return, so a new part of the day needs an entry
 * here too.
 */
const greetings = {
  morning: assistantMessages.greetingMorning,
  afternoon: assistantMessages.greetingAfternoon,
  evening: assistantMessages.greetingEvening,
}

/** The greeting and the starter tiles of an empty conversation. */
export function AssistantWelcome({ onActionPress }: { onActionPress: (id: string, title: string) => void }) {
  const intl = useIntl()
  // The name is the part of the email before the @. The || matters: an email that begins with @
  // gives an empty string, which ?? would let through, and the greeting would end after its comma.
  const name = useUser()?.email?.split('@')[0] || 'there'
  return (
    <ScrollView {...scrollRegionProps} contentContainerStyle={styles.content}>
      <LumoText
        accessibilityRole="header"
        typography="heading.large"
        color="color.text"
        style={styles.greeting}
      >
        {intl.formatMessage(greetings[getTimeBasedGreeting()], { name })}
      </LumoText>
      <LumoText typography="body.medium" color="color.text" style={styles.subtitle}>
        {intl.formatMessage(assistantMessages.subtitle)}
      </LumoText>
      <View style={styles.tiles}>
        {starterActions.map(({ id, icon, title }) => {
          // Formatted once for two uses, so the title handed to the handler is exactly the one on
          // the tile, in the user's language.
          const text = intl.formatMessage(title)
          return <ActionButton key={id} icon={icon} title={text} onPress={() => onActionPress(id, text)} />
        })}
      </View>
    </ScrollView>
  )
}

type ActionButtonProps = { icon: IconComponent; title: string; onPress: () => void }

/**
 * The haptic tap is played before the action, whatever the action then does. The title is both the
 * visible text and the accessible name.
 */
function ActionButton({ icon: Icon, title, onPress }: ActionButtonProps) {
  const theme = useThemeStyles(themes)
  // When rows should stack, the tile takes the full width, which leaves the title more room.
  const { stackRow } = useRowStacking()
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      onPress={() => {
        playLightImpact()
        onPress()
      }}
      style={({ pressed }) => [
        styles.tile,
        theme.tile,
        stackRow && styles.wideTile,
        pressed && styles.pressed,
      ]}
    >
      <View style={[styles.well, theme.well]}>
        <Icon width={24} height={24} fill={theme.icon.color} />
      </View>
      <LumoText typography="body.medium" color="color.text" style={styles.tileTitle}>
        {title}
      </LumoText>
    </Pressable>
  )
}

/**
 * Defined outside the components, so the tiles share one table instead of each building its
 * colours.
 */
const themes = getThemeStyles((isDark) => ({
  tile: {
    borderColor: wispColor('color.border', isDark),
    backgroundColor: wispColor('color.background.offset', isDark),
  },
  well: { backgroundColor: wispColor('color.background.surface', isDark) },
  icon: { color: wispColor('color.icon', isDark) },
}))

/**
 * Two tiles of 48% fit in a row, and space-between leaves the other 4% as the gap between them.
 * The wide style must come after the tile style in the style array, or its 100% would lose to the
 * 48%. The well's radius is half its size, which makes it a circle.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: spacing(2), paddingVertical: spacing(3) },
  greeting: { fontWeight: '700' },
  subtitle: { marginTop: spacing(0.5), marginBottom: spacing(3) },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: spacing(2) },
  tile: { width: '48%', borderWidth: 1, borderRadius: spacing(2), padding: spacing(2) },
  wideTile: { width: '100%' },
  well: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: spacing(4),
  },
  tileTitle: { fontWeight: '500' },
  pressed: { opacity: 0.7 },
})
