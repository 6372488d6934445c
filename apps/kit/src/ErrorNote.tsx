import { Component, type ReactNode } from 'react';

interface Props {
  children: ReactNode;
}

/** Error boundary that renders a demo's error in place of the demo. */
export class ErrorNote extends Component<Props, { error?: unknown }> {
  override state: { error?: unknown } = {};

  static getDerivedStateFromError(error: unknown) {
    return { error };
  }

  override render() {
    const { error } = this.state;
    return error === undefined ? this.props.children : <pre role="alert">{String(error)}</pre>;
  }
}
