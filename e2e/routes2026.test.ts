/*
 * Calls `openEveryRoute` for the second entry of `looks` alone.
 */
import { openEveryRoute } from './openEveryRoute'
import { looks } from './walk'

openEveryRoute(looks[1])
