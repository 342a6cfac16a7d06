/*
 * Registers the route tests with the new interface's flag on at sign-in.
 */
import { testEveryRoute } from './testEveryRoute'

testEveryRoute('2026')
