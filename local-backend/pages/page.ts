import { toMajorUnits } from '../ledger/exchangeRates'

/** The layout of every web page that the app opens. It follows the color scheme unless `look` is 'light'. */
export function page(title: string, body: string, script = '', look: 'any' | 'light' = 'any'): string {
  return `<!doctype html>
<html lang="en" class="${look}">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escape(title)}</title>
<style>
  :root { color-scheme: light; --ink: #1a1b25; --quiet: #596171; --line: #d8dee4; --accent: #533afd; --ground: #fff; --bad: #b3093c }
  @media (prefers-color-scheme: dark) { .any { color-scheme: dark; --ink: #f5f6f8; --quiet: #a3acba; --line: #3c4257; --accent: #9a8cff; --ground: #14171d; --bad: #ff8fa8 } }
  body { margin: 0; padding: 32px 24px; font: 16px/1.5 Inter, system-ui, sans-serif; color: var(--ink); background: var(--ground) }
  h1 { font-size: 24px; line-height: 32px; margin: 0 0 8px; letter-spacing: -.01em }
  p { color: var(--quiet); margin: 0 0 24px }
  label { display: block; font-size: 14px; font-weight: 500; margin: 16px 0 6px }
  input { box-sizing: border-box; width: 100%; font: inherit; color: inherit; background: transparent; padding: 11px 12px; border: 1px solid var(--line); border-radius: 8px }
  input:focus-visible, button:focus-visible, a:focus-visible { outline: 2px solid var(--accent); outline-offset: 2px }
  button { width: 100%; min-height: 48px; margin-top: 24px; font: inherit; font-weight: 600; color: var(--onAccent, var(--ground)); background: var(--accent); border: 0; border-radius: 24px; cursor: pointer }
  a { color: var(--link, var(--accent)) }
  [role=alert] { color: var(--bad); min-height: 24px; margin: 16px 0 0 }
</style>
${body}
<script>${script}</script>
</html>`
}

/** From minor units. */
export const moneyText = (amount: number, currency: string) =>
  new Intl.NumberFormat('en-US', { style: 'currency', currency }).format(toMajorUnits(amount, currency))

export const escape = (text: string) => text.replace(/[&<>"']/g, (letter) => `&#${letter.charCodeAt(0)};`)

/**
 * A script that posts messages to the app: through the phone's web view or, in a browser, to the iframe's parent.
 * In an iframe it also posts the page's URL, which the parent cannot read across origins.
 */
export const tellApp = (appOrigin: string) => `
const tellApp = (name, message = '', more = {}) => {
  const text = { name, message: typeof message === 'string' ? message : JSON.stringify(message), ...more }
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(JSON.stringify(text))
  else if (window.parent !== window) window.parent.postMessage(text, ${JSON.stringify(appOrigin)})
}
if (window.parent !== window) tellApp('frame_location', location.href)`

/**
 * A script that defines `listenToApp(name, handle)`. Android's web view dispatches messages on `document` without
 * bubbling, so `window` has to capture them.
 */
export const listenToApp = (appOrigin: string) => `
const listenToApp = (wanted, handle) => window.addEventListener('message', ({ data, origin }) => {
  if (origin !== ${JSON.stringify(appOrigin)} && !window.ReactNativeWebView) return
  const { name, payload } = typeof data === 'string' ? JSON.parse(data) : data
  if (name === wanted) handle(payload)
}, { capture: true })`
