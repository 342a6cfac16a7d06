/*
 * Shows the kit's buttons, icon buttons, spinners and badges side by side on one scrolling page.
 * Constant lists of style names are mapped to rows or badges, so a new style is added by extending
 * a list, while the states within a row, such as loading or disabled, are written out by hand. The
 * page holds no state, and its buttons have no press handlers, so what they show is fixed by their
 * props.
 */
import { StyleSheet, View } from 'react-native'
import { AddIcon, CheckIcon, CopyIcon, EditIcon, LockIcon, SettingsIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { Badge, BadgeIcon, BadgeText } from '@/ui/kit/composable/Badge'
import { Button, ButtonIcon, ButtonText } from '@/ui/kit/composable/Button'
import { IconButton, IconButtonText } from '@/ui/kit/composable/IconButton'
import LumoBadge from '@/ui/kit/LumoBadge'
import LumoButton from '@/ui/kit/LumoButton'
import LumoPressableText from '@/ui/kit/LumoPressableText'
import LumoRoundedButton from '@/ui/kit/LumoRoundedButton'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { SectionTitle } from '@/ui/kit/SectionTitle'

/**
 * Each type gets a line of six LumoButtons, which makes 2 × 6 = 12. The const assertion keeps the
 * entries as literal types, so they can be passed to a prop that accepts only certain strings.
 */
const types = ['primary', 'secondary'] as const
/**
 * Each variant gets a line of four Buttons: with an icon, small, disabled and loading. That makes
 * 4 × 4 = 16.
 */
const variants = ['primary', 'secondary', 'tertiary', 'text'] as const
/**
 * The names are also the text on the badges and their React keys, so they must stay unique.
 */
const badges = ['default', 'new', 'info', 'warning', 'positive', 'negative', 'urgent'] as const
/**
 * Kept apart from the list above because the two badge components are given different names:
 * 'neutral' appears only here, 'default' and 'new' only there.
 */
const lumoBadges = ['neutral', 'info', 'positive', 'warning', 'negative', 'urgent'] as const

export function KitControls() {
  // The icon buttons without an IconButtonText child carry an accessibilityLabel, because a screen
  // reader would otherwise have no text to announce for them.
  return (
    <LumoScrollView contentContainerStyle={styles.page}>
      <SectionTitle title="LumoButton" style={styles.title} />
      {types.map((type) => (
        <View key={type} style={styles.line}>
          <LumoButton size="small" type={type} label="Small" />
          <LumoButton size="medium" type={type} label="Medium" icon={AddIcon} />
          <LumoButton size="large" type={type} label="Large" />
          <LumoButton size="medium" type={type} label="Loading" isLoading />
          <LumoButton size="medium" type={type} label="Disabled" icon={LockIcon} enabled={false} />
          <LumoButton size="medium" type={type} label="Selected" selected />
        </View>
      ))}
      <View style={styles.line}>
        <LumoPressableText typography="label.medium.emphasized" color="color.text.action.primary">
          LumoPressableText
        </LumoPressableText>
        <LumoRoundedButton size="large" type="primary" label="Rounded" />
        <LumoRoundedButton size="large" type="secondary" label="Rounded" />
        <LumoSpinner />
        <LumoSpinner size="large" />
      </View>

      <SectionTitle title="Button" style={styles.title} />
      {variants.map((variant) => (
        <View key={variant} style={styles.line}>
          <Button variant={variant}>
            <ButtonIcon icon={EditIcon} />
            <ButtonText>Edit</ButtonText>
          </Button>
          <Button variant={variant} size="small">
            <ButtonText>Small</ButtonText>
          </Button>
          <Button variant={variant} disabled>
            <ButtonText>Disabled</ButtonText>
          </Button>
          <Button variant={variant} loading>
            <ButtonText>Loading</ButtonText>
          </Button>
        </View>
      ))}

      <SectionTitle title="IconButton" style={styles.title} />
      <View style={styles.line}>
        <IconButton icon={LockIcon}>
          <IconButtonText>Freeze</IconButtonText>
        </IconButton>
        <IconButton icon={SettingsIcon} variant="rounded" disabled>
          <IconButtonText>Limits</IconButtonText>
        </IconButton>
        <IconButton icon={CopyIcon} size="small" accessibilityLabel="Copy" />
        <IconButton icon={CopyIcon} size="medium" variant="rounded" accessibilityLabel="Copy" />
        <IconButton icon={CopyIcon} loading accessibilityLabel="Copy" />
      </View>

      <SectionTitle title="Badges" style={styles.title} />
      <View style={styles.line}>
        {badges.map((variant) => (
          <Badge key={variant} variant={variant}>
            <BadgeIcon icon={CheckIcon} />
            <BadgeText>{variant}</BadgeText>
          </Badge>
        ))}
      </View>
      <View style={styles.line}>
        {lumoBadges.map((type) => (
          <LumoBadge key={type} type={type} label={type} />
        ))}
      </View>
    </LumoScrollView>
  )
}

/**
 * Lines wrap, so a row that is too wide for a phone continues below instead of running off the
 * screen. The margin in title adds to the gap in page, which sets a heading further from the
 * section before it than from its own samples.
 */
const styles = StyleSheet.create({
  page: { padding: spacing(2), gap: spacing(2) },
  title: { marginTop: spacing(1) },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing(1.5) },
})
