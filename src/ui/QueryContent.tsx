import type { UseQueryResult } from '@tanstack/react-query'
import { type ReactNode, useState } from 'react'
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
  /** The player has tapped "Try again". While the app tries by itself, the error stays. */
  const [isRetrying, setIsRetrying] = useState(false)
  if (query.data !== undefined) return children(query.data)
  if (!query.isError || isRetrying) return placeholder
  const retry = () => {
    setIsRetrying(true)
    void query.refetch().finally(() => setIsRetrying(false))
  }
  return <ErrorState title={errorTitle} message={errorText(query.error)} onRetry={retry} />
}

function errorText(error: unknown): UiText {
  return error instanceof SiteError ? error.text : 'Failed to load data!'
}
