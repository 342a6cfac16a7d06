/*
 * Renders one chat message, with its text or progress, its tool calls and, for an answer, its
 * artifacts. Links in the text and in the artifacts go through the same handler. A form submitted
 * in an artifact is turned into a sentence and handed to the callback, which MirrelChatScreen
 * connects to the chat, so it takes the same path as a typed question.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useMirrelLinkHandler } from '@/navigation/deepLinks/useMirrelLinkHandler'
import { isPlainRecord } from '@/transport/http/json'
import { useIntl } from '@wisp/intl'
import { MirrelArtifactRenderer } from '../answer/MirrelArtifactRenderer'
import { MirrelMarkdownText } from '../answer/MirrelMarkdownText'
import type { MirrelChatMessage, MirrelToolCall } from '../conversation/mirrelRecords'
import { mirrelMessages } from '../mirrelMessages'
import { textOf } from '../serverValues'
import { MirrelWorkingIndicator } from './MirrelWorkingIndicator'

/**
 * Later calls are not shown: of six calls, the first four appear.
 */
const shownToolCalls = 4

type Props = {
  message: MirrelChatMessage
  formSubmissionsDisabled: boolean
  /** Sends the question that stands for a submitted form. */
  onSubmitMirrelMessage?: (text: string) => void
}

/** A question in a bubble, or an answer across the page. */
export function MirrelMessageBubble({ message, formSubmissionsDisabled, onSubmitMirrelMessage }: Props) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const onLinkPress = useMirrelLinkHandler()
  // The content has two roles: while the status is processing it labels the indicator, and
  // afterwards it is the markdown text. When empty it renders no text, so an answer may consist of
  // artifacts alone.
  const { role, status, content, toolCalls, canvas } = message
  const isQuestion = role === 'user'
  // Artifacts are drawn only for answers. Parameters travel as JSON inside the message, so an
  // amount of 5 reads {"amount":5}. Without a callback a submission does nothing.
  return (
    <View
      style={[
        styles.message,
        isQuestion
          ? [
              styles.question,
              {
                borderColor: wispColor('color.border', isDark),
                backgroundColor: wispColor('color.background.surface', isDark),
              },
            ]
          : styles.answer,
      ]}
    >
      {status === 'processing' ? (
        <MirrelWorkingIndicator label={content} />
      ) : (
        content !== '' && (
          <MirrelMarkdownText
            color="color.text"
            linkColor="color.text.feedback.info"
            onLinkPress={onLinkPress}
          >
            {content}
          </MirrelMarkdownText>
        )
      )}
      {toolCalls && <ToolCalls toolCalls={toolCalls.slice(0, shownToolCalls)} />}
      {!isQuestion && canvas && (
        <MirrelArtifactRenderer
          artifacts={canvas}
          onLinkPress={onLinkPress}
          formSubmissionsDisabled={formSubmissionsDisabled}
          onActionSubmit={(apiOperation, params) =>
            onSubmitMirrelMessage?.(
              intl.formatMessage(mirrelMessages.submitFormMessage, {
                apiOperation,
                params: JSON.stringify(params),
              }),
            )
          }
        />
      )}
    </View>
  )
}

function ToolCalls({ toolCalls }: { toolCalls: readonly MirrelToolCall[] }) {
  const intl = useIntl()
  return (
    <View style={styles.toolCalls}>
      {toolCalls.map((call, index) => {
        // The display name wins; the technical name stands in when it is empty.
        const name = textOf(call.display_name) || textOf(call.name)
        const callStatus = textOf(call.status)
        const skillName = getSkillName(call)
        // The index keeps keys unique when ids are missing or repeated: two calls with the id "a"
        // get "a 0" and "a 1".
        return (
          <View key={`${textOf(call.id)} ${index}`} style={styles.toolCall}>
            <LumoText typography="label.small" color="color.text.subdued">
              {callStatus ? `${name}: ${callStatus}` : name}
            </LumoText>
            {skillName !== '' && (
              <Surface style={styles.skill}>
                <LumoText typography="label.small" color="color.text.subdued">
                  {intl.formatMessage(mirrelMessages.skillLabel, { skillName })}
                </LumoText>
              </Surface>
            )}
          </View>
        )
      })}
    </View>
  )
}

/**
 * Gives the readable name of a loaded skill, or an empty string, on which ToolCalls leaves out the
 * label. Other tools and parameters that are not a record end here.
 */
function getSkillName({ name, tool_params: params }: MirrelToolCall): string {
  if (name !== 'load_skill' || !isPlainRecord(params)) return ''
  const words = textOf(params['skill_name']).replaceAll('_', ' ')
  // Only the first letter is raised: "tax_report_help" becomes "Tax report help". An empty name
  // stays empty, since charAt(0) then returns an empty string.
  return words.charAt(0).toUpperCase() + words.slice(1)
}

/**
 * An answer takes 92% of the width whatever its length, which gives its artifacts a steady width.
 * A question shrinks to its text and sits at the end side.
 */
const styles = StyleSheet.create({
  message: { gap: spacing(1) },
  answer: { width: '92%' },
  question: {
    alignSelf: 'flex-end',
    maxWidth: '92%',
    borderWidth: 1,
    borderRadius: spacing(2),
    paddingHorizontal: spacing(1.5),
    paddingVertical: spacing(1),
  },
  toolCalls: { gap: spacing(0.5) },
  toolCall: { alignItems: 'flex-start', gap: spacing(0.5) },
  skill: { borderRadius: spacing(1), paddingHorizontal: spacing(1), paddingVertical: spacing(0.5) },
})
