import type {
  AnyNode,
  ArrowFunctionExpression,
  AssignmentExpression,
  CallExpression,
  Identifier,
  MemberExpression,
  ObjectExpression,
  Statement,
  TemplateLiteral,
} from 'acorn';
import { type Grammar, parse } from './grammar';
import { checkArrayLength, checkStringLength, descend, spendSteps } from './limits';
import { findMethod } from './methods';
import { applyBinary, applyUnary, isLogicalOperator, shortCircuits } from './operators';
import {
  admit,
  call,
  createFunction,
  elementsOf,
  entriesOf,
  own,
  readMember,
  snapshot,
  toKey,
  toPrimitive,
  toText,
  writeMember,
} from './values';

/** Finds the object that holds a global name as its own member. */
export type ResolveName = (name: string) => Record<string, unknown> | undefined;

interface Scope {
  resolveName: ResolveName;
  /** Absent in the global scope. */
  locals?: { values: Map<string, unknown>; parent: Scope };
  /** In the global scope: closures that capture no locals, which keep their identity. */
  closures?: WeakMap<AnyNode, unknown>;
}

const childScope = (parent: Scope, values: Map<string, unknown>): Scope => ({
  resolveName: parent.resolveName,
  locals: { values, parent },
});

const keywords: Record<string, unknown> = {
  undefined: undefined,
  NaN: Number.NaN,
  Infinity: Number.POSITIVE_INFINITY,
};

/** Travels up an optional chain from the `?.` that met nothing. */
const SKIPPED = Symbol('skipped');
const NOT_DEFINED = Symbol('not defined');

const lookUp = (name: string, scope: Scope): unknown => {
  for (let { locals } = scope; locals; locals = locals.parent.locals) {
    if (locals.values.has(name)) return locals.values.get(name);
  }
  if (Object.hasOwn(keywords, name)) return keywords[name];
  const holder = scope.resolveName(name);
  return holder ? admit(holder[name]) : NOT_DEFINED;
};

const isNullish = (value: unknown) => value === null || value === undefined;

const withoutParentheses = (node: AnyNode): AnyNode =>
  node.type === 'ParenthesizedExpression' ? withoutParentheses(node.expression) : node;

const keyOf = (node: AnyNode, computed: boolean, scope: Scope): string =>
  toKey(!computed && node.type === 'Identifier' ? node.name : evaluate(node, scope));

const evaluateReceiver = (node: MemberExpression, scope: Scope): unknown => {
  const object = evaluate(node.object, scope);
  return node.optional && isNullish(object) ? SKIPPED : object;
};

const evaluateList = (nodes: readonly (AnyNode | null)[], scope: Scope): unknown[] => {
  // Holes are not evaluated, but they take time and memory too.
  spendSteps(nodes.length);
  const values = nodes.flatMap((node) => {
    if (node?.type !== 'SpreadElement') return [node ? evaluate(node, scope) : undefined];
    const spread = evaluate(node.argument, scope);
    if (!Array.isArray(spread)) throw new TypeError('Only an array can be spread here');
    return elementsOf(spread);
  });
  checkArrayLength(values.length);
  return values;
};

const evaluateObject = (node: ObjectExpression, scope: Scope): object => {
  const entries = node.properties.flatMap((property): [string, unknown][] =>
    property.type === 'SpreadElement'
      ? entriesOf(evaluate(property.argument, scope))
      : [[keyOf(property.key, property.computed, scope), evaluate(property.value, scope)]],
  );
  return own(Object.fromEntries(entries));
};

const evaluateTemplate = ({ quasis, expressions }: TemplateLiteral, scope: Scope): string => {
  let text = '';
  quasis.forEach(({ value }, index) => {
    const expression = expressions[index];
    text += (value.cooked ?? '') + (expression ? toText(evaluate(expression, scope)) : '');
    checkStringLength(text.length);
  });
  return text;
};

const evaluateCall = (node: CallExpression, scope: Scope): unknown => {
  const target = withoutParentheses(node.callee);
  let callee: unknown;
  let name = target.type === 'Identifier' ? target.name : 'The value';
  if (target.type === 'MemberExpression') {
    const receiver = evaluateReceiver(target, scope);
    if (receiver === SKIPPED) return SKIPPED;
    name = keyOf(target.property, target.computed, scope);
    const method = findMethod(receiver, name);
    if (method) return method(evaluateList(node.arguments, scope));
    callee = readMember(receiver, name);
  } else {
    callee = evaluate(target, scope);
  }
  if (callee === SKIPPED || (node.optional && isNullish(callee))) return SKIPPED;
  return call(callee, evaluateList(node.arguments, scope), name);
};

const evaluateTarget = (node: AnyNode, scope: Scope): [object: unknown, key: string] => {
  const target = withoutParentheses(node);
  if (target.type !== 'MemberExpression') throw new TypeError('Only members can be assigned to');
  return [evaluate(target.object, scope), keyOf(target.property, target.computed, scope)];
};

const evaluateAssignment = (node: AssignmentExpression, scope: Scope): unknown => {
  const [object, key] = evaluateTarget(node.left, scope);
  const operator = node.operator.slice(0, -1);
  const current = operator ? readMember(object, key) : undefined;
  const isLogical = isLogicalOperator(operator);
  if (isLogical && shortCircuits(operator, current)) return current;

  const right = evaluate(node.right, scope);
  writeMember(object, key, operator && !isLogical ? applyBinary(operator, current, right) : right);
  // Live state stores a copy, and `(state.ids ??= []).push(id)` has to reach that copy.
  return readMember(object, key);
};

const createClosure = (node: ArrowFunctionExpression, scope: Scope): unknown => {
  const closure =
    scope.closures?.get(node) ??
    createFunction((args) => {
      spendSteps(node.params.length);
      const parameters = node.params.map((parameter, index): [string, unknown] => [
        (parameter as Identifier).name,
        args[index],
      ]);
      const inner = childScope(scope, new Map(parameters));
      const { body } = node;
      return body.type === 'BlockStatement' ? execute(body, inner)?.value : evaluate(body, inner);
    });
  scope.closures?.set(node, closure);
  return closure;
};

const evaluateNode = (node: AnyNode, scope: Scope): unknown => {
  switch (node.type) {
    case 'Literal':
      return node.value;
    case 'Identifier': {
      const value = lookUp(node.name, scope);
      if (value === NOT_DEFINED) throw new ReferenceError(`${node.name} is not defined`);
      return value;
    }
    case 'TemplateLiteral':
      return evaluateTemplate(node, scope);
    case 'ArrayExpression':
      return own(evaluateList(node.elements, scope));
    case 'ObjectExpression':
      return evaluateObject(node, scope);
    case 'ArrowFunctionExpression':
      return createClosure(node, scope);
    case 'ParenthesizedExpression':
      return evaluate(node.expression, scope);
    case 'SequenceExpression':
      return evaluateList(node.expressions, scope).pop();
    case 'MemberExpression': {
      const object = evaluateReceiver(node, scope);
      if (object === SKIPPED) return SKIPPED;
      return readMember(object, keyOf(node.property, node.computed, scope));
    }
    case 'CallExpression':
      return evaluateCall(node, scope);
    case 'ChainExpression': {
      const value = evaluate(node.expression, scope);
      return value === SKIPPED ? undefined : value;
    }
    case 'UnaryExpression': {
      const { operator, argument } = node;
      const mayBeUndeclared = operator === 'typeof' && argument.type === 'Identifier';
      if (mayBeUndeclared && lookUp(argument.name, scope) === NOT_DEFINED) return 'undefined';
      return applyUnary(operator, evaluate(argument, scope));
    }
    case 'BinaryExpression':
      return applyBinary(node.operator, evaluate(node.left, scope), evaluate(node.right, scope));
    case 'LogicalExpression': {
      const left = evaluate(node.left, scope);
      return shortCircuits(node.operator, left) ? left : evaluate(node.right, scope);
    }
    case 'ConditionalExpression':
      return evaluate(evaluate(node.test, scope) ? node.consequent : node.alternate, scope);
    case 'AssignmentExpression':
      return evaluateAssignment(node, scope);
    case 'UpdateExpression': {
      const [object, key] = evaluateTarget(node.argument, scope);
      const before = Number(toPrimitive(readMember(object, key)));
      const after = node.operator === '++' ? before + 1 : before - 1;
      writeMember(object, key, after);
      return node.prefix ? after : before;
    }
    default:
      throw new SyntaxError(`${node.type} is not supported`);
  }
};

const evaluate = (node: AnyNode, scope: Scope): unknown => descend(() => evaluateNode(node, scope));

/** Present once a `return` has run. */
type Completion = { value: unknown } | undefined;

const executeNode = (node: Statement, scope: Scope): Completion => {
  switch (node.type) {
    case 'BlockStatement': {
      const inner = childScope(scope, new Map());
      for (const statement of node.body) {
        const completion = execute(statement, inner);
        if (completion) return completion;
      }
      return undefined;
    }
    case 'VariableDeclaration':
      for (const { id, init } of node.declarations) {
        scope.locals?.values.set((id as Identifier).name, init && evaluate(init, scope));
      }
      return undefined;
    case 'IfStatement': {
      const branch = evaluate(node.test, scope) ? node.consequent : node.alternate;
      return branch ? execute(branch, scope) : undefined;
    }
    case 'ReturnStatement':
      return { value: node.argument ? evaluate(node.argument, scope) : undefined };
    case 'ExpressionStatement':
      evaluate(node.expression, scope);
      return undefined;
    case 'EmptyStatement':
      return undefined;
    default:
      throw new SyntaxError(`${node.type} is not supported`);
  }
};

const execute = (node: Statement, scope: Scope): Completion =>
  descend(() => executeNode(node, scope));

/** Returns a function that evaluates a source text to a plain value, or throws. */
export const createInterpreter = (grammar: Grammar, resolveName: ResolveName) => {
  const globalScope: Scope = { resolveName, closures: new WeakMap() };
  return (source: string): unknown => {
    const tree = parse(source, grammar);
    return descend(() => snapshot(evaluate(tree, globalScope)));
  };
};
