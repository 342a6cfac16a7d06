export const REQUEST_SOURCE_HEADER = 'x-request-source'

export type RequestSource = {
  service: string
  project: string
  component: string
  operation?: string
  is_prefetch?: boolean
  boundary_view_token?: string
}

const unknown = '<unknown>'

type Source = { service?: string; project?: string; component?: string; operation?: string }

/** Identifies the part of the app that sends a request, for the backend's logs and our own reports. */
export const getRequestSourceInformation = ({
  service,
  project,
  component,
  operation,
}: Source): RequestSource => ({
  service: service ?? unknown,
  project: project ?? unknown,
  component: component ?? unknown,
  ...(operation && { operation }),
})

export function getRequestSourceHeader(source: RequestSource): string {
  return Object.entries(source)
    .filter(([, value]) => value !== unknown)
    .map(([name, value]) => `${name}=${JSON.stringify(String(value))}`)
    .join('; ')
}
