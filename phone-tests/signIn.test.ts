import { Platform } from 'react-native'
import { launchApp } from './launchApp'
import { keptCookies } from './webCookies'

test('the app starts, signs in through the web view, shows home, and signs out', async () => {
  const compile = jest.fn(Reflect.construct)
  globalThis.Function = new Proxy<FunctionConstructor>(Function, { construct: compile })
  const app = await launchApp()
  await app.signIn('owner')
  expect(app.getRoute().pathname).toBe('/home')
  expect(app.screen.getAllByText('Gross volume')).not.toEqual([])
  expect(app.screen.getAllByText(/\$[\d,]+/)).not.toEqual([])
  // No schema was created before zod was told not to compile them.
  expect(compile).not.toHaveBeenCalled()

  const { headers } = app.exchanges.find(({ url }) => url.pathname === '/ajax/tillbook/account')!
  expect(headers.get('cookie')).toContain('__Host-session=')
  expect(headers.get('user-agent')).toContain(`ZorvakTillbook/1.0.0 (${Platform.OS}`)

  app.router.push('/settings/accountSwitcher')
  await app.settle()
  await app.press(app.screen.getByText('Sign out'))
  await app.press(app.screen.getAllByText('Sign out').at(-1)!)
  expect(app.screen.getByTestId('sign-in-button')).toBeTruthy()
  expect(keptCookies.size).toBe(0)
  // The installation's id lives in a module that only Android has; iOS logs that and goes on.
  const isExpected = (problem: string) => Platform.OS === 'ios' && problem.includes('skipping LSID')
  expect(app.takeProblems().filter((problem) => !isExpected(problem))).toEqual([])
  await app.close()
})
