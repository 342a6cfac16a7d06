/*
 * Simulates a phone's wallet in the browser, with a dialog for its screen and localStorage for its
 * cards. Starting an attempt opens the dialog, and the user's choice leads to a cancel, an error
 * or a request for encrypted data, each sent as an event. The caller answers a request through
 * `completeProvisioning`, which checks it against `attempts`, stores the card and reports
 * completion as a further event. Listeners must therefore be added before an attempt starts.
 */
import { Pressable, StyleSheet, Text } from 'react-native'
import { askInNativeDialog } from './nativeDialog.web'
import type {
  AppleWalletButtonProps,
  WalletEvents,
  WalletKit,
  WalletProvisioning,
} from './walletProvisioning.types'

declare global {
  // Lets the wallet refuse the next cards with this error. For tests and the console.
  var tillbookWalletError: { nativeDomain: string; nativeCode: number; message: string } | undefined
}

export const walletKit: WalletKit = 'simulated'

// The wallet keeps its cards when the app restarts.
const storageKey = 'phone.wallet.cards'
const readCards = () => JSON.parse(localStorage.getItem(storageKey) ?? '[]') as string[]

const events = new EventTarget()

function send<Name extends keyof WalletEvents>(name: Name, detail: WalletEvents[Name]): void {
  events.dispatchEvent(new CustomEvent(name, { detail }))
}

type Attempt = { requestId: string; primaryAccountIdentifier: string }
/**
 * Requests that wait for an answer, by attempt id. They live in memory, so a page reload drops
 * them while the stored cards remain.
 */
const attempts = new Map<string, Attempt>()

const createSecret = () => btoa(crypto.randomUUID())

async function askToAdd(attemptId: string, primaryAccountIdentifier: string, card: string): Promise<void> {
  const choice = await askInNativeDialog(
    'Wallet',
    ['Add card to wallet', card],
    [
      ['add', { label: 'Add', tone: 'main' }],
      ['cancel', { label: 'Cancel' }],
    ],
  )
  if (choice !== 'add') return send('onProvisioningCanceled', { attemptId })
  // Read after the user has chosen "Add", and not reset here: it refuses each further card until
  // it is unset.
  const error = globalThis.tillbookWalletError
  if (error) return send('onProvisioningError', { attemptId, ...error })
  const requestId = crypto.randomUUID()
  // Stored before the event goes out, because `dispatchEvent` runs its listeners at once and one
  // of them may call `completeProvisioning` straight away.
  attempts.set(attemptId, { requestId, primaryAccountIdentifier })
  send('onRequestEncryptedData', {
    attemptId,
    requestId,
    nonce: createSecret(),
    nonceSignature: createSecret(),
    certificates: [createSecret(), createSecret()],
  })
}

export const ApplePushProvisioning: WalletProvisioning = {
  canAddCard: (primaryAccountIdentifier) => !readCards().includes(primaryAccountIdentifier),
  async startProvisioning(attemptId, cardholderName, lastFour, primaryAccountIdentifier, paymentNetwork) {
    // Not awaited, so the returned promise resolves while the dialog is still open.
    void askToAdd(
      attemptId,
      primaryAccountIdentifier,
      `${cardholderName}, ${paymentNetwork} •••• ${lastFour}`,
    )
  },
  async completeProvisioning(attemptId, requestId, ...data) {
    const attempt = attempts.get(attemptId)
    // An unknown attempt, an outdated request id or an empty piece of data is refused. The attempt
    // stays in the map, so a correct answer can still follow.
    if (attempt?.requestId !== requestId || !data.every(Boolean))
      throw new Error('The wallet did not ask for this')
    // A request can be answered once: a second call with the same ids throws.
    attempts.delete(attemptId)
    // An empty identifier is not stored, or `canAddCard('')` would turn false for all cards that
    // were never in a wallet.
    const { primaryAccountIdentifier } = attempt
    if (primaryAccountIdentifier)
      localStorage.setItem(storageKey, JSON.stringify([...readCards(), primaryAccountIdentifier]))
    // As on a phone, the event comes after the call has returned.
    setTimeout(() => send('onProvisioningComplete', { attemptId }))
  },
  addListener(name, handler) {
    // `remove` needs this same wrapper, since `removeEventListener` matches by reference.
    const listener = (event: Event) => handler((event as CustomEvent).detail)
    events.addEventListener(name, listener)
    return { remove: () => events.removeEventListener(name, listener) }
  },
}

export const AppleWalletButton = ({ onPress, style }: AppleWalletButtonProps) => (
  <Pressable role="button" onPress={onPress} style={[styles.button, style]}>
    <Text numberOfLines={1} maxFontSizeMultiplier={1.4} style={styles.label}>
      Add to Apple Wallet
    </Text>
  </Pressable>
)

// Like the system's button, it is black in both themes and has its own size.
const styles = StyleSheet.create({
  button: {
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    paddingHorizontal: 16,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: '#888',
    backgroundColor: '#000',
  },
  label: { color: '#fff', fontSize: 17, fontWeight: '500' },
})
