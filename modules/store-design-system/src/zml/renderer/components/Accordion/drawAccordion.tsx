/*
 * Draws collapsible items whose icons, separator, headers and bodies are components of the
 * document themselves, each passed through draw.
 */
import { Accordion } from '../../../../lists';
import { functionOf } from '../../callbacks';
import type { DrawComponent } from '../../Drawing';

/** The keys that it is told are those given below. */
const reporterOf = (field: ((key: number) => void) | undefined) =>
  functionOf(field) as ((key: number | string) => void) | undefined;

/**
 * An item's key is its place in the list, so the callbacks report 0 for the first item and 1 for
 * the second. Reordering the items moves these keys to others. Missing items give an empty
 * accordion.
 */
export const drawAccordion: DrawComponent<'ACCORDION'> = (model, { draw }) => (
  <Accordion
    iconCollapsed={draw(model.iconCollapsed)}
    iconExpanded={draw(model.iconExpanded)}
    isLastSeparatorOmitted={model.isLastSeparatorOmitted}
    items={(model.items ?? []).map(({ body, header, isExpanded }, key) => ({
      body: draw(body),
      header: draw(header),
      isExpanded,
      key,
    }))}
    maxExpandedItems={model.maxExpandedItems}
    onAccordionItemCollapsed={reporterOf(model.onAccordionItemCollapsed)}
    onAccordionItemExpanded={reporterOf(model.onAccordionItemExpanded)}
    separator={draw(model.separator)}
  />
);
