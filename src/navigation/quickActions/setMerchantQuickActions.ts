import type { IntlObject } from '@wisp/intl'

// Placeholder: launcher shortcuts are still to come.
export async function setMerchantQuickActions(_intl: IntlObject): Promise<void> {}
