import axe from 'axe-core'
import type { Page } from 'playwright-core'

/** The page counts as still when nothing in it has changed for this long. */
const stillMs = 150
/** A skeleton or a spinner never stops. */
const longestWaitMs = 1500
const attempts = 3

/** Colours that the design requires although their contrast is below 4.5:1. Each covers one pair on one screen. */
const acceptedContrasts = [
  // `text.secondary` on `background.fill` in the light theme, 4.27 to 1: the rows in the accordions.
  { path: '/settings/debug/designSandbox/containers', text: '#667691', background: '#f4f7fa' },
]

/** Throws with the rule, the elements and how to fix them if the screen has a serious or critical violation. */
export async function checkAccessibility(page: Page): Promise<void> {
  const violations = await findViolations(page)
  if (violations.length === 0) return
  throw new Error(`axe-core found accessibility violations on ${page.url()}\n\n${violations.join('\n\n')}`)
}

/**
 * The serious and critical violations that axe-core finds on the screen, one text for each rule. A text that is fading
 * in has too little contrast, and a sheet that is opening has no role yet: only what is still there after a wait counts.
 */
export async function findViolations(page: Page): Promise<string[]> {
  // A phone has no pointer. Left where it last clicked, it would dim whatever is there now.
  await page.mouse.move(-1, -1)
  await page.evaluate(axe.source)
  let violations: axe.Result[] = []
  for (let attempt = 0; attempt < attempts; attempt += 1) {
    await waitForAnimations(page)
    violations = await runAxe(page)
    if (violations.length === 0) break
  }
  return violations.map(describeViolation)
}

async function runAxe(page: Page): Promise<axe.Result[]> {
  // Frames hold the platform's web pages, which are not the app's.
  const options: axe.RunOptions = { iframes: false, resultTypes: ['violations'] }
  const violations = await page.evaluate<axe.Result[]>(
    `axe.run(${JSON.stringify(options)}).then((results) => results.violations)`,
  )
  const path = new URL(page.url()).pathname
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .map((violation) => ({ ...violation, nodes: violation.nodes.filter((node) => !isAccepted(node, path)) }))
    .filter(({ nodes }) => nodes.length > 0)
}

function isAccepted(node: axe.NodeResult, path: string): boolean {
  const colors = node.any.find(({ id }) => id === 'color-contrast')?.data as
    { fgColor?: string; bgColor?: string } | undefined
  return acceptedContrasts.some(
    (accepted) =>
      accepted.path === path && accepted.text === colors?.fgColor && accepted.background === colors.bgColor,
  )
}

/** Reanimated writes styles frame by frame; the browser's own animations change nothing in the document. */
export async function waitForAnimations(page: Page): Promise<void> {
  const readState = () =>
    page.evaluate(() => ({
      html: document.body.innerHTML,
      isAnimating: document
        .getAnimations()
        .some(
          ({ playState, effect }) => playState === 'running' && effect?.getTiming().iterations !== Infinity,
        ),
    }))
  const deadline = Date.now() + longestWaitMs
  let before = await readState()
  while (Date.now() < deadline) {
    await page.waitForTimeout(stillMs)
    const now = await readState()
    if (!now.isAnimating && now.html === before.html) return
    before = now
  }
}

function describeViolation({ id, impact, help, nodes }: axe.Result): string {
  const elements = nodes.map(({ html, failureSummary = '' }) => {
    const element = html.replace(/ (class|style)="[^"]*"/g, '').slice(0, 200)
    return `  ${element}\n${failureSummary.replace(/^\s*/gm, '    ')}`
  })
  return [`${id} (${impact}): ${help}`, ...new Set(elements)].join('\n')
}
