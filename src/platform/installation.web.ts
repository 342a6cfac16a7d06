import type { Installation } from './installation.types'

const key = 'tillbook-installed-at'

/** A browser installs nothing. The first visit counts; taking the entry away is a reinstall that keeps the secrets. */
export const installation: Installation = {
  async getTime() {
    const known = window.localStorage.getItem(key)
    if (known) return new Date(known)
    const now = new Date()
    window.localStorage.setItem(key, now.toISOString())
    return now
  },
}
