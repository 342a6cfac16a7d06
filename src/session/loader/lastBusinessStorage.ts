import { z } from 'zod'
import { createUserStorage } from '@/storage/createUserStorage'

/** The business that was open last. A new session on the server begins in another, and so would the next start. */
export const lastBusinessStorage = createUserStorage('last_business', z.string())
