import type { RouteOwner } from './routeOwner'
import type { RouteQueries } from './routeQueries'
import type { RouteTree } from './routeTree.generated'

type Route = keyof RouteTree

/** Any route's path, with or without its groups, its brackets unfilled. */
export type RoutePath = RouteTree[Route]

type SharedName<R> = R extends `/${RouteOwner}/${infer Rest}` ? `*/${Rest}` : never

/** A route's path without its groups. For a screen that several stacks share, a star replaces the first segment. */
export type RouteName = Route | SharedName<Route>

/** Fails to compile when `RouteQueries` lists a route that does not exist. */
type Existing<Name extends RouteName> = Name
type ListedName = Existing<keyof RouteQueries>

type Query<Name> = Name extends ListedName
  ? RouteQueries[Name]
  : [Extract<SharedName<Name>, ListedName>] extends [never]
    ? unknown
    : RouteQueries[Extract<SharedName<Name>, ListedName>]

type PathParam<Path> = Path extends `${string}[${infer Name}]${infer Rest}` ? Name | PathParam<Rest> : never

/** A route's params: those in its path's brackets, and those in `RouteQueries`. */
export type RouteParams<Name extends RouteName> = Name extends unknown
  ? Flatten<Record<PathParam<Name>, string> & Query<Name>>
  : never

type Flatten<T> = { [Key in keyof T]: T[Key] } & {}

type HrefOf<R extends Route> =
  object extends RouteParams<R>
    ? RouteTree[R] | { pathname: RouteTree[R]; params?: RouteParams<R> }
    : { pathname: RouteTree[R]; params: RouteParams<R> }

type RouteHref = { [R in Route]: HrefOf<R> }[Route]

/** The path of a route that needs no parameters. */
export type StaticPath = Extract<RouteHref, string>

declare const unchecked: unique symbol
type UncheckedHref = { [unchecked]: true }

/**
 * A navigation target: a route's path, with or without its groups, or an object whose params fill the path's brackets
 * and reach the screen as strings.
 */
export type Href = RouteHref | UncheckedHref

/**
 * The only way to navigate to a URL that is not known until run time, such as a deep link. It may be relative or have a
 * query. Nothing is checked here: validate it first.
 */
export function uncheckedHref(
  address: string | { pathname: string; params?: Record<string, string | undefined> },
): UncheckedHref {
  return address as unknown as UncheckedHref
}

type RouteOfPath = { [R in Route as RouteTree[R]]: R }

type KeysOf<T> = T extends unknown ? keyof T : never

type UnknownParam<To> = To extends { pathname: infer Path extends RoutePath; params?: infer Given }
  ? Exclude<KeysOf<Given>, KeysOf<RouteParams<RouteOfPath[Path]>>> | Exclude<keyof To, 'pathname' | 'params'>
  : never

/**
 * An `Href` as a function's argument. TypeScript reports an unknown key only where it is written out in the call; this
 * also finds one that comes from a spread or a variable.
 */
export type CheckedHref<To> = [To] extends [Href]
  ? [UnknownParam<To>] extends [never]
    ? To
    : To & { 'the route takes no such parameter': UnknownParam<To> }
  : Href
