/*
 * Translates React Native style props into calls on Yoga layout nodes. The loader resolves to a
 * node factory once the engine is ready. `setters`, filled partly by hand and partly by the loop
 * over the sides, maps a prop name to the call that applies it: `pickLayoutStyle` filters props by
 * that table, and `applyLayoutStyle` runs the surviving pairs against a node. Text is sized by a
 * measure function instead, which Yoga calls during layout.
 */
import {
  Align,
  Display,
  Edge,
  Errata,
  FlexDirection,
  Gutter,
  Justify,
  loadYoga,
  MeasureMode,
  type Node,
  Overflow,
  PositionType,
  Wrap,
} from 'yoga-layout/load';
import { screen } from './device';
import type { Untyped } from './hermes';

export type YogaNode = Node;
export type CreateYogaNode = () => YogaNode;

/** Loads React Native's layout engine, configured as Fabric configures it. */
export const loadLayoutEngine = async (): Promise<CreateYogaNode> => {
  const yoga = await loadYoga();
  // One config serves all nodes of this factory. Its scale factor makes Yoga round positions and
  // sizes to whole physical pixels.
  const config = yoga.Config.create();
  config.setErrata(Errata.All);
  config.setPointScaleFactor(screen.scale);
  return () => yoga.Node.create(config);
};

type Setter = (node: YogaNode, value: Untyped) => void;

/** Looks up "space-between" as `SpaceBetween`, and "nowrap" as `NoWrap`. */
const member = (values: object, keyword: string): Untyped =>
  Object.entries(values).find(([name]) => name.toLowerCase() === keyword.replace('-', ''))?.[1];

/**
 * The keys double as the list of props that count as layout, so adding an entry also lets that
 * prop through `pickLayoutStyle`.
 */
const setters: Record<string, Setter> = {
  alignContent: (node, value) => node.setAlignContent(member(Align, value)),
  alignItems: (node, value) => node.setAlignItems(member(Align, value)),
  alignSelf: (node, value) => node.setAlignSelf(member(Align, value)),
  aspectRatio: (node, value) => node.setAspectRatio(value),
  columnGap: (node, value) => node.setGap(Gutter.Column, value),
  display: (node, value) => node.setDisplay(member(Display, value)),
  flex: (node, value) => node.setFlex(value),
  flexBasis: (node, value) => node.setFlexBasis(value),
  flexDirection: (node, value) => node.setFlexDirection(member(FlexDirection, value)),
  flexGrow: (node, value) => node.setFlexGrow(value),
  flexShrink: (node, value) => node.setFlexShrink(value),
  flexWrap: (node, value) => node.setFlexWrap(member(Wrap, value)),
  gap: (node, value) => node.setGap(Gutter.All, value),
  height: (node, value) => node.setHeight(value),
  inset: (node, value) => node.setPosition(Edge.All, value),
  justifyContent: (node, value) => node.setJustifyContent(member(Justify, value)),
  maxHeight: (node, value) => node.setMaxHeight(value),
  maxWidth: (node, value) => node.setMaxWidth(value),
  minHeight: (node, value) => node.setMinHeight(value),
  minWidth: (node, value) => node.setMinWidth(value),
  overflow: (node, value) => node.setOverflow(member(Overflow, value)),
  position: (node, value) => node.setPositionType(member(PositionType, value)),
  rowGap: (node, value) => node.setGap(Gutter.Row, value),
  width: (node, value) => node.setWidth(value),
};

for (const side of [
  '',
  'Left',
  'Top',
  'Right',
  'Bottom',
  'Start',
  'End',
  'Horizontal',
  'Vertical',
]) {
  // The empty side stands for the shorthand: '' looks up "all", which yields `margin`, `padding`
  // and `borderWidth`.
  const edge: Edge = member(Edge, side.toLowerCase() || 'all');
  setters[`margin${side}`] = (node, value) => node.setMargin(edge, value);
  setters[`padding${side}`] = (node, value) => node.setPadding(edge, value);
  setters[`border${side}Width`] = (node, value) => node.setBorder(edge, value);
  // Yoga numbers its edges from Left to End before Horizontal, Vertical and All, so only the six
  // plain sides get a position setter such as `left`. `inset` covers all edges.
  if (edge <= Edge.End) {
    setters[side.toLowerCase()] = (node, value) =>
      value === 'auto' ? node.setPositionAuto(edge) : node.setPosition(edge, value);
  }
}

/** The props that affect layout. */
export const pickLayoutStyle = (props: Record<string, Untyped>) =>
  Object.entries(props).filter(([name, value]) => Object.hasOwn(setters, name) && value != null);

/**
 * Sets only what the style names and resets nothing, so a prop that disappears keeps its earlier
 * value on a reused node. The `try` is inside the loop so that one bad value does not stop the
 * rest.
 */
export const applyLayoutStyle = (node: YogaNode, style: ReturnType<typeof pickLayoutStyle>) => {
  for (const [name, value] of style) {
    try {
      setters[name]?.(node, value);
    } catch {
      // Fabric ignores a value that it cannot parse, too.
    }
  }
};

export interface TextMetrics {
  length: number;
  fontSize: number;
  lineHeight: number;
  maxLines: number;
}

/** There are no fonts here, so every character is about half an em wide. */
export const measureAsText = (node: YogaNode, text: TextMetrics) => {
  // For example, 40 characters at size 16 are 352 wide. With 200 available they take ceil(352 /
  // 200) = 2 lines, so a line height of 20 gives 200 × 40.
  node.setMeasureFunc((availableWidth, widthMode) => {
    const fullWidth = text.length * text.fontSize * 0.55;
    const width =
      widthMode === MeasureMode.Undefined ? fullWidth : Math.min(fullWidth, availableWidth);
    // Empty text or no available width would divide by zero, so it counts as one line.
    const lines = width > 0 ? Math.ceil(fullWidth / width) : 1;
    return { width, height: Math.min(lines, text.maxLines) * text.lineHeight };
  });
  // Yoga caches measurements, so changed text needs this to be measured again. It must follow
  // `setMeasureFunc`, as Yoga only lets nodes with a measure function be marked.
  node.markDirty();
};
