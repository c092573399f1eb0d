/*
 * Shows product tiles, sold-out notices, images, prices, toggles, range sliders and animations. At
 * load it fills the shared cart repository with available and sold-out articles. Steppers and
 * notices get the id of an article and no quantity or status, and presses on a stepper go back to
 * the repository through `change`. Everything else, such as an opened tile, the last action's
 * target or a chosen range, is state of the component that shows it.
 */
import {
  AvailabilityStatusType,
  type CartOperationType,
  CartRepository,
  type CartSellingUnit,
  ZMLUnavailabilityPresentationStyle,
} from 'lumtor-store-core';
import {
  AnimatedAsset,
  Body2,
  Caption1,
  Color,
  Container,
  DerivativeImage,
  LocalImage,
  PriceView,
  RangeSlider,
  StepperContainer,
  type StepperContainerProps,
  Toggle,
  Touchable,
  UnavailabilityContainer,
} from 'lumtor-store-design-system';
import { type PropsWithChildren, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { State } from './State';

const inCart = (quantity: number): CartSellingUnit => ({
  quantity,
  availabilityStatus: { type: AvailabilityStatusType.Available },
});

/**
 * An article that cannot be ordered. Each replacement id doubles as its image id, so 'oranges'
 * becomes `{ sellingUnitId: 'oranges', imageId: 'oranges' }`. The quantity is 0 unless the article
 * was already in the cart when it sold out.
 */
const soldOut = (label: string, replacements: string[], quantity = 0): CartSellingUnit => ({
  quantity,
  availabilityStatus: {
    type: AvailabilityStatusType.Unavailable,
    label,
    deeplink: 'app://alternatives',
    reason: 'OUT_OF_STOCK',
    replacements: replacements.map((id) => ({ sellingUnitId: id, imageId: id })),
  },
});

const cart = CartRepository.getInstance();
// Runs at load, before a component is drawn. The entries cover the different cases: a small and a
// large quantity, sold out with 2 in the cart, and three, one or no replacements. Some labels have
// two lines, split by the line break. The total is a fixed number and is not computed from the
// entries.
cart.setCart({
  sellingUnits: {
    milk: inCart(3),
    eggs: inCart(99),
    bread: soldOut('Ausverkauft', [], 2),
    strawberries: soldOut('Gerade keine Saison\nKommt wieder', ['blueberries', 'grapes', 'apples']),
    lemons: soldOut('Zurzeit nicht verfügbar\nBald wieder da', ['oranges']),
    carrots: soldOut('Ausverkauft', []),
  },
  sellingUnitsTotalPrice: 1000,
});

/**
 * Shared by all steppers on the page, so that each press gets an id of its own: press-1, press-2
 * and so on, whichever tile it came from.
 */
let presses = 0;
/**
 * Returns the handler for one stepper button. The counter rises inside it, on a press, so drawing
 * a stepper again uses up no ids. Each press moves the quantity by 1, at the same price for every
 * article.
 */
const change = (type: CartOperationType, sellingUnitId: string) => () => {
  presses += 1;
  const operation = { type, sellingUnitId, quantity: 1, sellingUnitPrice: 199 };
  cart.modifyCart([operation], `press-${presses}`);
};

/**
 * The id goes both to the stepper and into its two handlers, so what it shows and what it changes
 * are the same article. The props that follow the spread are fixed for all tiles.
 */
const Stepper = (
  props: Pick<StepperContainerProps, 'borderRadius' | 'height' | 'sellingUnitId'>,
) => (
  <StepperContainer
    {...props}
    color={Color.Red1}
    onDecrementPress={change('REMOVE', props.sellingUnitId)}
    onIncrementPress={change('ADD', props.sellingUnitId)}
    showCollapsed
    showCollapsedRemoveButton
  />
);

interface TileProps extends PropsWithChildren {
  id: string;
  width?: number;
}

/** A product tile with the layout of the service's documents. */
const Tile = ({ children, id, ...props }: TileProps) => {
  // Half the window less 45, which is the page's padding of 16 on both sides plus the row's gap of
  // 13, so two tiles fill a row: a window of 390 gives 172.5. The hook runs even if a width is
  // passed, since hooks may not be called conditionally.
  const half = (useWindowDimensions().width - 45) / 2;
  const { width = half } = props;
  // Set on a press and never reset, so a tile that was opened once keeps its text until it is
  // mounted again. A press on the stepper that changes this text has reached the tile too.
  const [isOpened, setIsOpened] = useState(false);
  // The picture is a square, and the stepper lies over its lower part: at a width of 104 it starts
  // 66 from the top, which is 38 above the picture's lower edge.
  return (
    <Touchable borderRadius={12} onPress={() => setIsOpened(true)}>
      <Container width={width}>
        <Container backgroundColor={Color.Grey0} borderRadius={10} height={width} width={width}>
          <DerivativeImage
            model={{
              type: 'IMAGE',
              source: { id },
              height: width,
              resizeMode: 'CONTAIN',
              width,
            }}
          />
        </Container>
        <Container absolutePosition={{ left: 6, right: 6, top: width - 38 }}>
          <Stepper sellingUnitId={id} />
        </Container>
        <Container height={100} padding={{ bottom: 8, top: 6 }}>
          <PriceView centsValue={9} eurosValue={2} />
          <Body2>{isOpened ? 'Geöffnet' : id}</Body2>
          <Caption1>{'500 g'}</Caption1>
        </Container>
        {children}
      </Container>
    </Touchable>
  );
};

const { SellingUnitDetailPage, SellingUnitMiniTile, SellingUnitRegularTile, SellingUnitWideTile } =
  ZMLUnavailabilityPresentationStyle;

/**
 * The wide tile has no entry, so its notice gets undefined as its colour.
 */
const colors: Record<string, string> = {
  [SellingUnitDetailPage]: Color.Orange1,
  [SellingUnitMiniTile]: Color.Grey1,
  [SellingUnitRegularTile]: Color.Grey1,
};

/**
 * Prints where the last action of a notice would lead instead of going there. Actions without a
 * target are ignored and leave the earlier text in place.
 */
const Unavailability = ({ id, style }: { id: string; style: string }) => {
  const [target, setTarget] = useState('');
  return (
    <>
      <UnavailabilityContainer
        color={colors[style]}
        onAction={(action) => 'target' in action && setTarget(`${action.target}`)}
        presentationStyle={style}
        sellingUnitId={id}
        sellingUnitIds={[id]}
      />
      {target !== '' && <Body2>{target}</Body2>}
    </>
  );
};

const Switches = () => {
  const [reports, setReports] = useState('');
  // Appends to one text for all the toggles, so switching one on and off adds "true false", and a
  // report that comes twice shows up twice.
  const onChange = (isOn: boolean) => setReports((before) => `${before} ${isOn}`);
  return (
    <View style={[styles.row, styles.prices]}>
      <Toggle accessibilityLabel="Nur Bio" onChange={onChange} />
      <Toggle accessibilityLabel="Nur Angebote" onChange={onChange} value />
      <Toggle accessibilityLabel="Nur Vorrat" disabled onChange={onChange} value />
      <Toggle
        accessibilityLabel="Groß"
        activeBackgroundColor={Color.Red1}
        borderWidth={2}
        height={40}
        onChange={onChange}
        width={72}
      />
      <Body2>{reports}</Body2>
    </View>
  );
};

/**
 * The slider's values come from this state and its changes go back into it. `onChange` passes the
 * two ends as separate arguments, which the rest parameter gathers into the pair: 30 and 80 become
 * [30, 80]. The second slider has neither values nor a handler.
 */
const PriceRange = () => {
  const [[from, to], setRange] = useState([20, 80]);
  return (
    <>
      <RangeSlider
        accessibilityLabel="Preis"
        maxThumbComponent={<View style={styles.thumb} />}
        maxValue={to}
        minThumbComponent={<View style={styles.thumb} />}
        minValue={from}
        onChange={(...range) => setRange(range)}
        trackActiveColor={Color.Green1}
        trackHeight={4}
        width={280}
      />
      <Body2>{`${from} – ${to}`}</Body2>
      <RangeSlider accessibilityLabel="Gewicht" disabled width={280} />
    </>
  );
};

/**
 * One toggle plays and stops both animations, which start out stopped. Only the first one loops.
 */
const Animations = () => {
  const [isPlaying, setIsPlaying] = useState(false);
  return (
    <View style={[styles.row, styles.prices]}>
      <Toggle accessibilityLabel="Abspielen" onChange={setIsPlaying} />
      <AnimatedAsset height={80} isPlaying={isPlaying} loop source={{ id: 'loader' }} width={80} />
      <AnimatedAsset height={80} isPlaying={isPlaying} source={{ id: 'address' }} width={80} />
    </View>
  );
};

/**
 * "apples" appears twice among the first tiles: both show the same article of the cart, but each
 * is opened on its own. It has no entry in the prepared cart, unlike milk and bread beside it. The
 * picture sized in percent needs the fixed frame around it to measure against.
 */
export default () => (
  <>
    <State name="Tiles">
      <View style={styles.row}>
        <Tile id="milk" />
        <Tile id="apples" />
        <Tile id="bread" />
        <Tile id="apples" />
      </View>
    </State>
    <State name="Tiles: sold out">
      <View style={styles.row}>
        {['strawberries', 'lemons', 'carrots'].map((id) => (
          <Tile id={id} key={id}>
            <Unavailability id={id} style={SellingUnitRegularTile} />
          </Tile>
        ))}
      </View>
    </State>
    <State name="Tiles: sold out, mini and wide">
      <View style={styles.row}>
        <Tile id="strawberries" width={104}>
          <Unavailability id="strawberries" style={SellingUnitMiniTile} />
        </Tile>
        <Tile id="carrots" width={104}>
          <Unavailability id="carrots" style={SellingUnitWideTile} />
        </Tile>
      </View>
    </State>
    <State name="Product page: sold out">
      <Unavailability id="strawberries" style={SellingUnitDetailPage} />
    </State>
    <State name="Image: measured, from the document, none">
      <View style={styles.row}>
        <View style={styles.frame}>
          <DerivativeImage
            model={{ type: 'IMAGE', source: { id: 'milk' }, width: '100%', height: '100%' }}
          />
        </View>
        <LocalImage
          localImageSource="R0lGODlhAgACAIAAAP8AAAAA/yH5BAAAAAAALAAAAAACAAIAAAIDRB4FADs="
          model={{ type: 'IMAGE', width: 80, height: 80 }}
        />
        <DerivativeImage model={{ type: 'IMAGE', source: { id: 'none' }, width: 80, height: 80 }} />
      </View>
    </State>
    <State name="Toggle: off, on, disabled">
      <Switches />
    </State>
    <State name="Range slider">
      <PriceRange />
    </State>
    <State name="Animated asset">
      <Animations />
    </State>
    <State name="Price">
      <View style={[styles.row, styles.prices]}>
        <PriceView centsValue={99} eurosValue={12} />
        <PriceView centsValue={5} currencySymbolPosition="suffix" eurosValue={0} />
        <PriceView centsValue={0} currencySymbolPosition="prefix" eurosValue={1} isNegative />
        <PriceView centsValue={50} color="GREEN1" eurosValue={3} priceSign="+" />
        <PriceView centsValue={49} color={Color.Red1} eurosValue={2} fontSize={32} />
        <PriceView centsValue={99} color="GREY3" eurosValue={2} fontSize={16} isCrossed />
        <PriceView
          centsValue={99}
          currencySymbolPosition="suffix"
          eurosValue={1234}
          isCrossed
          opacity={0.5}
        />
      </View>
    </State>
  </>
);

/**
 * The gap of 13 in `row` is part of the 45 in Tile; a larger gap alone would push the second tile
 * onto the next line. `prices` is applied after `row` and widens the gap to 20.
 */
const styles = StyleSheet.create({
  frame: { height: 80, width: 120 },
  prices: { alignItems: 'center', gap: 20 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 13 },
  thumb: {
    backgroundColor: Color.White,
    borderColor: Color.Green1,
    borderRadius: 12,
    borderWidth: 2,
    height: 24,
    width: 24,
  },
});
