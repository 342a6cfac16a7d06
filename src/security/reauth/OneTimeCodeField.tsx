import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, TextInput, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { toLatinDigits } from '@/utils/digits'

const length = 6
const cells = Array.from({ length }, (_none, index) => index)

export type OneTimeCodeHandle = { clear: () => void; focus: () => void; setValue: (text: string) => void }

type OneTimeCodeFieldProps = {
  ref?: Ref<OneTimeCodeHandle>
  accessibilityLabel: string
  /** Hides the digits. */
  isMasked?: boolean
  onChange: (code: string) => void
}

/** Six digits in six cells. One invisible input overlays them, so that pasting and autofill work. */
export function OneTimeCodeField({ ref, accessibilityLabel, isMasked, onChange }: OneTimeCodeFieldProps) {
  const { isDark } = useTheme()
  const [code, setCode] = useState('')
  const [isFocused, setIsFocused] = useState(false)
  const field = useRef<TextInput>(null)
  const setValue = (text: string) => {
    const digits = toLatinDigits(text).replace(/\D/g, '').slice(0, length)
    setCode(digits)
    onChange(digits)
  }
  useImperativeHandle(ref, () => ({
    clear: () => setCode(''),
    focus: () => field.current?.focus(),
    setValue,
  }))

  const active = isFocused ? Math.min(code.length, length - 1) : -1
  return (
    <View style={styles.row}>
      {cells.map((index) => (
        <View
          key={index}
          style={[
            styles.cell,
            {
              borderColor: wispColor(
                index === active ? 'color.border.action.primary' : 'color.border',
                isDark,
              ),
            },
          ]}
        >
          <LumoText typography="heading.medium" color="color.text">
            {code[index] && isMasked ? '•' : code[index]}
          </LumoText>
        </View>
      ))}
      <TextInput
        ref={field}
        accessibilityLabel={accessibilityLabel}
        value={code}
        onChangeText={setValue}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        autoFocus
        inputMode="numeric"
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        style={styles.field}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing(1) },
  cell: {
    flex: 1,
    height: 52,
    borderWidth: 1,
    borderRadius: spacing(1),
    alignItems: 'center',
    justifyContent: 'center',
  },
  // Not opacity 0: the OS offers no autofill for a fully transparent input, and iOS no touches below 0.01.
  // Nobody sees the caret. Hiding it would take "Paste" away: Android offers that in an empty field only at a caret.
  field: { ...StyleSheet.absoluteFill, opacity: 0.02, color: 'transparent', fontSize: 16 },
})
