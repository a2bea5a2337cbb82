import { Component, type ReactNode } from 'react';
import { Notice } from '../component/UI/page/Notice';

interface State {
  failed: boolean;
}

/** What can't be drawn, or whose code doesn't arrive, says so: a screen inside the app, or all of it. */
export class ScreenBoundary extends Component<{ children: ReactNode }, State> {
  state: State = { failed: false };

  static getDerivedStateFromError = (): State => ({ failed: true });

  componentDidCatch(error: unknown) {
    console.error('This could not be drawn:', error);
  }

  render() {
    if (!this.state.failed) return this.props.children;
    const retry = () => this.setState({ failed: false });
    return <Notice text="This page could not be opened" detail="Check your connection and try again." retry={retry} />;
  }
}
