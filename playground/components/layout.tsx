/*
 * Shows the layout building blocks: stacks, touchables, cards, icons, dividers and the screen
 * container with its footer. Most examples are static; the touchable ones share a press counter,
 * which makes it visible whether a press arrived and which handler took it. Screen examples are
 * placed in a frame of fixed height, so that short and long content behave differently on the same
 * page.
 */
import {
  Backdrop,
  Body1,
  Body2,
  Caption1,
  Card,
  Color,
  Divider,
  FilledButton,
  Icon,
  ScreenContentContainer,
  type ScreenContentContainerProps,
  Stack,
  Subtitle1,
  Touchable,
} from 'lumtor-store-design-system';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenFrame } from './ScreenFrame';
import { State } from './State';

const Tile = ({ text }: { text: string }) => (
  <Stack backgroundColor="GREEN5" padding={{ bottom: 8, left: 12, right: 12, top: 8 }}>
    <Body2>{text}</Body2>
  </Stack>
);

/**
 * `as const` keeps values such as 'HORIZONTAL' as literal types; otherwise they would widen to
 * `string`. The full width and grey background expose the space left around the tiles, which is
 * where the distributions differ.
 */
const row = { axis: 'HORIZONTAL', backgroundColor: 'GREY1', spacing: 8, width: '100%' } as const;

/**
 * One count serves all the touchables here, so a press on one updates the number in every label.
 * The nested tile shows no number of its own; its effect is read from the others.
 */
const Counter = () => {
  const [presses, setPresses] = useState(0);
  const press = () => setPresses((count) => count + 1);
  // The disabled example gets the same `onPress`, so an unchanged count after pressing it shows
  // that `disabled` blocks the handler.
  const touchableProps = { backgroundColor: Color.Grey1, borderRadius: 12, onPress: press };
  // A plain function that is called, not a component. As a component defined inside `Counter` it
  // would have a new type on each render, and React would remount its content after every press.
  const label = (text: string) => (
    <Stack
      alignment="CENTER"
      axis="HORIZONTAL"
      paddingHorizontal={16}
      paddingVertical={12}
      spacing={12}
    >
      <Icon iconKey="truck" style={styles.icon} />
      <Subtitle1 style={styles.label}>{text}</Subtitle1>
      <Caption1>{presses}</Caption1>
    </Stack>
  );
  // The inner plus button adds 100 and the tile around it adds 1, so the sum tells who reacted:
  // from 3, pressing the plus gives 103 if the inner handler alone ran, and 104 if the tile fired
  // as well. In the last example the outer touchable has no `onPress`, and the count shows whether
  // the inner one still receives its press.
  return (
    <>
      <State name="Touchable: fades">
        <Touchable {...touchableProps} accessibilityHint="Zählt die Tipper">
          {label('Lieferung verfolgen')}
        </Touchable>
      </State>
      <State name="Touchable: highlighted">
        <Touchable {...touchableProps} activeColor={Color.Green2}>
          {label('Lieferung verfolgen')}
        </Touchable>
      </State>
      <State name="Touchable: scales">
        <Touchable {...touchableProps} activeScale={0.95}>
          {label('Benachrichtigungseinstellungen für Lebensmittellieferungen ändern')}
        </Touchable>
      </State>
      <State name="Touchable: disabled">
        <Touchable {...touchableProps} disabled>
          {label('Lieferung verfolgen')}
        </Touchable>
      </State>
      <State name="Touchable: nested">
        <Touchable {...touchableProps} accessibilityLabel="Kachel">
          <Stack
            alignment="CENTER"
            axis="HORIZONTAL"
            distribution="SPACE_BETWEEN"
            paddingHorizontal={16}
            paddingVertical={12}
          >
            <Body1>{'Bio-Hafermilch'}</Body1>
            <Touchable
              accessibilityLabel="Hinzufügen"
              hitSlop={{ horizontal: 8, vertical: 8 }}
              onPress={() => setPresses((count) => count + 100)}
            >
              <Icon iconKey="plus" style={styles.icon} />
            </Touchable>
          </Stack>
        </Touchable>
      </State>
      <State name="Touchable: a button inside one without onPress">
        <Touchable backgroundColor={Color.Grey1}>
          <Touchable accessibilityLabel="Innen" onPress={press}>
            {label('Innen')}
          </Touchable>
        </Touchable>
      </State>
    </>
  );
};

/**
 * `lines` repeats one sentence to set the content's length; it must not be negative, because
 * `repeat` throws then. The spread comes last, so a caller can also replace the default footer or
 * main content.
 */
const Screen = ({ lines, ...props }: Partial<ScreenContentContainerProps> & { lines: number }) => (
  <ScreenFrame height={240}>
    <ScreenContentContainer
      footerContent={<FilledButton title="Weiter" />}
      mainContent={
        <Body1>{'Deine Lieferung kommt in einem Zeitfenster von 20 Minuten. '.repeat(lines)}</Body1>
      }
      {...props}
    />
  </ScreenFrame>
);

/**
 * The stack around the card has a fixed size of 150 × 180, because the content inside is sized in
 * percentages and needs something definite to refer to. In the last state `Backdrop` follows
 * `Screen` within the same `View`, an order that lets it paint over the screen.
 */
export default () => (
  <>
    <State name="Stack: column">
      <Stack spacing={8}>
        <Tile text="Erstens" />
        <Tile text="Zweitens" />
      </Stack>
    </State>
    {(['START', 'CENTER', 'SPACE_BETWEEN', 'FILL'] as const).map((distribution) => (
      <State key={distribution} name={`Stack: row, ${distribution}`}>
        <Stack {...row} distribution={distribution}>
          <Tile text="Eins" />
          <Tile text="Zwei" />
          <Tile text="Drei" />
        </Stack>
      </State>
    ))}
    <State name="Stack: wrapped">
      <Stack {...row} wrap="WRAP">
        {['Lebensmittellieferung', 'Süßkartoffeln', 'Frischkäsezubereitung', 'Brot'].map((text) => (
          <Tile key={text} text={text} />
        ))}
      </Stack>
    </State>
    <Counter />
    <State name="Card">
      <Stack height={180} width={150}>
        <Card accessibilityLabel="Apfel" onPress={() => {}} rotate="-3deg">
          <Stack
            alignment="CENTER"
            backgroundColor="GREEN5"
            distribution="CENTER"
            height="100%"
            width="100%"
          >
            <Icon iconKey="apple" style={styles.picture} />
          </Stack>
        </Card>
      </Stack>
    </State>
    <State name="Icon: plain, tinted, unknown">
      <Stack axis="HORIZONTAL" spacing={16}>
        <Icon iconKey="truck" style={styles.icon} />
        <Icon iconKey="truck" style={[styles.icon, { tintColor: Color.Red1 }]} />
        <Icon iconKey="iconOfANewerServer" style={styles.icon} />
      </Stack>
    </State>
    <State name="Divider">
      <Divider />
    </State>
    <State name="Screen: short content">
      <Screen lines={1} />
    </State>
    <State name="Screen: long content, scrolling footer">
      <Screen lines={6} />
    </State>
    <State name="Screen: long content above a sticky, elevated footer">
      <Screen isFooterContentSticky lines={6} renderElevatedFooter />
    </State>
    <State name="Backdrop">
      <View>
        <Screen lines={1} />
        <Backdrop />
      </View>
    </State>
  </>
);

const styles = StyleSheet.create({
  icon: { height: 24, width: 24 },
  // `minWidth: 0` lets the browser break a word that is too long.
  label: { flex: 1, minWidth: 0 },
  picture: { height: 64, width: 64 },
});
