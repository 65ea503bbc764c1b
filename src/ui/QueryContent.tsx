import type { UseQueryResult } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import type { UiText } from '@/locales/keys.ts'
import { SiteError } from '@/services/siteErrors.ts'
import { ErrorState } from './ErrorState.tsx'
import { LoadingState } from './LoadingState.tsx'

interface Props<T> {
  query: UseQueryResult<T>
  children: (data: T) => ReactNode
  /** Should be as large as the content. Use `null` if the content is often empty. */
  placeholder?: ReactNode
  /** The subject of an error, if other content shows beside it. */
  errorTitle?: UiText
}

export function QueryContent<T>({ query, children, placeholder = <LoadingState />, errorTitle }: Props<T>) {
  if (query.data !== undefined) return children(query.data)
  if (query.isFetching || !query.isError) return placeholder
  return <ErrorState title={errorTitle} message={errorText(query.error)} onRetry={() => void query.refetch()} />
}

function errorText(error: unknown): UiText {
  return error instanceof SiteError ? error.text : 'Failed to load data!'
}
