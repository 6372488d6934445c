import { Component, type ReactNode } from 'react';

interface Props {
  children: ReactNode;
}

/** Shows the error of a demo in its place. */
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
