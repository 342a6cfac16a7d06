// Takes the picture in the README: `npm run screenshot`, after `npm run e2e` has built the app.
import { join } from 'node:path'
import { signIn, startWalk } from '../e2e/walk'

async function main(): Promise<void> {
  const walk = await startWalk({ deviceScaleFactor: 2 })
  try {
    await signIn(walk)
    await walk.page.getByRole('tab').first().waitFor()
    await walk.page.waitForLoadState('networkidle')
    await walk.page.screenshot({ path: join(__dirname, '../docs/home.png') })
  } finally {
    await walk.close()
  }
}

main().catch((error: unknown) => {
  console.error(error)
  process.exitCode = 1
})
