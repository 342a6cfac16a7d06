/*
 * Renders the view with a token that carries a single entry: an ordinary permission has to give
 * the text about missing rights, `token_network_error` the general failure.
 */
import { screen } from '@testing-library/react-native'
import { renderScreen } from '@/testing/renderScreen'
import { getAccountVerifiedToken } from '@/transport/tokens/tokenFactories'
import { NoAccessView } from './NoAccessView'

test.each([
  ['a missing right', 'Query_other', "You don't have permission to do this"],
  ['a lost connection', 'token_network_error', 'Something went wrong'],
])('tells %s', async (_case, permission, title) => {
  await renderScreen(<NoAccessView token={getAccountVerifiedToken([permission], 'wksp_test')} />)
  expect(await screen.findByText(title)).toBeOnTheScreen()
})
