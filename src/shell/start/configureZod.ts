import { config } from 'zod'

// A schema decides when it is created whether its first use compiles it, which pays off only from about a thousand
// records on.
config({ jitless: true })
