// Draws the clip of the assistant's promotion: `npx tsx scripts/promoVideo.ts`. Needs Chromium and ffmpeg.
// It shows no words, so that it fits every language.
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { join } from 'node:path'
import { chromium } from 'playwright-core'

const file = join(__dirname, '../src/ui/screen/Mirrel/promo/MirrelMobilePromo_v2.mp4')
const size = { width: 362, height: 257 }
/**
 * Screenshots are three times the drawing's size: 1086 by 771 pixels.
 */
const scale = 3
/**
 * 5 seconds at 30 frames make 150 frames, the last at 4.97 s. The drawing comes to rest at 3.9 s.
 */
const seconds = 5
const framesPerSecond = 30

const accent = '#533AFD'
/**
 * Heights above the axis at y = 232. The growth label covers the first two columns down to y =
 * 160, so those bars must stay below 72.
 */
const bars = [34, 46, 40, 58, 52, 70, 88]

/**
 * Holds an animation at 0 before its start and at 1 after its end. Halfway, ease gives 1 - 0.5³ =
 * 0.875.
 */
const clamp = (value: number) => Math.min(1, Math.max(0, value))
/** From 0 to 1 between two moments, slowing down towards the end. */
const ease = (time: number, start: number, end: number) =>
  1 - (1 - clamp((time - start) / (end - start))) ** 3

/**
 * The bar grows from the left and is opaque once an eighth of it shows, so its first stub fades
 * in.
 */
const line = (x: number, y: number, width: number, shown: number, fill: string) =>
  `<rect x="${x}" y="${y}" width="${width * shown}" height="7" rx="3.5" fill="${fill}" opacity="${clamp(shown * 8)}"/>`

/** Appears in place while it rises a little. */
const rising = (shown: number, content: string) =>
  `<g opacity="${shown}" transform="translate(0 ${(1 - shown) * 10})">${content}</g>`

function drawQuestion(time: number): string {
  const bubble = `<rect x="170" y="44" width="148" height="40" rx="16" fill="${accent}"/>`
  const words =
    line(184, 53, 118, ease(time, 0.5, 1), '#FFF') + line(184, 67, 70, ease(time, 0.8, 1.2), '#FFF')
  // The words start before the bubble has settled, so they share its group and rise with it.
  return rising(ease(time, 0.3, 0.7), bubble + words)
}

function drawThinking(time: number): string {
  // The second ease starts after the first has reached 1, so the difference stays between 0 and 1.
  const shown = ease(time, 1.2, 1.4) - ease(time, 1.95, 2.1)
  const dots = [0, 1, 2].map((dot) => {
    // Each dot follows the one before by 0.9 / 9 = 0.1 s. The negative half of the wave is cut
    // off, so a dot rests at 0.35.
    const pulse = 0.35 + 0.65 * Math.max(0, Math.sin((time - 1.2) * 9 - dot * 0.9))
    return `<circle cx="${52 + dot * 13}" cy="108" r="4" fill="${accent}" opacity="${pulse}"/>`
  })
  return `<g opacity="${shown}">${dots.join('')}</g>`
}

function drawAnswer(time: number): string {
  const words =
    line(44, 100, 196, ease(time, 2, 2.5), '#C9D3E0') + line(44, 114, 128, ease(time, 2.2, 2.7), '#C9D3E0')
  const columns = bars.map((height, index) => {
    // Each column starts 0.09 s after its neighbour, the last at 2.94 s.
    const grown = height * ease(time, 2.4 + index * 0.09, 3.2 + index * 0.09)
    const fill = index === bars.length - 1 ? accent : '#C4B8FF'
    // In SVG y grows downwards, so the top moves up by the grown height while the foot stays on
    // the axis.
    return `<rect x="${46 + index * 39}" y="${232 - grown}" width="26" height="${grown}" rx="5" fill="${fill}"/>`
  })
  const axis = `<rect x="44" y="232" width="${274 * ease(time, 2.2, 2.8)}" height="1.5" fill="#DCE3EC"/>`
  const growth = `<rect x="46" y="136" width="62" height="24" rx="12" fill="#D7F7E0"/>
    <path d="m57 152 7-8m-6 0h6v6" fill="none" stroke="#107A3E" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/>
    <text x="70" y="153" font-family="Inter, sans-serif" font-size="13" font-weight="600" fill="#107A3E">12%</text>`
  return words + columns.join('') + axis + rising(ease(time, 3.5, 3.9), growth)
}

/**
 * Later shapes cover earlier ones. The white card reaches to y = 284, beyond the picture, so its
 * lower corners are cut off.
 */
const drawFrame = (time: number) => `
  <svg width="${size.width}" height="${size.height}" xmlns="http://www.w3.org/2000/svg">
    <defs><linearGradient id="sky" x1="0" y1="0" x2="1" y2="1">
      <stop stop-color="${accent}"/><stop offset="1" stop-color="#A78BFF"/>
    </linearGradient></defs>
    <rect width="100%" height="100%" fill="url(#sky)"/>
    <rect x="24" y="24" width="314" height="260" rx="20" fill="#FFF"/>
    <path d="M54 40c1.4 8.6 4.4 11.6 13 13-8.6 1.4-11.6 4.4-13 13-1.4-8.6-4.4-11.6-13-13 8.6-1.4 11.6-4.4 13-13Z" fill="${accent}"/>
    ${drawQuestion(time)}${drawThinking(time)}${drawAnswer(time)}
  </svg>`

async function main(): Promise<void> {
  const browser = await chromium.launch({
    executablePath: process.env['TILLBOOK_CHROMIUM'] ?? '/usr/bin/chromium',
  })
  // Every phone plays H.264 with this pixel format. The index comes first, so that playing starts at once.
  const encoding =
    '-c:v libx264 -profile:v main -pix_fmt yuv420p -preset veryslow -crf 24 -movflags +faststart'
  // This pixel format needs even sides, so the height of 771 is cropped to 770.
  const filter = 'crop=trunc(iw/2)*2:trunc(ih/2)*2'
  const input = ['-f', 'image2pipe', '-framerate', `${framesPerSecond}`, '-i', '-']
  const ffmpeg = spawn(
    'ffmpeg',
    ['-y', '-loglevel', 'error', ...input, '-vf', filter, ...encoding.split(' '), file],
    {
      stdio: ['pipe', 'inherit', 'inherit'],
    },
  )
  // Listens from the start, so that an early end of ffmpeg is not missed while frames are drawn.
  const finished = once(ffmpeg, 'close')
  try {
    const page = await browser.newPage({ viewport: size, deviceScaleFactor: scale })
    for (let frame = 0; frame < seconds * framesPerSecond; frame++) {
      // The time comes from the frame number, not from a clock, so slow screenshots do not change
      // the speed of the clip.
      await page.setContent(`<body style="margin: 0">${drawFrame(frame / framesPerSecond)}`)
      ffmpeg.stdin.write(await page.screenshot())
    }
  } finally {
    // The end of its input tells ffmpeg to finish the file. Without it the process would wait for
    // more frames, also after an error above.
    ffmpeg.stdin.end()
    await browser.close()
  }
  const [code] = (await finished) as [number]
  // The code is null when a signal ended ffmpeg, which counts as a failure too.
  if (code !== 0) throw new Error(`ffmpeg ended with ${code}`)
}

void main().catch((error: unknown) => {
  console.error(error)
  process.exitCode = 1
})
