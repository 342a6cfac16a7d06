let promptMessage: string | undefined

/** Sets the message shown in all later prompts. */
export function setBiometricPromptMessage(message: string): void {
  promptMessage = message
}

export const getBiometricPromptMessage = () => promptMessage
