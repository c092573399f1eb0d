/**
 * Injected before React loads, as a stand-in for the React DevTools hook. While
 * `renderCounts.within` is an element, it counts the components that mount and re-render inside
 * it, and those that render outside it. See `countRenders` in measure.ts.
 */
(() => {
  const PerformedWork = 1;
  const counts = { mounted: 0, outside: 0, rerendered: 0, within: undefined };
  window.renderCounts = counts;

  const closestElement = (fiber) =>
    fiber && (fiber.stateNode instanceof Element ? fiber.stateNode : closestElement(fiber.return));

  const visit = (fiber) => {
    const isComponent = ['function', 'object'].includes(typeof fiber.type) && fiber.type !== null;
    if (isComponent && fiber.flags & PerformedWork) {
      const isInside = counts.within.contains(closestElement(fiber));
      counts[!isInside ? 'outside' : fiber.alternate ? 'rerendered' : 'mounted'] += 1;
    }
    // React reuses the child fibers of a subtree that it skipped.
    if (fiber.child === fiber.alternate?.child) return;
    for (let child = fiber.child; child; child = child.sibling) visit(child);
  };

  window.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
    inject: () => 1,
    onCommitFiberRoot: (_renderer, { current }) => counts.within && visit(current),
    onCommitFiberUnmount() {},
    supportsFiber: true,
  };
})();
