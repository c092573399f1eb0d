/*
 * Turns the source text of an expression into a syntax tree that the interpreter can run. The text
 * is checked for length, parsed by acorn, checked for leftovers and then walked node by node
 * against the grammar of the caller; a failure throws and is not cached. Trees that pass are kept
 * per grammar, so a repeated source gives the same tree object until that cache is emptied.
 */
import { type AnyNode, type Expression, parseExpressionAt } from 'acorn';
import { limits } from './limits';

type NodeType = AnyNode['type'];

/** The node types that an expression may contain. Everything else is refused before it runs. */
export type Grammar = ReadonlySet<NodeType>;

/** Reads values and computes with them; calls nothing and changes nothing. */
export const mathGrammar: Grammar = new Set<NodeType>([
  'BinaryExpression',
  'ChainExpression',
  'ConditionalExpression',
  'Identifier',
  'Literal',
  'LogicalExpression',
  'MemberExpression',
  'ParenthesizedExpression',
  'UnaryExpression',
]);

export const clientGrammar: Grammar = new Set<NodeType>([
  ...mathGrammar,
  'ArrayExpression',
  'ArrowFunctionExpression',
  'AssignmentExpression',
  'BlockStatement',
  'CallExpression',
  'EmptyStatement',
  'ExpressionStatement',
  'IfStatement',
  'ObjectExpression',
  'Property',
  'ReturnStatement',
  'SequenceExpression',
  'SpreadElement',
  'TemplateElement',
  'TemplateLiteral',
  'UpdateExpression',
  'VariableDeclaration',
  'VariableDeclarator',
]);

const isNode = (value: unknown): value is AnyNode =>
  typeof value === 'object' && value !== null && 'type' in value;

/** Names the variants of an allowed node type that the language leaves out. */
const unsupportedVariant = (node: AnyNode): string | undefined => {
  if (node.type === 'Literal' && node.regex) return 'A regular expression';
  if (node.type === 'Literal' && node.bigint) return 'A BigInt';
  if (node.type === 'ArrowFunctionExpression' && node.async) return 'An async function';
  // The interpreter assigns to members only, so a `let` could never get another value.
  if (node.type === 'VariableDeclaration' && node.kind !== 'const') return `"${node.kind}"`;
};

const validate = (node: AnyNode, grammar: Grammar, depth: number): void => {
  if (depth > limits.depth) throw new RangeError('The expression is nested too deeply');
  // Neither grammar lists patterns, so destructuring, default values and rest parameters end here.
  // The interpreter relies on this when it casts parameters and declared names to `Identifier`.
  const unsupported = grammar.has(node.type) ? unsupportedVariant(node) : node.type;
  if (unsupported) throw new SyntaxError(`${unsupported} is not supported`);
  // `flat` opens lists of children such as call arguments; `isNode` then drops operators,
  // positions and the null of an array hole or an absent `else`.
  for (const child of Object.values(node).flat()) {
    if (isNode(child)) validate(child, grammar, depth + 1);
  }
};

const parseUncached = (source: string, grammar: Grammar): Expression => {
  if (source.length > limits.stringLength) throw new RangeError('The expression is too long');
  // Without `preserveParens`, the tree of "(a)" ends before the closing parenthesis.
  const tree = parseExpressionAt(source, 0, { ecmaVersion: 2022, preserveParens: true });
  // Acorn stops after the first expression. For `a b` the tree ends at 1 and the remaining ` b` is
  // refused, while `a;` passes.
  if (!/^[\s;]*$/.test(source.slice(tree.end))) {
    throw new SyntaxError(`Unexpected input after position ${tree.end}`);
  }
  validate(tree, grammar, 0);
  return tree;
};

const MAX_CACHED_TREES = 4000;
/**
 * Kept apart because `f(1)` passes under `clientGrammar` but has to be refused under
 * `mathGrammar`.
 */
const caches = new Map<Grammar, Map<string, Expression>>();

export const parse = (source: string, grammar: Grammar): Expression => {
  const cache = caches.get(grammar) ?? new Map<string, Expression>();
  const cached = cache.get(source);
  if (cached) return cached;

  const tree = parseUncached(source, grammar);
  // This also ends the identity of the trees: the interpreter keeps closures by node, so a source
  // parsed again yields new ones.
  if (cache.size >= MAX_CACHED_TREES) cache.clear();
  caches.set(grammar, cache.set(source, tree));
  return tree;
};
