/**
 * Keeps in memory the view tree that React Native's renderer builds, and draws nothing. The
 * renderer creates and clones nodes through `manager`, then hands over a finished root set. That
 * commit replaces the tree, notes which state-holding views went out of display, and schedules the
 * size events, which travel back through the registered handler. `has` and `texts` read the latest
 * committed tree, hidden views included.
 */
interface Node {
  tag: number;
  name: string;
  props: Record<string, unknown>;
  handle: unknown;
  children: Node[];
}

type Dispatch = (handle: unknown, event: string, payload: object) => void;

/** What holds something that nobody else knows: how far a list is scrolled, what was done in a page, where a film stands. */
const HOLDS = /ScrollView$|WebView|VideoView/;

const FRAME = { x: 0, y: 0, width: 392, height: 850 };

/** The native end of the toolkit's renderer. It keeps the tree of views, and tells it the sizes that screens wait for. */
export function createRenderer() {
  let views: Node[] = [];
  let dispatch: Dispatch = () => undefined;
  // Clones keep their tag, so a view that is updated later is not told its size again.
  const measured = new Set<number>();

  const all = (nodes: Node[]): Node[] => nodes.flatMap((node) => [node, ...all(node.children)]);
  const tellSizes = () => {
    // The list is complete before the first dispatch, so a commit set off by a handler cannot
    // disturb this loop.
    for (const { tag, name, props, handle } of all(views)) {
      if (measured.has(tag)) continue;
      measured.add(tag);
      if (name === 'RNCSafeAreaProvider')
        dispatch(handle, 'topInsetsChange', { insets: { top: 48, bottom: 24, left: 0, right: 0 }, frame: FRAME });
      else if (props.onLayout) dispatch(handle, 'topLayout', { layout: FRAME });
    }
  };

  // A hidden node takes its whole subtree with it, whatever its children's own props say.
  const displayed = (nodes: Node[]): Node[] =>
    nodes.flatMap((node) => (node.props.display === 'none' ? [] : [node, ...displayed(node.children)]));
  let held: Node[] = [];
  const lost = new Set<string>();
  /** An iPhone has no native views for what is not displayed: they are made anew when it comes back. */
  const takeApart = () => {
    const shown = displayed(views);
    const [there, seen] = [all(views), shown].map((nodes) => new Set(nodes.map(({ tag }) => tag)));
    // An unmounted view is in neither set and does not count. If tag 7 was held and its parent
    // turns to `display: 'none'`, 7 is still there but not seen, so its name is added.
    for (const { tag, name } of held) if (there!.has(tag) && !seen!.has(tag)) lost.add(name);
    held = shown.filter(({ name }) => HOLDS.test(name));
  };

  // Props and the child list are copied, so appending to a clone leaves the committed tree as it
  // was; the child nodes themselves are shared.
  const clone = (from: Node, props = {}, children = from.children): Node => ({
    ...from,
    props: { ...from.props, ...props },
    children: [...children],
  });
  const known: Record<string, unknown> = {
    createNode: (tag: number, name: string, _root: number, props: object, handle: unknown): Node => ({
      tag,
      name,
      props: { ...props },
      handle,
      children: [],
    }),
    cloneNode: (from: Node) => clone(from),
    cloneNodeWithNewChildren: (from: Node, children: Node[] = []) => clone(from, {}, children),
    cloneNodeWithNewProps: (from: Node, props: object) => clone(from, props),
    // Arguments are told apart by kind, not position: the array is the children, the other the
    // props.
    cloneNodeWithNewChildrenAndProps: (from: Node, ...given: unknown[]) =>
      clone(from, given.find((each) => !Array.isArray(each)) as object, (given.find(Array.isArray) as Node[]) ?? []),
    createChildSet: () => [],
    appendChild: (parent: Node, child: Node) => (parent.children.push(child), parent),
    appendChildToSet: (set: Node[], child: Node) => void set.push(child),
    completeRoot(_root: number, set: Node[]) {
      views = set;
      takeApart();
      // Deferred, so that handlers run after the renderer has finished this call.
      setTimeout(tellSizes);
    },
    registerEventHandler: (handler: Dispatch) => void (dispatch = handler),
    measure: (_node: Node, done: (...measures: number[]) => void) => done(0, 0, FRAME.width, FRAME.height, 0, 0),
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    unstable_getCurrentEventPriority: () => 32,
  };
  return {
    manager: new Proxy(known, { get: (target, name) => target[name as string] ?? (() => undefined) }),
    lost,
    // Compares by identity, so it suits primitive values.
    has: (prop: string, value: unknown) => all(views).some(({ props }) => props[prop] === value),
    texts: () => all(views).flatMap(({ name, props }) => (name.endsWith('RawText') ? [String(props.text)] : [])),
  };
}
