import type { ZMLComponentModelOf } from 'lumtor-store-core';
import { createElement } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Stack } from '../../../layout';
import { Accordion } from '../../../lists';
import { ClosableContent } from '../../../preservedState';
import { ZMLColorFormatter } from '../../../zmlMappers';
import { Container } from '../../components';
import { AnimationContainer } from '../../components/AnimationContainer';
import { ReferenceContainer } from '../../components/ReferenceContainer';
import { ZMLModalView } from '../../components/ZMLModalView';
import type { ComponentRenderer, RenderContext } from '../RenderContext';
import { functionOnly, optionalA11yProps, toPressHandler } from './modelProps';
import { replacesSiblings } from './products';

const renderPlainStack = (
  model: ZMLComponentModelOf<'STACK'>,
  context: RenderContext,
  style?: ViewStyle,
) =>
  createElement(
    Stack,
    {
      ...optionalA11yProps(model, context),
      style,
      alignContent: model.alignContent,
      alignment: model.alignment,
      axis: model.axis,
      backgroundColor: model.backgroundColor,
      distribution: model.distribution,
      height: model.height,
      opacity: model.opacity,
      padding: model.padding,
      paddingHorizontal: model.paddingHorizontal,
      paddingVertical: model.paddingVertical,
      spacing: model.spacing,
      testID: model.testID,
      width: model.width,
      wrap: model.wrap,
    },
    // Spread as arguments: models have no keys, so children are identified by position.
    ...(model.children ?? []).map((child) => context.render(child)),
  );

/** With a screen reader, a product tile is one element: its accessibility container. */
export const renderStack: ComponentRenderer<'STACK'> = (model, context) => {
  const overlay = context.isScreenReaderEnabled && model.children?.find(replacesSiblings);
  if (!overlay) return renderPlainStack(model, context);
  const siblings: typeof model = {
    ...model,
    children: model.children?.filter((child) => child !== overlay),
    height: undefined,
    hideFromAccessibility: true,
    width: undefined,
  };
  return (
    <View style={{ flexShrink: 1, height: model.height, width: model.width }}>
      {renderPlainStack(siblings, context, styles.fill)}
      {context.render(overlay)}
    </View>
  );
};

/** React Native on Android crashes on any other `pointerEvents` value. */
const validPointerEvents = new Set<unknown>(['auto', 'box-none', 'box-only', 'none']);

export const renderContainer: ComponentRenderer<'CONTAINER'> = (model, context) => (
  <Container
    {...optionalA11yProps(model, context)}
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
    pointerEvents={validPointerEvents.has(model.pointerEvents) ? model.pointerEvents : undefined}
    shadow={model.shadow}
    width={model.width}
  >
    {context.render(model.child)}
  </Container>
);

/** A container that fills its parent unless it has a size. */
export const renderBox: ComponentRenderer<'BOX'> = (model, context) =>
  renderContainer(
    {
      ...model,
      height: model.height ?? '100%',
      type: 'CONTAINER',
      width: model.width ?? '100%',
    },
    context,
  );

/** `Accordion` passes back the item keys, which are the indexes here. */
const toItemCallback = (field: ((key: number) => void) | undefined) =>
  functionOnly(field) as ((key: number | string) => void) | undefined;

export const renderAccordion: ComponentRenderer<'ACCORDION'> = (model, context) => (
  <Accordion
    iconCollapsed={context.render(model.iconCollapsed)}
    iconExpanded={context.render(model.iconExpanded)}
    isLastSeparatorOmitted={model.isLastSeparatorOmitted}
    items={(model.items ?? []).map(({ body, header, isExpanded }, key) => ({
      body: <ClosableContent>{context.render(body)}</ClosableContent>,
      header: context.render(header),
      isExpanded,
      key,
    }))}
    maxExpandedItems={model.maxExpandedItems}
    onAccordionItemCollapsed={toItemCallback(model.onAccordionItemCollapsed)}
    onAccordionItemExpanded={toItemCallback(model.onAccordionItemExpanded)}
    separator={context.render(model.separator)}
  />
);

export const renderModal: ComponentRenderer<'MODAL'> = (model, context) => (
  <ZMLModalView
    avoidKeyboard={model.avoidKeyboard}
    isVisible={model.isVisible}
    onDismiss={toPressHandler(model.onDismiss, context)}
  >
    <ClosableContent>{context.render(model.child)}</ClosableContent>
  </ZMLModalView>
);

export const renderAnimationContainer: ComponentRenderer<'ANIMATION_CONTAINER'> = (
  model,
  context,
) => (
  <AnimationContainer
    presets={model.presets}
    referenceId={model.id}
    selectedPreset={model.selectedPreset}
  >
    {context.render(model.child)}
  </AnimationContainer>
);

export const renderReferenceContainer: ComponentRenderer<'REFERENCE_CONTAINER'> = (
  model,
  context,
) => <ReferenceContainer referenceId={model.id}>{context.render(model.child)}</ReferenceContainer>;

const styles = StyleSheet.create({ fill: { flexGrow: 1 } });
