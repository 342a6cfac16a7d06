// Generates the images in assets/ from the logo and a few icons: `npm run icons`.
import { join } from 'node:path'
import { chromium } from 'playwright-core'
import app from '../app.json'
import { logoLetters } from '../src/ui/kit/splash/logoLetters'

const wordmark = { path: logoLetters.join(''), centre: { x: 74.5, y: 16 } }
const initial = { path: logoLetters[0], centre: { x: 10.5, y: 16 } }

/** A line icon on the app's grid of 24. Android cuts a coloured circle around it; iOS uses only its shape. */
function shortcut(name: string, path: string): Picture[] {
  const picture = { path, centre: { x: 12, y: 12 }, background: 'none', stroke: 1.75 }
  return [
    { ...picture, file: `shortcut-${name}.png`, span: 54 },
    // At three times the 35 points that iOS asks for.
    { ...picture, file: `shortcut-${name}-ios.png`, span: 28, side: 105 },
  ]
}

type Picture = {
  file: string
  path: string | undefined
  centre: { x: number; y: number }
  /** The image's side length in the path's own units. */
  span: number
  background: string
  stroke?: number
  /** In pixels. */
  side?: number
}

const pictures: Picture[] = [
  { file: 'icon.png', ...initial, span: 52, background: app.expo.android.adaptiveIcon.backgroundColor },
  // Launchers show the middle two thirds, cropped to their own shape.
  { file: 'adaptive-icon.png', ...initial, span: 78, background: 'none' },
  // Android crops the splash to a circle of diameter 192, which is why app.json makes it narrower there.
  { file: 'splash.png', ...wordmark, span: 149, background: 'none' },
  // Android uses only its shape, in the status bar.
  { file: 'notification-icon.png', ...initial, span: 32, background: 'none' },
  ...shortcut(
    'wallet',
    'M17.5 8V6a2 2 0 0 0-2-2H6a2.2 2.2 0 0 0-2.2 2.2v11.3A2.5 2.5 0 0 0 6.3 20h11.4a2.5 2.5 0 0 0 2.5-2.5v-7A2.5 2.5 0 0 0 17.7 8H6a2 2 0 0 1-2-1.4M15.6 14h1',
  ),
  ...shortcut(
    'customer',
    'M12 11.7a4.1 4.1 0 1 0 0-8.2 4.1 4.1 0 0 0 0 8.2ZM4.5 20.3c.6-3.5 3.6-5.8 7.5-5.8s6.9 2.3 7.5 5.8',
  ),
  ...shortcut(
    'home',
    'M5 10.2v7.6a2.2 2.2 0 0 0 2.2 2.2h9.6a2.2 2.2 0 0 0 2.2-2.2v-7.6M3.5 11.3l7.1-6.5a2.1 2.1 0 0 1 2.8 0l7.1 6.5M12 15.8V20',
  ),
]

async function main(): Promise<void> {
  const browser = await chromium.launch({
    executablePath: process.env['TILLBOOK_CHROMIUM'] ?? '/usr/bin/chromium',
  })
  try {
    const page = await browser.newPage()
    for (const { file, path, centre, span, background, stroke = 4, side = 1024 } of pictures) {
      await page.setViewportSize({ width: side, height: side })
      await page.setContent(`<body style="margin: 0; background: ${background}">
        <svg display="block" viewBox="${centre.x - span / 2} ${centre.y - span / 2} ${span} ${span}">
          <path d="${path}" fill="none" stroke="white" stroke-width="${stroke}" stroke-linecap="round" stroke-linejoin="round" />
        </svg>`)
      await page.screenshot({ path: join(__dirname, '../assets', file), omitBackground: true })
    }
  } finally {
    await browser.close()
  }
}

main().catch((error: unknown) => {
  console.error(error)
  process.exitCode = 1
})
