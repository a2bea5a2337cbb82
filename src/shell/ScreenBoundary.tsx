import { Component, type ReactNode } from 'react';
import { MissingCode } from '../component/UI/loadedScreen';
import { Notice } from '../component/UI/page/Notice';
import { renewPage } from '../services/environment/renewPage';

interface Props {
  /** The page is not loaded anew for a screen that lies under others. */
  shown?: boolean;
  children: ReactNode;
}

interface State {
  error?: unknown;
  /** Trying again has not helped so far. */
  isStuck: boolean;
}

/** Milliseconds between two looks whether missing code can be had. */
const PAUSE = 5000;

/** What can't be drawn, or whose code doesn't arrive, says so: a screen inside the app, or all of it. */
export class ScreenBoundary extends Component<Props, State> {
  state: State = { isStuck: false };
  private hasTried = false;
  private timer?: ReturnType<typeof setInterval>;

  static getDerivedStateFromError = (error: unknown): Partial<State> => ({ error });

  componentDidCatch(error: unknown) {
    console.error('This could not be drawn:', error);
    if (!(error instanceof MissingCode)) return;
    clearInterval(this.timer);
    this.timer = setInterval(() => void this.goOn(error), PAUSE);
    void this.goOn(error);
  }

  componentWillUnmount() {
    clearInterval(this.timer);
  }

  /** Most often the connection is back in a moment. What a release has taken away comes with another page only. */
  private async goOn(missing: MissingCode) {
    const isThere = await missing.retry().then(
      () => true,
      () => false,
    );
    if (isThere) return this.draw();
    if (this.props.shown !== false) await renewPage({ byItself: true });
    this.setState({ isStuck: true });
  }

  private retry = async () => {
    // In its place first, which costs nothing else of the page.
    if (!this.hasTried || !(await renewPage())) this.draw();
  };

  private draw() {
    this.hasTried = true;
    clearInterval(this.timer);
    this.setState({ error: undefined });
  }

  render() {
    const { error, isStuck } = this.state;
    if (!error) return this.props.children;
    if (error instanceof MissingCode && !isStuck) return null;
    return <Notice text="This page could not be opened" detail="Check your connection and try again." retry={this.retry} />;
  }
}
