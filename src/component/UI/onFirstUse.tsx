import type { ComponentType } from 'react';

/**
 * A widget whose module is run when a screen first draws it. That happens on the spot: a waiting
 * boundary would blank the whole screen for the sake of one button.
 */
export function onFirstUse<Props extends object>(load: () => ComponentType<Props>): ComponentType<Props> {
  return function Widget(props: Props) {
    const Loaded = load();
    return <Loaded {...props} />;
  };
}
