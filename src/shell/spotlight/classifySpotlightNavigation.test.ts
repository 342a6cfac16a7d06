/*
 * Runs the classifier on hand-made stack states, one per table row, and compares its verdict. The
 * rows cover the watched route on top, covered, replaced, absent, and an index outside the stack.
 */
import { classifySpotlightNavigation, type StackState } from './classifySpotlightNavigation'

/**
 * The last name is on top, and each key is the name plus "-1". A previous key of "(root)-0"
 * therefore stands for an earlier instance of the same route, while undefined means that none was
 * seen yet.
 */
const stack = (...names: string[]): StackState => ({
  index: names.length - 1,
  routes: names.map((name) => ({ name, key: `${name}-1` })),
})

test.each([
  ['the tabs are on top', stack('(root)'), '(root)', undefined, false, 'retained'],
  ['a flow lies over the tabs', stack('(root)', 'createPayment'), '(root)', '(root)-1', false, 'departed'],
  ['the tabs were replaced by new ones', stack('(root)'), '(root)', '(root)-0', false, 'departed'],
  [
    'the settings lie over the tabs',
    stack('(merchant_root)', 'settings'),
    '(merchant_root)',
    undefined,
    true,
    'departed',
  ],
  [
    'someone proves who they are',
    stack('(merchant_root)', 'reauthentication'),
    '(merchant_root)',
    undefined,
    true,
    'retained',
  ],
  [
    'the proof is done',
    stack('(merchant_root)', 'reauthentication'),
    '(merchant_root)',
    undefined,
    false,
    'departed',
  ],
  ['there are no tabs', stack('(cardholder_root)'), '(merchant_root)', undefined, false, 'departed'],
  ['nothing is on top', { ...stack('(root)'), index: 3 }, '(root)', undefined, false, 'departed'],
] as const)(
  'the guided tour at home, when %s',
  (_situation, state, root, previousKey, isReauthActive, expected) => {
    expect(classifySpotlightNavigation(state, root, previousKey, isReauthActive)).toBe(expected)
  },
)
