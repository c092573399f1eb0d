/*
 * Tests the interpreter from two sides: what it accepts must behave as in JavaScript, and what
 * could reach the app or run without end must throw. Generated and handwritten expressions are
 * compared with the engine's own result. Tables of refusals then match the error message, which
 * tells the rule that stopped the expression. The last blocks cover MobX tracking of live state
 * and the smaller math grammar.
 */
import fc from 'fast-check';
import { autorun, observable } from 'mobx';
import { clientGrammar, mathGrammar } from './grammar';
import { createInterpreter } from './interpreter';
import { exposeFunction, readOnly } from './values';

/**
 * The lookup returns the object that holds the name, not its value, and undefined for an unknown
 * name. `Object.hasOwn` keeps inherited names out, so `toString()` fails as not defined.
 */
const interpreterOver = (names: Record<string, unknown> = {}, grammar = clientGrammar) =>
  createInterpreter(grammar, (name) => (Object.hasOwn(names, name) ? names : undefined));

/**
 * Reduces every error to one word, because the interpreter's messages differ from the engine's. A
 * result is wrapped in an object, so an expression that yields the string "throws" is not mistaken
 * for a failure.
 */
const outcome = (run: () => unknown) => {
  try {
    return { value: run() };
  } catch {
    return 'throws';
  }
};

/** The reference. Only this test runs an expression as code. */
const runAsJavaScript = (source: string, names: Record<string, unknown>): unknown =>
  new Function(...Object.keys(names), `'use strict'; return (${source});`)(...Object.values(names));

describe('against JavaScript', () => {
  // Both sides read these same objects in all runs, which works because no generated expression
  // writes to anything. The generated arrow functions have parameters called `n` and `s` too, so
  // shadowing of the outer names is compared as well.
  const names = {
    n: 7,
    s: 'ab c',
    nothing: null,
    list: [3, 1, null, 'x'],
    record: { a: 1, b: { a: [0, 2] }, c: null },
  };
  const pick = fc.constantFrom;
  const { expression } = fc.letrec<{ expression: string }>((tie) => {
    const e = tie('expression');
    // Draws one string for each part and joins them with `build`, so a generated expression is
    // source text from the start.
    const of = <Parts extends string[]>(
      parts: { [Index in keyof Parts]: fc.Arbitrary<Parts[Index]> },
      build: (...parts: Parts) => string,
    ) => fc.tuple<Parts>(...parts).map((values) => build(...values));
    const leaf = fc.oneof(
      fc.integer({ min: 0, max: 12 }).map(String),
      pick('0.5', "''", "'1'", "'a'", 'true', 'false', 'null', 'undefined', 'NaN'),
      pick(...Object.keys(names)),
    );
    // `??` and `**` are generated with parentheses further down, because JavaScript rejects `a ||
    // b ?? c` and `-(a) ** b` as they stand. A bare comma would split an argument or an array
    // element in two.
    const operator = pick(...'+ - * / % < <= > >= == != === !== && ||'.split(' '));
    // Each key exists on some values and is missing on others: `length` is 4 for both `s` and
    // `list` but undefined for `record`. `record.c` is null, so a further `.a` throws where `?.a`
    // does not.
    const key = pick('a', 'b', 'c', 'length');

    // The leaf has to stay the first alternative, since fast-check falls back to the first one
    // when `maxDepth` is reached. That is what ends the recursion.
    return {
      expression: fc.oneof(
        { maxDepth: 4, depthSize: 'large' },
        leaf,
        // Without parentheses, so that precedence is compared too.
        of([e, operator, e], (a, op, b) => `${a} ${op} ${b}`),
        of([e, pick('??', '**', ','), e], (a, op, b) => `((${a}) ${op} (${b}))`),
        of([pick('!', '-', '+', 'typeof '), e], (op, a) => `${op}(${a})`),
        of([e, e, e], (a, b, c) => `(${a} ? ${b} : ${c})`),
        of([e, e], (a, b) => `[${a}, ...[${b}]]`),
        of([e, e, e], (a, b, c) => `({ a: ${a}, ...(${b}), [${c}]: 1 })`),
        of([e, e], (a, b) => `\`<\${${a}}|\${${b}}>\``),
        of(
          [e, pick('.', '?.'), key, pick('', '.a', '?.a')],
          (...parts) => `(${parts[0]})${parts.slice(1).join('')}`,
        ),
        of([e, e], (a, b) => `(${a})?.[${b}]`),
        of([e, e], (a, b) => `(n => ${a})(${b})`),
        of(
          [e, e, e],
          (a, b, c) => `(() => { const x = ${a}; if (x) { return ${b}; } return [x, ${c}]; })()`,
        ),
        of(
          [pick('map', 'filter', 'find', 'findIndex', 'some', 'every', 'reduce'), e],
          (method, body) => `list.${method}((n, s) => ${body})`,
        ),
        of(
          [pick('includes', 'indexOf', 'slice', 'concat', 'join'), e],
          (method, a) => `list.${method}(${a})`,
        ),
        of(
          [pick('includes', 'startsWith', 'endsWith', 'indexOf', 'slice', 'split', 'trim'), e],
          (method, a) => `s.${method}(${a})`,
        ),
      ),
    };
  });

  it('gives generated pure expressions the same value, or fails as well', () => {
    const interpret = interpreterOver(names);
    fc.assert(
      fc.property(expression, (source) => {
        // `toEqual` treats NaN as equal to itself, so results that are not numbers need no special
        // case. It also ignores members that are undefined.
        expect(outcome(() => interpret(source))).toEqual(
          outcome(() => runAsJavaScript(source, names)),
        );
      }),
      { numRuns: 3000 },
    );
  });

  // These expressions change values, but only ones they build themselves, so the two runs cannot
  // affect each other. The first gives `[9, 9, { n: 9 }]`: 1 + 2 is 3, times 3 is 9, then `++`
  // returns the old 9 and `--` brings 10 back to 9. The `splice` case tells a missing count from
  // an undefined one: `splice(0, undefined)` removes nothing, `splice(2)` removes the 3.
  it.each([
    '(o => (o.n += 2, o.n *= 3, [o.n++, --o.n, o]))({ n: 1 })',
    '(o => { (o.ids ??= []).push(1, 2); o.ids.splice(0, 1, "a"); o.on ||= 5; return o; })({})',
    '(a => [a.splice(), a.splice(0, undefined), a.splice(2), a])([1, 2, 3])',
    '((a, b) => { a.b = b; b.n = 1; return a.b.n; })({}, {})',
    '(() => { const sum = (n) => (n ? n + sum(n - 1) : 0); return sum(20); })()',
    '(() => { const x = 1; { const x = 2; } if (!x) return 0; else return x; })()',
    '[({}).missing?.(), typeof undeclared, (1.005).toFixed(1), "Ab".toUpperCase()]',
  ])('agrees on %s', (source) => {
    expect(interpreterOver()(source)).toEqual(runAsJavaScript(source, {}));
  });
});

describe('breaking out', () => {
  // Never passed through `exposeFunction`, so expressions should see undefined in its place. The
  // check after each test proves that no route led to a call.
  const appFunction = jest.fn();
  // Builds new values for each case, so that a write in one cannot change the outcome of another.
  // Each entry stands for a different treatment: live state, a read-only view, plain app data,
  // opaque instances, an error and an exposed function.
  const createNames = () => ({
    state: observable({ list: [1], nested: { n: 1 } }),
    cart: readOnly(observable({ total: 5, lines: [{ quantity: 1 }] })),
    model: { title: 'Apples', onPress: appFunction, handlers: [appFunction] },
    instance: new (class Client {
      token = 'secret';
    })(),
    liveMap: observable.map(),
    failure: Object.assign(new Error('Refused'), { config: { token: 'secret' } }),
    send: exposeFunction(() => {}),
  });

  // A write that reached `Object.prototype` would show up on a fresh object literal.
  afterEach(() => {
    expect(appFunction).not.toHaveBeenCalled();
    expect({}).not.toHaveProperty('polluted');
  });

  // The message matters as much as the throw. `state[["__proto__"]]` must fail as a key, after the
  // array has become text, and the `cart` cases must stay read-only through spreading, `concat`
  // and callbacks. For `state.list[1e9]` the index is compared with the length of 1, so no huge
  // sparse array arises.
  it.each<[string, RegExp]>([
    ['"".constructor.constructor("return process")()', /not accessible/],
    ['(() => 1)["const" + "ructor"]', /not accessible/],
    ['state[["__proto__"]].polluted = 1', /not accessible/],
    ['state?.[`prototype`]', /not accessible/],
    ['({ __proto__: state })', /not accessible/],
    ['({ ["constructor"]: 1 })', /not accessible/],
    ['state.__lookupGetter__("__proto__")', /not a function/],
    ['send.call(null)', /not a function/],
    ['[].map.call([], send)', /Cannot read/],
    ['model.onPress()', /not a function/],
    ['[0].map(model.onPress)', /not a function/],
    ['model.handlers.map((handler) => handler())', /not a function/],
    ['state.list.replace([])', /not a function/],
    ['send + ""', /function is not a value/],
    ['process.env', /process is not defined/],
    ['toString()', /toString is not defined/],
    ['eval("1")', /eval is not defined/],
    ['this', /not supported/],
    ['new send()', /not supported/],
    ['import("fs")', /not supported/],
    ['(function () { return this; })()', /not supported/],
    ['({ get a() { return 1; } })', /not supported/],
    ['send`a`', /not supported/],
    ['/(a+)+$/', /not supported/],
    ['async () => 1', /not supported/],
    ['() => { while (true) {} }', /not supported/],
    ['() => { let a = 1; }', /not supported/],
    ['delete state.list', /not supported/],
    ['"list" in state', /not supported/],
    ['1; send()', /Unexpected input/],
    ['state = 1', /Only members/],
    ['send.polluted = 1', /Cannot change/],
    ['model.title = "Pears"', /read-only/],
    ['liveMap.get = () => 1', /read-only/],
    ['cart.total = 0', /read-only/],
    ['cart.lines[0].quantity++', /read-only/],
    ['cart.lines.push({})', /read-only/],
    ['cart.lines.forEach((line) => line.quantity = 0)', /read-only/],
    ['[...cart.lines][0].quantity = 0', /read-only/],
    ['({ ...cart }).lines.splice(0)', /read-only/],
    ['[].concat(cart.lines).find(() => true).quantity = 0', /read-only/],
    ['state.list[1e9] = 1', /not an index/],
    ['state.list.length = 1e9', /not an index/],
  ])('refuses %s', (source, message) => {
    expect(() => interpreterOver(createNames())(source)).toThrow(message);
  });

  // These expressions succeed but reveal or change nothing. Storing `cart` in `state` stores a
  // copy, so writing 9 there leaves the cart's quantity at 1. `state.self` is copied before the
  // write, so the copy has no `self` of its own.
  it.each<[string, unknown]>([
    ['[instance.token, failure.config, failure.message]', [undefined, undefined, 'Refused']],
    ['[{ ...instance }, instance]', [{}, undefined]],
    ['model', { title: 'Apples', handlers: [undefined] }],
    ['({ toString: () => "constructor" }) + ""', '[object Object]'],
    ['(state.copy = cart, state.copy.lines[0].quantity = 9, cart.lines[0].quantity)', 1],
    ['(state.self = state, state.self.self)', undefined],
  ])('gets nothing out of %s', (source, value) => {
    expect(interpreterOver(createNames())(source)).toEqual(value);
  });

  // Applies `step` once for each array element, with `a` as the result so far. Sixty doublings
  // would reach 2 ** 60, far more than could be built or copied.
  const repeat = (step: string, start: string, times = 60) =>
    `[${Array(times).fill(0)}].reduce((a) => ${step}, ${start})`;
  // Fifteen doublings make `s` 32,768 characters long.
  const withLongString = (body: string) => `((s) => ${body})(${repeat('a + a', '"a"', 15)})`;

  // The cost is hidden in single calls or shared references. In the search among long strings,
  // 4,096 elements have the length of the sought string and differ from it only in the last
  // character, so each comparison runs to the end. Nesting `[a, a]` takes little memory, but a
  // copy would visit every path through it.
  it.each<[string, string, RegExp]>([
    ...['includes', 'indexOf', 'split'].map((method): [string, string, RegExp] => [
      `a quadratic ${method} in a string`,
      withLongString(`(s + s).${method}(s + "b")`),
      /steps/,
    ]),
    [
      'a search among long strings',
      withLongString(`${repeat('[...a, ...a]', '[s + "a"]', 12)}.includes(s + "b")`),
      /steps/,
    ],
    ['endless recursion', '((f) => f(f))((f) => f(f))', /nested too deeply/],
    [
      'exponential recursion',
      '((f) => f(f, 40))((f, n) => n && f(f, n - 1) + f(f, n - 1))',
      /steps/,
    ],
    ['a doubling string', repeat('a + a', '"x"'), /string is too long/],
    ['a doubling template', repeat(`\`\${a}\${a}\``, '"x"'), /string is too long/],
    ['a doubling array', repeat('[...a, ...a]', '[1]'), /array is too long/],
    ['a result that doubles by reference', repeat('[a, a]', '1'), /steps/],
    ['such a value in live state', `state.a = ${repeat('({ a, b: a })', '1')}`, /steps/],
    ['such a value as a string', `${repeat('[a, a]', '[]')} + ""`, /steps|too long/],
    ['arrays of holes in a loop', repeat(`[${','.repeat(9000)}].length`, '0'), /steps/],
    [
      'calls with thousands of parameters',
      repeat(`((${Array.from({ length: 9000 }, (_, index) => `p${index}`)}) => 1)()`, '0'),
      /steps/,
    ],
    ['a cyclic argument', '((a) => (a.a = a, send(a)))({})', /nested too deeply/],
    ['a deep source', `${'['.repeat(400)}${']'.repeat(400)}`, /nested too deeply/],
  ])('stops %s, and works afterwards', (_name, source, message) => {
    // The same interpreter runs both expressions, so the second would fail if used-up steps or
    // nesting depth carried over. Its result of 2 also shows that `state.list` still has one
    // element.
    const interpret = interpreterOver(createNames());
    expect(() => interpret(source)).toThrow(message);
    expect(interpret('state.list.length + 1')).toBe(2);
  });

  it('keeps one budget when a callback comes back in through the app', () => {
    const interpret = interpreterOver({
      run: exposeFunction((callback: () => void) => callback()),
    });
    // Each level calls itself twice through the app's `run`, which makes about 2 ** 30 calls. If
    // every return from the app began a new budget, none of them would use it up. Which of the two
    // limits is hit first does not matter here.
    const source = '((f) => f(f, 30))((f, n) => n && [0, 1].map(() => run(() => f(f, n - 1))))';
    expect(() => interpret(source)).toThrow(/steps|nested too deeply/);
  });
});

describe('live state', () => {
  // The first run reads a missing key and must still be repeated once that key is added.
  it('is tracked, also a key that does not exist yet, and leaves as a copy', () => {
    const state = observable<{ ids?: string[] }>({});
    const interpret = interpreterOver({ state });
    const seen: unknown[] = [];
    const stop = autorun(() => seen.push(interpret('state.ids')));

    interpret('state.ids = ["a"]');
    (interpret('() => { state.ids.push("b"); state.ids.push("c"); }') as () => void)();
    stop();

    // The two pushes happen in one action, so `["a", "b"]` is never seen. The second entry still
    // holds only "a", because each result is a copy rather than the live array.
    expect(seen).toEqual([undefined, ['a'], ['a', 'b', 'c']]);
  });

  // The arrow function must come back from the observable as the same callable, not as undefined
  // like a function of the app.
  it('can hold a function of an expression', () => {
    const interpret = interpreterOver({ state: observable({}) });
    expect(interpret('(state.double = (n) => n * 2, state.double(4))')).toBe(8);
  });
});

describe('the math grammar', () => {
  const interpret = interpreterOver({ WIDTH: 300, state: { n: 2 } }, mathGrammar);

  // (300 - 20) / 2 is 140.
  it('computes with names and members', () => {
    expect(interpret('WIDTH > 200 ? (WIDTH - 20) / state.n : 0')).toBe(140);
  });

  // `false && max(1, 2)` would never evaluate its right side, so its refusal shows that syntax is
  // rejected even where it would not run.
  it.each(['state.n = 1', '() => 1', 'false && max(1, 2)', '[1]'])('refuses %s', (source) => {
    expect(() => interpret(source)).toThrow('not supported');
  });
});
