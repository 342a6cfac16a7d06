let promptMessage: string | undefined

/** The words of every later prompt. */
export function setBiometricPromptMessage(message: string): void {
  promptMessage = message
}

export const getBiometricPromptMessage = () => promptMessage
