import { Component, type ReactNode } from 'react';

interface Props {
  /** The record that is drawn. Another one is tried afresh. */
  of?: unknown;
  /** For what was asked for, and can't just stay away. */
  onFailure?: (error: unknown) => void;
  children: ReactNode;
}

interface State {
  failed: boolean;
  of?: unknown;
}

/** Leaves out what can't be drawn: one bad record costs its own place, not the whole screen. */
export class Contained extends Component<Props, State> {
  state: State = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  static getDerivedStateFromProps = ({ of }: Props, last: State): State | null => (of === last.of ? null : { failed: false, of });

  componentDidCatch(error: unknown) {
    console.error('Left out, since it could not be drawn:', error);
    this.props.onFailure?.(error);
  }

  render() {
    return this.state.failed ? null : this.props.children;
  }
}
