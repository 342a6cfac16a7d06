/*
 * Checks the real files under the app folder against the router: each address must lead to its own
 * screen, and an unknown one to home. The file names become a route map in which layouts keep
 * their real settings and screens are stubs, so no screen's own code runs. The first test turns
 * each file name into an address and resolves it back, and the second renders a redirect and reads
 * which stub is shown.
 */
import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import { Stack, useIsFocused } from 'expo-router'
import { getNavigateAction } from 'expo-router/build/global-state/getNavigationAction'
import { Tabs } from 'expo-router/js-tabs'
import { act, renderRouter, screen } from 'expo-router/testing-library'
import type { ReactElement } from 'react'
import { Text } from 'react-native'

type Route = { default: () => ReactElement | null; unstable_settings?: { initialRouteName?: string } }

const root = join(__dirname, '../../app')
/**
 * Files ending in ".ios.tsx" are dropped because only ".tsx" is cut off, so "x.ios" would
 * otherwise count as a route of its own.
 */
const files = readdirSync(root, { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.tsx') && !file.endsWith('.ios.tsx'))
  .map((file) => file.replace(/\.tsx$/, ''))
const loadRoute = (file: string) => jest.requireActual<Route>(join(root, file))
const isLayout = (file: string) => file.endsWith('_layout')

/** Keeps the real route tree and its settings, but each screen renders only its file name. */
function makeRoute(file: string): Route {
  if (!isLayout(file)) {
    return {
      // Screens lower in a stack stay mounted. Without the focus check, several texts could carry
      // the same test ID and getByTestId would throw.
      default: function Screen() {
        return useIsFocused() ? <Text testID="shown">{file}</Text> : null
      },
    }
  }
  // The root layout is not loaded, so its start-up code does not run here. A layout without
  // settings gives undefined, which both spreads below accept.
  const settings = file === '_layout' ? {} : loadRoute(file).unstable_settings
  const Navigator = file.endsWith('(root)/_layout') ? Tabs : Stack
  return { default: () => <Navigator {...settings} />, ...(settings && { unstable_settings: settings }) }
}

const routes: Record<string, Route> = Object.fromEntries(files.map((file) => [file, makeRoute(file)]))

type Step = { screen?: string; params?: Step }

/** The file whose screen the router would show. */
function resolve(address: string): string {
  // The payload nests one level per navigator, so the names joined from the outside in give back
  // the file name.
  const { name, params } = getNavigateAction(address, {})!.payload
  const names = [name]
  for (let step = params as Step | undefined; step?.screen; step = step.params) names.push(step.screen)
  return names.join('/')
}

test('every path resolves to its own screen', () => {
  renderRouter(routes, { initialUrl: '/intro' })
  const screens = files.filter((file) => !isLayout(file) && !file.endsWith('+not-found') && file !== 'intro')
  // "a/[id]/index" becomes "/a/id_1": the index ending goes, and the parameter gets a made-up
  // value.
  const getAddress = (file: string) => `/${file.replace(/\/?index$/, '').replaceAll(/\[(\w+)\]/g, '$1_1')}`
  // Comparing the list of wrong files with an empty one makes a failure name each of them.
  expect(screens.filter((file) => resolve(getAddress(file)) !== file)).toEqual([])

  // Paths are also used without their groups. Only "/cards" is ambiguous: it resolves to the merchants' tab, which
  // cardholders do not have, so they still end up on their only screen.
  const withoutGroups = (file: string) => getAddress(file).replaceAll(/\([^)]*\)\//g, '')
  const shared = '(signedIn)/(cardholder_root)/cards/index'
  expect(screens.filter((file) => resolve(withoutGroups(file)) !== file)).toEqual([shared])
})

test('an unknown path redirects to home', async () => {
  const notFound = '(signedIn)/+not-found'
  const address = '/recentActivity/paymentLink/1'
  // The not-found screen is the real one, since its redirect is what the test is about.
  renderRouter({ ...routes, [notFound]: loadRoute(notFound) }, { initialUrl: address })
  // Lets the redirect finish before the screen is read.
  await act(async () => undefined)
  expect(screen.getByTestId('shown').props.children).toBe('(signedIn)/(merchant_root)/(root)/home/index')
})
