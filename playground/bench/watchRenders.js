/**
 * Runs in the page before React does, which reports each commit to its developer tools. Counts in
 * `renders` the components that come into the element `renders.of`, and those that are drawn again
 * inside and outside of it.
 */
(() => {
  const performedWork = 1;
  const renders = { added: 0, inside: 0, of: undefined, outside: 0 };
  window.renders = renders;

  const elementAround = (fiber) =>
    fiber && (fiber.stateNode instanceof Element ? fiber.stateNode : elementAround(fiber.return));

  const collect = (fiber) => {
    const isComponent = ['function', 'object'].includes(typeof fiber.type) && fiber.type !== null;
    if (isComponent && fiber.flags & performedWork) {
      const isInside = renders.of.contains(elementAround(fiber));
      renders[!isInside ? 'outside' : fiber.alternate ? 'inside' : 'added'] += 1;
    }
    // React copies the fibers of a component that it draws; what it left alone is still the same.
    if (fiber.child === fiber.alternate?.child) return;
    for (let child = fiber.child; child; child = child.sibling) collect(child);
  };

  window.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
    inject: () => 1,
    // Nobody asks while drawings are timed.
    onCommitFiberRoot: (_renderer, { current }) => renders.of && collect(current),
    onCommitFiberUnmount() {},
    supportsFiber: true,
  };
})();
