import { addBusiness } from './people/registry'
import { startBackend } from './server'

async function main(): Promise<void> {
  const port = Number(process.env['BACKEND_PORT'] ?? 8081)
  const { addresses } = await startBackend({ port, publicAddress: process.env['PUBLIC_ADDRESS'] })
  const { owner } = addBusiness('believable')
  console.log(
    `Tillbook runs at ${addresses.app}\nSign in with ${owner.email} and the password "${owner.password}"`,
  )
}

void main()
