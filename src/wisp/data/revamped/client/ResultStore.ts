import type { DocumentNode } from '@apollo/client'
import { numberOf } from '../../client/links/operationKey'
import { setQuietTimeout } from '../../client/setQuietTimeout'
import { getRootFields, isPrivateDocument } from '../../readDocument'
import { addTypename } from '../addTypename'
import { stringifyGraphQlVars } from '../stringifyGraphQlVars'
import type { MemoryCache } from './MemoryCache'
import { RENDERING_MS } from './renderingTime'
import { type Answer, StoredResult } from './StoredResult'

type Variables = Record<string, unknown> | undefined

/** The results of Suspense queries. Each is evicted after a period without use. */
export class ResultStore {
  private readonly results = new Map<string, StoredResult>()

  constructor(
    private readonly cache: MemoryCache,
    private readonly staleTime: number,
  ) {}

  get(document: DocumentNode, variables: Variables): StoredResult {
    const key = `${numberOf(document)}:${stringifyGraphQlVars(variables)}`
    const known = this.results.get(key)
    if (known) return known
    const result = new StoredResult(document, variables, this.cache, (isUsed) => {
      if (isUsed) this.results.set(key, result)
      else this.forgetUnused(key, result)
    })
    this.results.set(key, result)
    return result
  }

  isFresh(document: DocumentNode, variables: Variables): boolean {
    return !this.get(document, variables).isOlderThan(this.staleTime)
  }

  /** Stores the response for one part of a root query. */
  setFetchingResults(document: DocumentNode, variables: Variables, answer: Answer): void {
    this.get(document, variables).settle(answer)
  }

  /** Evicts unused results now and expires those in use, to be evicted on unmount. Loading ones are refetched. */
  reset(): void {
    for (const [key, result] of this.results) {
      if (result.isLoading) continue
      if (!result.isUsed) this.results.delete(key)
      result.expire()
    }
  }

  /** Refetches the results of these documents that have mounted readers. */
  async refetch(documents: readonly DocumentNode[]): Promise<void> {
    const wanted = new Set(documents.map(addTypename))
    await this.reload((result) => wanted.has(result.document))
  }

  /** Refetches the results that select any of these root fields and have mounted readers. */
  async refetchFields(fields: readonly string[]): Promise<void> {
    await this.reload((result) => reads(result, fields))
  }

  /** Evicts the results that select any of these root fields, unless they are in use or loading. */
  forget(fields: readonly string[]): void {
    for (const [key, result] of this.results)
      if (!result.isUsed && !result.isLoading && reads(result, fields)) this.results.delete(key)
  }

  private async reload(isWanted: (result: StoredResult) => boolean): Promise<void> {
    const wanted = [...this.results.values()].filter(isWanted)
    await Promise.all(wanted.map(async (result) => result.reload?.()))
  }

  /** Schedules eviction of an unused result. Errors and private results are kept only long enough to be rendered. */
  private forgetUnused(key: string, result: StoredResult): void {
    const forget = () => {
      if (!result.isUsed && !result.isAwaited && this.results.get(key) === result) this.results.delete(key)
    }
    const isBrief = result.getCurrentResult().errors !== null || isPrivateDocument(result.document)
    result.stopForgetting()
    if (!isBrief && result.isOlderThan(this.staleTime)) forget()
    else result.stopForgetting = setQuietTimeout(forget, isBrief ? RENDERING_MS : this.staleTime)
  }
}

const reads = ({ document }: StoredResult, fields: readonly string[]) =>
  getRootFields(document).some(({ name }) => fields.includes(name.value))
