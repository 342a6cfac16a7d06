import LumoButton from '@/ui/kit/LumoButton'

export type StoredSessionPromptContentProps = {
  gateMode: 'checking' | 'prompt' | 'error'
  errorKind: 'transient' | 'terminal' | null
  email: string | null
  isPendingAction: boolean
  onContinue: () => void
  onRetry: () => void
  onUseAnotherAccount: () => void
}

// Placeholder for the prompt's words.
export function StoredSessionPromptContent(props: StoredSessionPromptContentProps) {
  const { gateMode, isPendingAction, onContinue, onRetry, onUseAnotherAccount } = props
  const goOn = gateMode === 'error' ? onRetry : onContinue
  return (
    <>
      <LumoButton size="large" type="secondary" label="Continue" enabled={!isPendingAction} onPress={goOn} />
      <LumoButton
        size="large"
        type="secondary"
        label="Use another account"
        enabled={!isPendingAction}
        onPress={onUseAnotherAccount}
      />
    </>
  )
}
