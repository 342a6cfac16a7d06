/*
 * Draws the heading row of one section: its title, an optional subtitle and an optional link that
 * hands the section's object type back to the caller. The row may wrap, so texts that do not fit
 * side by side move to a further line.
 */
import { Pressable, StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'

type SearchSectionHeaderProps = {
  /**
   * Not displayed. It goes back unchanged to `onPress`, so one handler can serve several sections.
   */
  object: string
  /**
   * An empty subtitle counts as a missing one.
   */
  section: { title: string; subtitle?: string }
  /** Without it there is no link. */
  linkLabel?: string
  onPress: (object: string) => void
}

/** The heading of a section of results in the classic look. */
export function SearchSectionHeader({ object, section, linkLabel, onPress }: SearchSectionHeaderProps) {
  return (
    <View style={styles.row}>
      <LumoText accessibilityRole="header" typography="label.large.emphasized" color="color.text">
        {section.title}
      </LumoText>
      {section.subtitle ? (
        <LumoText typography="label.medium" color="color.text">
          {section.subtitle}
        </LumoText>
      ) : null}
      {linkLabel !== undefined && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`${linkLabel}, ${section.title}`}
          onPress={() => onPress(object)}
          style={({ pressed }) => [styles.link, pressed && styles.pressed]}
        >
          <LumoText typography="label.medium.emphasized" color="color.text.action.primary">
            {linkLabel}
          </LumoText>
        </Pressable>
      )}
    </View>
  )
}

/**
 * The row and the link share a minimum height of 44, so a one-line heading does not change height
 * when its link is absent.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: spacing(1),
    minHeight: 44,
    marginTop: spacing(1),
    paddingHorizontal: spacing(2),
  },
  link: { flexGrow: 1, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
  pressed: { opacity: 0.7 },
})
