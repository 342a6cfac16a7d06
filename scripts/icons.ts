// Generates the images in assets/ from the logo: `npm run icons`.
import { join } from 'node:path'
import { chromium } from 'playwright-core'
import app from '../app.json'
import { logoLetters } from '../src/ui/kit/splash/logoLetters'

const side = 1024
const wordmark = { path: logoLetters.join(''), centre: { x: 74.5, y: 16 } }
const initial = { path: logoLetters[0], centre: { x: 10.5, y: 16 } }

/** `span` is the image's side length in the logo's own units. */
const pictures = [
  { file: 'icon.png', ...initial, span: 52, background: app.expo.android.adaptiveIcon.backgroundColor },
  // Launchers show the middle two thirds, cropped to their own shape.
  { file: 'adaptive-icon.png', ...initial, span: 78, background: 'none' },
  // Android crops the splash to a circle of diameter 192, which is why app.json makes it narrower there.
  { file: 'splash.png', ...wordmark, span: 149, background: 'none' },
]

async function main(): Promise<void> {
  const browser = await chromium.launch({
    executablePath: process.env['TILLBOOK_CHROMIUM'] ?? '/usr/bin/chromium',
  })
  try {
    const page = await browser.newPage({ viewport: { width: side, height: side } })
    for (const { file, path, centre, span, background } of pictures) {
      await page.setContent(`<body style="margin: 0; background: ${background}">
        <svg display="block" viewBox="${centre.x - span / 2} ${centre.y - span / 2} ${span} ${span}">
          <path d="${path}" fill="none" stroke="white" stroke-width="4" stroke-linecap="round" stroke-linejoin="round" />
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
