// Pages as a faulty backend might send them. They are for developers, so they are in English only.
import { box, type Model, sides, text } from '../../markup';
import {
  block,
  callback,
  expression,
  fullScreenPage,
  horizontalBlock,
  leaf,
  openPage,
  type PageDocument,
  reload,
  size,
  suspense,
} from '../../pages';
import { heading, margin, touchable } from './nodes';

/**
 * The visible text of a mistake, at the full width of its parent. Most labels say what is wrong
 * with the node around them. 'Never shown' marks content that the app should leave out, so seeing
 * that text on the screen means that the app handled the mistake in another way.
 */
const line = (label: string): Model =>
  box(text(label, 'BODY2'), { padding: sides(margin, 12), width: '100%' });

/**
 * Holds back a mistake until somebody presses it, so that the page can list many of them and still
 * render. `onPress` accepts any object, which lets an action of an unknown type such as TELEPORT
 * through the type check. The press is the only faulty part: the leaf and its label are ordinary.
 * A mistake that breaks the render itself cannot be listed this way, and so it has a page of its
 * own, which one of these buttons opens.
 */
const button = (id: string, label: string, onPress: object) =>
  leaf(id, touchable(onPress, line(`#(GREEN1)${label}#(GREEN1)`)));

/** Mistakes that the page survives. */
export const mistakesPage = (): PageDocument =>
  fullScreenPage(
    'mistakes',
    block('mistakes', [
      heading('layout', 'Layout'),
      leaf(
        'negative-size',
        box(line('A negative size'), { height: '100%', overflow: 'hidden' }),
        size(-40, -1),
      ),
      leaf('too-wide', line('Wider than the page'), size(44, 9000)),
      leaf('twin', line('Two components…')),
      leaf('twin', line('…with the same id')),
      leaf('unknown-markup', box({ type: 'HOLOGRAM', child: line('Inside an unknown component') })),
      leaf('future-version', line('Never shown'), { zml: { zmlVersion: '99.0.0' } }),
      leaf('empty-tile', line('A tile without a product'), {
        content: { type: 'SELLING_UNIT_TILE' },
      }),
      block('unknown-layout', [leaf('in-unknown-layout', line('Never shown'))], {
        type: 'MASONRY',
      }),
      horizontalBlock('empty-row', 0, [], { focusedItemId: 'nobody' }),
      suspense('no-such-slot', { error: leaf('slot-error', line('The slot failed to load')) }),
      heading('actions', 'Actions'),
      button('throws', 'A callback that throws', callback('() => nothing.here')),
      button(
        'escapes',
        'A callback that leaves the sandbox',
        callback("() => min.constructor('return this')()"),
      ),
      button(
        'writes',
        'A callback that writes to the cart',
        callback("() => getGlobalState('cart').checkoutTotalPrice = 0"),
      ),
      button('timer', 'A timer that throws', callback("() => setTimeout(() => fetch('/'), 0)")),
      button('unknown-action', 'An unknown action', { actionType: 'TELEPORT' }),
      button('missing-slot', 'Reload a slot that the service lacks', reload('no-such-slot')),
      button('broken-page', 'A page with a broken expression', openPage('broken')),
      button('missing-page', 'A page that does not exist', openPage('no-such-page')),
    ]),
    { type: 'STATIC', title: 'Mistakes' },
  );

/** An expression that throws during a render replaces the whole page with the error view. */
export const brokenPage = (): PageDocument =>
  fullScreenPage(
    'broken',
    block('broken', [leaf('line', line('Never shown'), { isHidden: expression('1 +') })]),
  );
