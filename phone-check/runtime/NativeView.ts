import { screen } from './device';
import type { Untyped } from './hermes';
import {
  applyLayoutStyle,
  type CreateYogaNode,
  measureAsText,
  pickLayoutStyle,
  type TextMetrics,
  type YogaNode,
} from './yoga';

export type Props = Record<string, Untyped>;

export interface Frame {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** A mounted view: what Fabric's mounting layer would keep for one React tag. */
export class NativeView {
  parent?: NativeView;
  children: NativeView[] = [];
  /** The props of the last commit. Styles are flattened into them, and callbacks are `true`. */
  committedProps: Props = {};
  /** What Reanimated has set behind React's back. */
  readonly animatedProps: Props = {};
  readonly yogaNode: YogaNode;
  private yogaChildren: NativeView[] = [];
  private appliedLayout = '';

  constructor(
    readonly tag: number,
    readonly type: string,
    /** The React fiber, to which events are dispatched. */
    readonly instanceHandle: Untyped,
    private readonly createYogaNode: CreateYogaNode,
  ) {
    this.yogaNode = createYogaNode();
  }

  get props(): Props {
    return { ...this.committedProps, ...this.animatedProps };
  }

  /** The props of the React element, callbacks included. */
  get elementProps(): Props {
    return this.instanceHandle?.stateNode?.canonical?.currentProps ?? {};
  }

  get isModal(): boolean {
    return this.type === 'RCTModalHostView';
  }

  get isTextInput(): boolean {
    return /TextInput/.test(this.type);
  }

  get text(): string {
    if (this.type === 'RCTRawText') return this.committedProps.text;
    return this.children.map((child) => child.text).join('');
  }

  /** Relative to the parent. */
  get frame(): Frame {
    const { left, top, width, height } = this.yogaNode.getComputedLayout();
    return { x: left, y: top, width: width || 0, height: height || 0 };
  }

  /** Relative to the window, ignoring transforms and scroll offsets. */
  get windowFrame(): Frame {
    const { frame } = this;
    if (this.isModal) return { ...frame, x: 0, y: 0 };
    const origin = this.parent?.windowFrame ?? { x: 0, y: 0 };
    return { ...frame, x: origin.x + frame.x, y: origin.y + frame.y };
  }

  get ancestors(): NativeView[] {
    return this.parent ? [this.parent, ...this.parent.ancestors] : [];
  }

  get descendants(): NativeView[] {
    return this.children.flatMap((child) => [child, ...child.descendants]);
  }

  toString(): string {
    const { testID, accessibilityLabel } = this.committedProps;
    const label = testID ?? accessibilityLabel ?? this.text.slice(0, 40);
    return label ? `${this.type} "${label}"` : this.type;
  }

  /** Brings the Yoga tree in line with this subtree, leaving unchanged nodes clean. */
  syncYogaTree(): void {
    const { props } = this;
    const textMetrics = this.textMetrics(props);
    const style = pickLayoutStyle(
      this.isModal ? { position: 'absolute', width: screen.width, height: screen.height } : props,
    );
    const layout = JSON.stringify([style, textMetrics]);
    if (layout !== this.appliedLayout) {
      this.appliedLayout = layout;
      const styled = this.createYogaNode();
      applyLayoutStyle(styled, style);
      this.yogaNode.copyStyle(styled);
      styled.free();
      if (textMetrics) measureAsText(this.yogaNode, textMetrics);
    }
    if (textMetrics) return;

    const { children, yogaChildren } = this;
    if (children.length !== yogaChildren.length || children.some((c, i) => c !== yogaChildren[i])) {
      for (const child of yogaChildren) this.yogaNode.removeChild(child.yogaNode);
      for (const [index, child] of children.entries())
        this.yogaNode.insertChild(child.yogaNode, index);
      this.yogaChildren = children;
    }
    for (const child of children) child.syncYogaTree();
  }

  private textMetrics(props: Props): TextMetrics | undefined {
    if (this.type !== 'RCTText' && !this.isTextInput) return undefined;
    const fontSize = props.fontSize ?? 14;
    return {
      length: (this.isTextInput ? (props.text ?? '') : this.text).length,
      fontSize,
      lineHeight: props.lineHeight ?? fontSize * 1.2,
      maxLines: props.numberOfLines || Number.MAX_SAFE_INTEGER,
    };
  }
}
