/*
 * Registers the same route tests with that flag off at sign-in.
 */
import { testEveryRoute } from './testEveryRoute'

testEveryRoute('classic')
