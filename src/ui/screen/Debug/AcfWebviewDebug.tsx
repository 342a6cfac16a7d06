/*
 * A debug form that starts an ACF challenge from a typed trigger and a pasted extra_fields text.
 * start parses the text with readAcfContext, then either hands the context to the app's
 * reauthentication or runs the challenge in this screen's own modal and reports a pass. The sample
 * button only fills in the text field, so a sample takes the same path through the parser as
 * pasted input.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { monospace } from '@/design-system/classic/monospace'
import { spacing } from '@/design-system/theme/spacing'
import { useReauthContext } from '@/security/reauth/ReauthContext'
import { useAcfChallenge } from '@/security/stepUp/useAcfChallenge'
import { useNavigationOptions } from '@/ui/flow/useNavigationOptions'
import LumoButton from '@/ui/kit/LumoButton'
import LumoTextInput from '@/ui/kit/LumoTextInput'
import SettingsDescription from '@/ui/kit/settings/SettingsDescription'
import { SettingsScreen } from '@/ui/kit/settings/SettingsScreen'
import SettingsSwitchItem from '@/ui/kit/settings/SettingsSwitchItem'
import { readAcfContext } from './parseExtraFields'

/**
 * The schema and the precompleted list are JSON strings inside the object, so they end up encoded
 * twice once the whole sample is stringified into the field. The sample button's label names the
 * three leaf types and has to change along with them.
 */
const sampleContext = {
  acf_tok: 'acf_tok_placeholder',
  action: 'acf_login',
  flat_schema_json: JSON.stringify({
    leaves: [{ type: 'sms' }, { type: 'email_otp' }, { type: 'email_link' }],
    assocs: [{ assoc: [0, 1, 2], minimum_count: 1 }],
  }),
  precompleted_json: '[]',
}

/** Opens the step-up page with a sample or a pasted context. */
export function AcfWebviewDebug() {
  const { startReauth } = useReauthContext()
  const [asReauth, setAsReauth] = useState(false)
  const [trigger, setTrigger] = useState('debug')
  const [extraFields, setExtraFields] = useState('')
  const [problem, setProblem] = useState<string>()
  const [hasPassed, setHasPassed] = useState(false)
  // The modal returned here must be rendered below, since the challenge that triggerAcfChallenge
  // starts is shown in it.
  const { triggerAcfChallenge, modal } = useAcfChallenge({ trigger })
  useNavigationOptions({ title: 'ACF web view' })

  const start = async () => {
    const { context, problem: found } = readAcfContext(extraFields)
    // Set before the early return and on every attempt, so the message always belongs to the
    // latest text that was tried.
    setProblem(found)
    if (!context) return
    // A reauthentication reports nothing back to this screen; hasPassed is set by the other branch
    // alone.
    if (asReauth) startReauth({ kind: 'acf', acfContext: context, trigger })
    // The completion holds a secret, so only its presence is shown.
    else setHasPassed((await triggerAcfChallenge(context)) !== null)
  }

  // The trigger and the JSON must arrive exactly as typed, and automatic capitals or corrections
  // would alter them. The const assertion keeps the literal types that the input's props expect.
  const typed = { color: 'color.text', autoCapitalize: 'none', autoCorrect: false } as const
  return (
    <SettingsScreen scrollViewProps={{ keyboardShouldPersistTaps: 'handled' }}>
      <SettingsSwitchItem label="Run as a reauthentication" value={asReauth} onValueChange={setAsReauth} />
      <SettingsDescription>
        As after a refused request, instead of in this screen’s own modal.
      </SettingsDescription>
      <View style={styles.form}>
        <Label text="Trigger" />
        <LumoTextInput {...typed} accessibilityLabel="Trigger" value={trigger} onChangeText={setTrigger} />
        <Label text="extra_fields" />
        <LumoTextInput
          {...typed}
          accessibilityLabel="extra_fields"
          multiline
          textAlignVertical="top"
          value={extraFields}
          onChangeText={setExtraFields}
          style={styles.json}
        />
        {problem && (
          <LumoText accessibilityRole="alert" typography="body.small" color="color.text.feedback.critical">
            {problem}
          </LumoText>
        )}
        <LumoButton
          type="secondary"
          size="medium"
          label="Sample context (sms, email_otp, email_link)"
          labelNumberOfLines={3}
          onPress={() => {
            // Replaces whatever the field held before.
            setExtraFields(JSON.stringify(sampleContext))
            // The old message was about the replaced text, so it goes too.
            setProblem(undefined)
          }}
        />
        <LumoButton type="primary" size="large" label="Start the challenge" onPress={() => void start()} />
      </View>
      {modal}
      {hasPassed && (
        <LumoText
          accessibilityRole="alert"
          typography="body.medium.emphasized"
          color="color.text"
          style={styles.result}
        >
          The challenge was passed.
        </LumoText>
      )}
    </SettingsScreen>
  )
}

/**
 * Visible text only. Nothing links it to its input, which is why each input repeats the wording as
 * its accessibilityLabel.
 */
function Label({ text }: { text: string }) {
  return (
    <LumoText typography="label.medium.emphasized" color="color.text">
      {text}
    </LumoText>
  )
}

/**
 * The height limit on the JSON field keeps a long pasted context from pushing the buttons far down
 * the page.
 */
const styles = StyleSheet.create({
  form: { gap: spacing(1.5), padding: spacing(2) },
  json: { minHeight: 36, maxHeight: 80, fontFamily: monospace },
  result: { marginHorizontal: spacing(2) },
})
