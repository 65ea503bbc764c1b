import { Component, type ReactNode } from 'react'
import { ErrorState } from './ErrorState.tsx'

export class ErrorBoundary extends Component<{ children: ReactNode }, { broken: boolean }> {
  override state = { broken: false }
  static getDerivedStateFromError = () => ({ broken: true })

  override render() {
    return this.state.broken ? <ErrorState onRetry={() => this.setState({ broken: false })} /> : this.props.children
  }
}
