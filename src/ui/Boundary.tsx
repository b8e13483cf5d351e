import { Component, type ReactNode } from 'react';

interface BoundaryProps {
  /** In the place of what can't be drawn; nothing unless given. */
  fallback?: ReactNode;
  children: ReactNode;
}

/** What can't be drawn costs its own place, and nothing else. Another `key` tries anew. */
export class Boundary extends Component<BoundaryProps, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  render() {
    return this.state.hasFailed ? this.props.fallback : this.props.children;
  }
}
