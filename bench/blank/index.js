/*
 * Mounts the plain baseline page with 500 texts as an Expo app of its own.
 */
import { registerRootComponent } from 'expo'
import { Plain } from './Plain'

registerRootComponent(() => <Plain texts={500} />)
