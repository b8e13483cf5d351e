import { Component, type ReactNode } from 'react';

/** What can't be drawn costs its own place, and nothing else. Another `key` tries anew. */
export class Boundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}
