// Never run or imported. The type check fails here when one of these mistakes starts to compile.
import { z } from 'zod'
import { amountParam } from './amountParam'
import { uncheckedHref } from './href'
import { detailHref, pathToDetail, pathToList } from './paths'
import type { RedirectTo } from './RedirectTo'
import type { RouteOwner } from './routeOwner'
import { router } from './router'
import type { Flow } from './useFlow'
import { openDetail } from './openDetail'
import { useParsedRouteParams, useRouteParams } from './useRouteParams'

export function writeAddresses(owner: RouteOwner, text: string, redirect: typeof RedirectTo, flow: Flow) {
  const pathname = pathToDetail(owner, 'payment')
  router.push('/settings')
  router.push({ pathname, params: { paymentId: 'pi_1', amount: 5 } })
  router.push(uncheckedHref(text))

  // @ts-expect-error: no such route
  router.push('/setings')
  // @ts-expect-error: no such route
  router.navigate({ pathname: '/setings' })
  // @ts-expect-error: the route is not in this group
  router.replace('/(signedOut)/settings')
  // @ts-expect-error: any text
  router.dismissTo(text)
  // @ts-expect-error: no such route
  redirect({ path: '/hom' })
  // @ts-expect-error: no such step
  flow.showResult('/refund/succes')
  // @ts-expect-error: only the balances tab has this list
  router.push(pathToList(owner, 'activity'))
  // @ts-expect-error: not every stack has this detail
  router.push({ pathname: pathToDetail(owner, 'activity'), params: { activityId: 'fl_1' } })

  // @ts-expect-error: the brackets are not filled
  router.push(pathname)
  // @ts-expect-error: the id of another kind
  router.push({ pathname, params: { payoutId: 'po_1' } })
  // @ts-expect-error: a misspelt parameter
  router.push({ pathname, params: { paymentId: 'pi_1', amuont: 5 } })
  // @ts-expect-error: a misspelt parameter in a spread
  router.push({ pathname, params: { paymentId: 'pi_1', ...(text ? { amuont: 5 } : {}) } })
  // @ts-expect-error: `params` itself is misspelt
  router.push({ pathname: '/createPayout', parms: { currency: 'usd' } })
  // @ts-expect-error: the route takes no parameters
  router.push({ pathname: '/settings', params: { source: 'home' } })
  // @ts-expect-error: a required parameter is missing
  router.push('/settings/inAppBrowser')
  // @ts-expect-error: a misspelt parameter
  detailHref(owner, 'payment', 'pi_1', { amuont: 5 })
  // @ts-expect-error: a misspelt parameter
  router.setParams<'/home'>({ deeplinkDetail: undefined })
  // @ts-expect-error: the route is not named
  router.setParams({ deepLinkDetail: undefined })
}

export function useParams(show: (value: string | number | undefined) => void) {
  const payment = '*/payment/[paymentId]'
  show(useRouteParams(payment).paymentId)
  show(useParsedRouteParams(payment, z.object({ amount: amountParam }))?.amount)

  // @ts-expect-error: no such route
  useRouteParams('*/payment/[id]')
  // @ts-expect-error: a misspelt parameter
  show(useRouteParams(payment).paymentID)
  // @ts-expect-error: a misspelt parameter
  useParsedRouteParams(payment, z.object({ paymentId: z.string(), amuont: z.string().optional() }))
  // @ts-expect-error: a misspelt parameter
  openDetail('payment', { paymentId: 'pi_1', amuont: 5 })
}
