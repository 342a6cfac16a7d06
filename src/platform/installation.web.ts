import type { Installation } from './installation.types'

const key = 'tillbook-installed-at'

/** On the web, the first visit counts as the install. Removing the entry simulates a reinstall that keeps secrets. */
export const installation: Installation = {
  async getTime() {
    const known = window.localStorage.getItem(key)
    if (known) return new Date(known)
    const now = new Date()
    window.localStorage.setItem(key, now.toISOString())
    return now
  },
}
