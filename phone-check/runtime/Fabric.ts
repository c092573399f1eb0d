/*
 * Turns the shadow nodes that React creates and clones into a tree of lasting NativeView objects
 * that can be measured and sent events. React fills a child set and hands it to completeRoot,
 * which mounts it and marks the layout stale. The next read of the views or of a measurement
 * recalculates Yoga, while a clock timer later reports changed frames and newly mounted views.
 * Events reach React once it has registered a handler, and the timed ones need the virtual clock
 * to advance.
 */
import type { Clock } from './Clock';
import { safeAreaInsets, screen } from './device';
import type { Copy, Untyped } from './hermes';
import { type Frame, NativeView, type Props } from './NativeView';
import { noop, withNoopMethods } from './stubs';
import type { CreateYogaNode } from './yoga';

/** React's immutable description of a view. Clones share the `view`. */
interface ShadowNode {
  view: NativeView;
  props: Props;
  children: ShadowNode[];
}

export const isShadowNode = (value: Untyped): value is ShadowNode =>
  value?.view instanceof NativeView;

type Callback = (...values: number[]) => void;

/** A renderer that keeps the view tree, lays it out with Yoga and draws nothing. */
export class Fabric {
  /** Called after each layout pass with the views that it mounted. */
  onMount: (views: NativeView[]) => void = noop;
  private readonly surfaces = new Map<number, NativeView>();
  /** The frame in each mounted view's last layout event. */
  private reportedFrames = new Map<NativeView, string>();
  /**
   * The node last mounted for each view. Clones share a view, so node identity is what tells
   * `mount` whether a subtree has changed.
   */
  private readonly mountedNodes = new WeakMap<NativeView, ShadowNode>();
  private eventHandler: (fiber: unknown, type: string, payload: object) => void = noop;
  private needsLayout = false;
  /**
   * Kept apart from `needsLayout`: a measurement may refresh the layout early, but the events for
   * that change are still owed until the timer runs.
   */
  private hasScheduledEvents = false;

  constructor(
    private readonly clock: Clock,
    private readonly createYogaNode: CreateYogaNode,
    private readonly copy: Copy,
  ) {}

  /** All mounted views, in tree order. */
  get views(): NativeView[] {
    this.layOut();
    return [...this.surfaces.values()].flatMap((surface) => surface.descendants);
  }

  dispatchEvent(view: NativeView, type: string, payload: object = {}): void {
    this.eventHandler(view.instanceHandle, type, this.copy({ target: view.tag, ...payload }));
  }

  /**
   * Writes to the view instead of the node, so the values survive later commits and override
   * committed props of the same name in `view.props`.
   */
  setAnimatedProps(node: ShadowNode, props: Props): void {
    Object.assign(node.view.animatedProps, props);
    this.invalidateLayout();
  }

  measure({ view }: ShadowNode) {
    this.layOut();
    const { x: pageX, y: pageY } = view.windowFrame;
    return { ...view.frame, pageX, pageY };
  }

  /** `global.nativeFabricUIManager` */
  createUiManager(): object {
    // Merges new props over the old ones: { a: 1, b: 2 } with { b: 3 } gives { a: 1, b: 3 }.
    // Callers pass a fresh children array, because `appendChild` pushes into it and would
    // otherwise alter the node that was cloned.
    const clone = (node: ShadowNode, props: Props | undefined, children: ShadowNode[]) => ({
      ...node,
      props: props ? { ...node.props, ...props } : node.props,
      children,
    });
    return withNoopMethods({
      ...this.createMeasureMethods(),
      createNode: (tag: number, type: string, _root: number, props: Props, fiber: unknown) => ({
        view: new NativeView(tag, type, fiber, this.createYogaNode),
        props: props ?? {},
        children: [],
        // Makes react-native-worklets pass the node by reference, like a host object.
        REANIMATED_MAGIC_KEY: true,
      }),
      cloneNode: (node: ShadowNode) => clone(node, undefined, [...node.children]),
      cloneNodeWithNewProps: (node: ShadowNode, props: Props) =>
        clone(node, props, [...node.children]),
      cloneNodeWithNewChildren: (node: ShadowNode) => clone(node, undefined, []),
      cloneNodeWithNewChildrenAndProps: (node: ShadowNode, props: Props) => clone(node, props, []),
      appendChild: (parent: ShadowNode, child: ShadowNode) => parent.children.push(child),
      createChildSet: () => [],
      appendChildToSet: (set: ShadowNode[], child: ShadowNode) => set.push(child),
      completeRoot: (rootTag: number, children: ShadowNode[]) => this.commit(rootTag, children),
      registerEventHandler: (handler: Fabric['eventHandler']) => {
        this.eventHandler = handler;
      },
      findShadowNodeByTag_DEPRECATED: (tag: number) => {
        const view = this.views.find((candidate) => candidate.tag === tag);
        return view && this.mountedNodes.get(view);
      },
      unstable_DiscreteEventPriority: 2,
      unstable_ContinuousEventPriority: 8,
      unstable_DefaultEventPriority: 32,
      unstable_IdleEventPriority: 268435456,
      unstable_getCurrentEventPriority: () => 32,
    });
  }

  /** The `NativeDOMCxx` module, behind the methods of a ref. */
  createDomModule(): object {
    return {
      ...this.createMeasureMethods(),
      linkRootNode: () => ({}),
      isConnected: ({ view }: ShadowNode) => this.views.includes(view),
      getParentNode: ({ view }: ShadowNode) => view?.parent?.instanceHandle,
      getChildNodes: ({ view }: ShadowNode) => view.children.map((child) => child.instanceHandle),
      getTagName: ({ view }: ShadowNode) => `RN:${view.type}`,
      getScrollPosition: () => [0, 0],
      // Unlike Reanimated's props, they hold until React commits others.
      setNativeProps: (node: ShadowNode, props: Props) => {
        // While this node is the mounted one, the view's `committedProps` is this same object, so
        // the change shows without a commit.
        Object.assign(node.props, props);
        this.invalidateLayout();
      },
    };
  }

  /** Synchronous, as on the New Architecture: FlashList depends on that. */
  private createMeasureMethods() {
    const rectOf = (node: ShadowNode) => {
      const { pageX, pageY, width, height } = this.measure(node);
      return [pageX, pageY, width, height] as const;
    };
    return {
      getBoundingClientRect: rectOf,
      measure: (node: ShadowNode, callback: Callback) => {
        const { x, y, width, height, pageX, pageY } = this.measure(node);
        callback(x, y, width, height, pageX, pageY);
      },
      measureInWindow: (node: ShadowNode, callback: Callback) => callback(...rectOf(node)),
      measureLayout: (
        node: ShadowNode,
        origin: ShadowNode,
        _onFail: unknown,
        callback: Callback,
      ) => {
        // Both rectangles are in window coordinates, so their difference is the offset: a node at
        // (30, 120) with its origin at (10, 100) gives (20, 20).
        const [x, y, width, height] = rectOf(node);
        const [originX, originY] = rectOf(origin);
        callback(x - originX, y - originY, width, height);
      },
    };
  }

  private commit(rootTag: number, children: ShadowNode[]): void {
    const view =
      this.surfaces.get(rootTag) ?? new NativeView(rootTag, 'RootView', null, this.createYogaNode);
    this.surfaces.set(rootTag, view);
    // This wrapper node is new on each commit, so the root is always processed, and only the
    // children below it can be skipped.
    this.mount({ view, props: { width: screen.width, height: screen.height }, children });
    this.invalidateLayout();
  }

  private mount(node: ShadowNode): NativeView {
    const { view } = node;
    // React passes the same node object again for an unchanged subtree, so nothing below it needs
    // mounting.
    if (this.mountedNodes.get(view) === node) return view;
    this.mountedNodes.set(view, node);
    view.committedProps = node.props;
    view.children = node.children.map((child) => this.mount(child));
    for (const child of view.children) child.parent = view;
    return view;
  }

  private invalidateLayout(): void {
    // Set before the early return, so a change made while a timer is pending still causes a new
    // layout.
    this.needsLayout = true;
    if (this.hasScheduledEvents) return;
    this.hasScheduledEvents = true;
    this.clock.setTimeout(() => {
      // Cleared before dispatching, so that a commit made by an event handler schedules another
      // pass.
      this.hasScheduledEvents = false;
      this.dispatchLayoutEvents();
    }, 1);
  }

  private layOut(): void {
    if (!this.needsLayout) return;
    this.needsLayout = false;
    for (const surface of this.surfaces.values()) {
      surface.syncYogaTree();
      surface.yogaNode.calculateLayout(screen.width, screen.height);
    }
  }

  private dispatchLayoutEvents(): void {
    const previous = this.reportedFrames;
    // Reading `views` runs any pending layout first, so the frames below are current.
    const { views } = this;
    const resized: [NativeView, Frame][] = [];
    this.reportedFrames = new Map();
    for (const view of views) {
      const frame = view.committedProps.onLayout ? view.frame : undefined;
      // `JSON.stringify(undefined)` gives undefined, so a view without `onLayout` is stored as ''.
      // That entry still marks it as seen, and it differs from any frame if `onLayout` is added
      // later.
      const key = JSON.stringify(frame) ?? '';
      this.reportedFrames.set(view, key);
      if (frame && key !== previous.get(view)) resized.push([view, frame]);
    }
    // Sent after the loop has read every frame, since a handler may commit changes and move views
    // not yet compared.
    for (const [view, layout] of resized) this.dispatchEvent(view, 'topLayout', { layout });

    // A view counts as mounted if the previous pass did not see it, so one that is absent for a
    // pass and returns gets its mount events again.
    const mounted = views.filter((view) => !previous.has(view));
    for (const view of mounted) this.dispatchMountEvents(view);
    this.onMount(mounted);
  }

  /** What native views report by themselves, and JavaScript waits for. */
  private dispatchMountEvents(view: NativeView): void {
    if (view.type === 'RNCSafeAreaProvider') {
      this.dispatchEvent(view, 'topInsetsChange', { insets: safeAreaInsets, frame: view.frame });
    } else if (view.isModal) {
      this.dispatchEvent(view, 'topShow');
    } else if (view.type.includes('ExpoImage')) {
      const source = { url: '', width: 100, height: 100, mediaType: null };
      this.dispatchEvent(view, 'topLoad', { cacheType: 'none', source });
    } else if (view.type === 'LottieAnimationView' && !view.props.loop) {
      const finish = () => this.dispatchEvent(view, 'topAnimationFinish', { isCancelled: false });
      this.clock.setTimeout(finish, 1000);
    } else if (view.type === 'RNMapsMapView') {
      this.dispatchEvent(view, 'topMapReady');
    }
  }
}
