/*
 * Draws one row of the notification centre from an already parsed notification. Everything but the
 * heading is optional: tasks get a badge, and the body and action text appear only when they are
 * not empty. The link decides whether the finished content sits in a pressable or a plain view.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { spacing } from '@/design-system/theme/spacing'
import { useMirrelLinkHandler } from '@/navigation/deepLinks/useMirrelLinkHandler'
import { useIntl } from '@wisp/intl'
import { centreMessages as messages } from '../notificationMessages'
import type { MessageCenterNotification } from './useNotificationsQuery'

export function NotificationItem({ item }: { item: MessageCenterNotification }) {
  const intl = useIntl()
  const openLink = useMirrelLinkHandler()
  // A status other than "read", a missing one included, gets the emphasized heading. The due date
  // is put into the message as it came, so "Jan 5" reads "Due Jan 5".
  const { type, heading, body, ctaText, ctaUrl, dueDate, readStatus } = item
  const content = (
    <>
      {type === 'task' && (
        <Surface color="color.background.feedback.attention.subdued" style={styles.badge}>
          <LumoText typography="label.small" color="color.text.feedback.attention">
            {dueDate
              ? intl.formatMessage(messages.due, { dueDate })
              : intl.formatMessage(messages.actionRequired)}
          </LumoText>
        </Surface>
      )}
      <LumoText
        typography={readStatus === 'read' ? 'body.medium' : 'body.medium.emphasized'}
        color="color.text"
      >
        {heading}
      </LumoText>
      {body ? (
        <LumoText typography="body.small" color="color.text.subdued">
          {body}
        </LumoText>
      ) : null}
      {ctaText ? (
        <LumoText typography="label.small.emphasized" color="color.text.action.primary" style={styles.action}>
          {ctaText}
        </LumoText>
      ) : null}
    </>
  )
  // Pressing works anywhere on the row, not just on the action text. Without a link the action
  // text may still show, but the row is no button; `accessible` makes screen readers treat it as
  // one element.
  return ctaUrl ? (
    <LumoPressable accessibilityRole="button" onPress={() => openLink(ctaUrl)} style={styles.row}>
      {content}
    </LumoPressable>
  ) : (
    <View accessible style={styles.row}>
      {content}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { gap: spacing(0.25), padding: spacing(2) },
  badge: {
    alignSelf: 'flex-start',
    marginBottom: spacing(0.5),
    paddingHorizontal: spacing(0.75),
    paddingVertical: spacing(0.25),
    borderRadius: spacing(0.5),
  },
  action: { marginTop: spacing(0.75) },
})
