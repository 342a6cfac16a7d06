/*
 * Runs the overrides screen against the real override store, with two accounts and a flag the
 * server has on.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { getOverridesForAccount, setFlagOverride } from '@/session/access/flagOverrides'
import { renderScreen } from '@/testing/renderScreen'

const flag = 'ivro_feedback_button_enabled'

test('only a value that differs from the server’s is stored, and clearing spares other accounts', async () => {
  await setFlagOverride('acct_other', flag, true)
  // This flag has no row on the screen but still counts, hence the 2 below.
  await setFlagOverride('acct_test', 'not_in_the_catalogue', true)
  await renderScreen('/settings/debug/featureFlags', { flags: [flag] })
  // In capitals, to show that the filter ignores case.
  fireEvent.changeText(await screen.findByPlaceholderText('Filter flags...'), 'IVRO_FEEDBACK_BUTTON')
  const toggle = (value: boolean) =>
    fireEvent(screen.getByTestId(`flag-switch-${flag}`), 'valueChange', value)

  toggle(false)
  expect(screen.getByText('Clear all overrides (2)')).toBeTruthy()
  // Equals the server's value again, so the stored override is removed instead of becoming true.
  toggle(true)
  expect(getOverridesForAccount('acct_test')).toEqual({ not_in_the_catalogue: true })

  fireEvent.press(screen.getByText('Clear all overrides (1)'))
  expect(getOverridesForAccount('acct_test')).toEqual({})
  expect(getOverridesForAccount('acct_other')).toEqual({ [flag]: true })
})
