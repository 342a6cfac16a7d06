/*
 * Holds the English wording for setting up Tap to Pay and for explaining it to a merchant, as two
 * plain objects that are built once when the module loads. An entry hands `message` an id and a
 * default text. Callers pick a text by its property name, while `message` receives the id, so the
 * two names can change independently. The ids of the first object share the prefix
 * `tillbook_app.tap_to_pay_onboarding`, and those of the second share
 * `tillbook_app.tap_to_pay_instructions`.
 */
import { message } from '@wisp/intl'

/**
 * Property names and ids do not match one to one: `enable` has the id ending `enable_button`, and
 * `done` has `complete.done_button`. Search for the full id when tracing a text, not for the
 * property. The three `complete` ids belong to the state after enabling, the others to the step
 * before it.
 */
export const onboardingMessages = {
  title: message({
    id: 'tillbook_app.tap_to_pay_onboarding.title',
    defaultMessage: 'Get started with Tap to Pay on iPhone',
  }),
  badge1: message({
    id: 'tillbook_app.tap_to_pay_onboarding.badge1',
    defaultMessage: 'Enable location services',
  }),
  badge2: message({
    id: 'tillbook_app.tap_to_pay_onboarding.badge2',
    defaultMessage: 'Connect your Apple ID',
  }),
  enable: message({
    id: 'tillbook_app.tap_to_pay_onboarding.enable_button',
    defaultMessage: 'Enable Tap to Pay',
  }),
  completeTitle: message({
    id: 'tillbook_app.tap_to_pay_onboarding.complete.title',
    defaultMessage: 'Tap to Pay on iPhone enabled',
  }),
  completeDescription: message({
    id: 'tillbook_app.tap_to_pay_onboarding.complete.description',
    defaultMessage: 'You can now accept contactless payments from your iPhone.',
  }),
  done: message({
    id: 'tillbook_app.tap_to_pay_onboarding.complete.done_button',
    defaultMessage: 'Done',
  }),
}

/**
 * The step texts carry their own numbers, "1." to "4.", so a list that shows them must not number
 * them again, and moving a step means editing its text. Card and wallet steps 1, 2 and 4 have
 * equal wording under separate ids: a change to one has to be repeated in the other. Step 3
 * differs, because a card is held horizontally at the top of the phone and a device just near it.
 */
export const instructionMessages = {
  introTitle: message({
    id: 'tillbook_app.tap_to_pay_instructions.intro.title',
    defaultMessage: 'Accept contactless payments with only an iPhone.',
  }),
  introDescription: message({
    id: 'tillbook_app.tap_to_pay_instructions.intro.description',
    defaultMessage:
      'With Tap to Pay on iPhone and this app, you can accept in-person contactless payments from physical debit and credit cards, Apple Pay and other digital wallets. You need no extra hardware, and it is easy, secure and private.',
  }),
  cardsTitle: message({
    id: 'tillbook_app.tap_to_pay_instructions.cards_tutorial.title',
    defaultMessage: 'How to accept contactless cards with Tap to Pay on iPhone.',
  }),
  cardsStep1: message({
    id: 'tillbook_app.tap_to_pay_instructions.cards_tutorial.step1',
    defaultMessage: '1. Open the app, enter the amount and check out with Tap to Pay on iPhone.',
  }),
  cardsStep2: message({
    id: 'tillbook_app.tap_to_pay_instructions.cards_tutorial.step2',
    defaultMessage: '2. Present your iPhone to the customer.',
  }),
  cardsStep3: message({
    id: 'tillbook_app.tap_to_pay_instructions.cards_tutorial.step3',
    defaultMessage:
      '3. Your customer holds their card horizontally at the top of your iPhone, over the contactless symbol.',
  }),
  cardsStep4: message({
    id: 'tillbook_app.tap_to_pay_instructions.cards_tutorial.step4',
    defaultMessage: '4. When you see the Done checkmark, the transaction is complete.',
  }),
  walletTitle: message({
    id: 'tillbook_app.tap_to_pay_instructions.wallet_tutorial.title',
    defaultMessage: 'How to accept Apple Pay and other digital wallets with Tap to Pay on iPhone.',
  }),
  walletStep1: message({
    id: 'tillbook_app.tap_to_pay_instructions.wallet_tutorial.step1',
    defaultMessage: '1. Open the app, enter the amount and check out with Tap to Pay on iPhone.',
  }),
  walletStep2: message({
    id: 'tillbook_app.tap_to_pay_instructions.wallet_tutorial.step2',
    defaultMessage: '2. Present your iPhone to the customer.',
  }),
  walletStep3: message({
    id: 'tillbook_app.tap_to_pay_instructions.wallet_tutorial.step3',
    defaultMessage: '3. Your customer holds their device near your iPhone, over the contactless symbol.',
  }),
  walletStep4: message({
    id: 'tillbook_app.tap_to_pay_instructions.wallet_tutorial.step4',
    defaultMessage: '4. When you see the Done checkmark, the transaction is complete.',
  }),
  pinTitle: message({
    id: 'tillbook_app.tap_to_pay_instructions.pin_tutorial.title',
    defaultMessage: 'How a customer enters their PIN with Tap to Pay on iPhone.',
  }),
  pinDescription: message({
    id: 'tillbook_app.tap_to_pay_instructions.pin_tutorial.description',
    defaultMessage:
      'The PIN screen has accessibility options with audible guidance. The customer can draw each digit on the screen, or tap once for each unit of the digit. A swipe to the right with two fingers submits the PIN.',
  }),
}
