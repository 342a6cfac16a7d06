/*
 * Starts the local backend on the ports given in the environment, then prints the app's address
 * and the login of one persona. The persona comes from the command line and is settled before the
 * server starts, so a wrong name ends the run early.
 */
import { addScenario } from './auth/sessions'
import type { Persona } from './seed/scenario'
import { startBackend } from './server'

/** `--as empty` and the like choose whose login is offered; everyone else can sign in too. */
const personas: Record<string, Persona> = {
  owner: 'owner',
  analyst: 'analyst',
  'card-holder': 'cardHolder',
  empty: 'newcomer',
  large: 'marketOwner',
  staff: 'staff',
}

async function main(): Promise<void> {
  // Without `--as`, indexOf gives -1 and this reads argv[0], which is why the next line checks for
  // the flag again.
  const wanted = process.argv[process.argv.indexOf('--as') + 1] ?? 'owner'
  const persona = process.argv.includes('--as') ? personas[wanted] : 'owner'
  if (!persona)
    throw new Error(`No persona is called "${wanted}". Choose one of: ${Object.keys(personas).join(', ')}`)
  const port = Number(process.env['BACKEND_PORT'] ?? 8081)
  const pagesPort = Number(process.env['PAGES_PORT'] ?? 0)
  const { addresses } = await startBackend({ port, pagesPort, publicAddress: process.env['PUBLIC_ADDRESS'] })
  const { email, password } = addScenario()[persona]
  console.log(`
Tillbook      ${addresses.app}
Sign in with  ${email}   ${password}
Make it fail  ${addresses.app}/_control
`)
}

// Setting exitCode rather than calling exit lets pending output be written first.
main().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error)
  process.exitCode = 1
})
