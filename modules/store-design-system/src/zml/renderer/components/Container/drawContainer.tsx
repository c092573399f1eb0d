/*
 * Draws a styled view around one child, with colors converted by the formatter on the way. Boxes
 * come through here too, once their missing sizes are filled in.
 */
import { ZMLColorFormatter } from '../../../../zmlMappers';
import { Container } from '../../../commerce';
import type { DrawComponent } from '../../Drawing';
import { spokenProps } from '../../spokenProps';

/** Android ends the app over any other value. */
const pointerEvents = new Set<unknown>(['auto', 'box-none', 'box-only', 'none']);

/**
 * The spoken props come first, so a field named below wins over one of the same name. A
 * pointerEvents outside the set, such as "box", becomes undefined.
 */
export const drawContainer: DrawComponent<'CONTAINER'> = (model, drawing) => (
  <Container
    {...spokenProps(model, drawing)}
    absolutePosition={model.absolutePosition}
    aspectRatio={model.aspectRatio}
    backgroundColor={ZMLColorFormatter(model.backgroundColor)}
    borderColor={ZMLColorFormatter(model.borderColor)}
    borderRadius={model.borderRadius}
    borderWidth={model.borderWidth}
    height={model.height}
    opacity={model.opacity}
    overflow={model.overflow}
    padding={model.padding}
    pointerEvents={pointerEvents.has(model.pointerEvents) ? model.pointerEvents : undefined}
    shadow={model.shadow}
    width={model.width}
  >
    {drawing.draw(model.child)}
  </Container>
);
