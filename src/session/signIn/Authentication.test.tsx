import { screen } from '@testing-library/react-native'
import { renderScreen } from '@/testing/renderScreen'
import { findWebPage } from '@/testing/webPage'
import { Authentication } from './Authentication'

test('a page whose process Android has ended is loaded in a new view', async () => {
  await renderScreen(<Authentication type="signIn" />, { at: '/home' })
  const page = await findWebPage('sign-in-page')
  const getView = () => screen.getByTestId('sign-in-page', { includeHiddenElements: true })
  const dead = getView()
  page.endProcess()
  expect(getView()).not.toBe(dead)
})
