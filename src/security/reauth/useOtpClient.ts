/*
 * Finds which of a fixed list of authenticator apps can be opened on this phone, and opens the one
 * chosen. The hook returns an empty list first and fills it once every probe has settled. Results
 * are stored on the shared list, so later mounts reuse them.
 */
import { useEffect, useState } from 'react'
import { useOpenUrl } from '@/navigation/useOpenUrl'
import { links } from '@/platform/links'

export type OtpClient = { name: string; scheme: string; supported?: boolean }

// `supported` is cached, so each app is probed once per launch.
const otpClients: OtpClient[] = [
  { name: 'Google Authenticator', scheme: 'googleauthenticator://' },
  { name: 'Authy', scheme: 'authy://' },
  { name: '1Password', scheme: 'onepassword://' },
  { name: 'Microsoft Authenticator', scheme: 'msauthv2://' },
]

async function findInstalled(): Promise<OtpClient[]> {
  const probes = otpClients.map(async (client) => {
    // `??=` keeps a stored `false` too, so an app installed after its probe stays unlisted until
    // the next launch. A failed probe also counts as `false`.
    client.supported ??= await links.canOpen(client.scheme).catch(() => false)
  })
  await Promise.all(probes)
  // Keeps the order of `otpClients`, whichever probe finishes first.
  return otpClients.filter(({ supported }) => supported)
}

/** The authenticator apps on this phone. */
export function useOtpClient() {
  const [availableOtpClients, setAvailableOtpClients] = useState<OtpClient[]>([])
  const { trackUrlOpened } = useOpenUrl()
  useEffect(() => {
    let isHere = true
    void findInstalled().then((installed) => isHere && setAvailableOtpClients(installed))
    return () => {
      isHere = false
    }
  }, [])
  return {
    availableOtpClients,
    openOtpClient: async ({ scheme }: OtpClient): Promise<void> => {
      // Tracked first, so the attempt is recorded even if opening rejects, which is left to the
      // caller to handle.
      trackUrlOpened(scheme, 'external')
      await links.open(scheme)
    },
  }
}
