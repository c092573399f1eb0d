import { type AddressAutoComplete, type Coordinates, useLocalization } from 'lumtor-store-core';
import { Body1, Color, FilledButton, Icon, useLatestCallback } from 'lumtor-store-design-system';
import { type MapRegion, MapView, type MapViewHandle } from 'lumtor-store-platform';
import { memo, useEffect, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  isWithinPickerRadius,
  type LocationPickerState,
  PICKER_RADIUS,
  toPickerRegion,
} from './locationPickerSlice';
import { MapCenter } from './MapCenter';
import { mapStyles, NO_COORDINATES, PIN_HEIGHT, PIN_WIDTH } from './mapStyles';

interface LocationPickerScreenProps {
  screenState: LocationPickerState;
  /** Its coordinates are the centre of the allowed circle. */
  addressAutoComplete?: AddressAutoComplete;
  updatePickerLocation: (region: MapRegion) => void;
  updateCenterLocation: (start: Coordinates) => void;
  setPickerLocation: (point: Coordinates) => void;
  onPickerLocationChosen: (point: Coordinates) => void;
}

const STARTING_SPACE_BETWEEN_PIN_AND_CROSS = 8;
const pinOffset = { dragging: -4, initial: -16, resting: STARTING_SPACE_BETWEEN_PIN_AND_CROSS };
const pinTiming = { duration: 150 };

/** Lets the customer move the map under a fixed pin, to mark their entrance. */
export const LocationPickerScreen = ({
  addressAutoComplete,
  onPickerLocationChosen,
  screenState,
  setPickerLocation,
  updateCenterLocation,
  updatePickerLocation,
}: LocationPickerScreenProps) => {
  const start = addressAutoComplete?.coordinates ?? NO_COORDINATES;

  const reportStart = useLatestCallback(() => {
    updatePickerLocation(toPickerRegion(start));
    updateCenterLocation({ latitude: start.latitude, longitude: start.longitude });
  });
  useEffect(() => void reportStart(), [reportStart]);

  const handleRegionChange = useLatestCallback(
    ({ latitude, latitudeDelta, longitude, longitudeDelta }: MapRegion) =>
      updatePickerLocation({ latitude, latitudeDelta, longitude, longitudeDelta }),
  );

  const confirm = useLatestCallback(() => {
    const { latitude, longitude } = screenState.pickerLocation;
    setPickerLocation({ latitude, longitude });
    onPickerLocationChosen({ latitude, longitude });
  });

  // `screenState` changes on every frame of a drag, so both children are memoised.
  return (
    <View style={styles.screen}>
      <PickerMap onRegionChange={handleRegionChange} start={start} />
      <ConfirmationCard
        isDisabled={!screenState.isInsideDeliveryArea || !addressAutoComplete?.coordinates}
        onConfirm={confirm}
      />
    </View>
  );
};

interface PickerMapProps {
  start: Coordinates;
  onRegionChange: (region: MapRegion) => void;
}

const PickerMap = memo(({ onRegionChange, start }: PickerMapProps) => {
  const { l10n } = useLocalization();
  const map = useRef<MapViewHandle>(null);
  const circle = useMemo(
    () => ({ center: start, radius: PICKER_RADIUS, strokeColor: Color.Green1 }),
    [start],
  );

  const pinAndCrossTranslateY = useSharedValue(pinOffset.initial);
  const crossOpacity = useSharedValue(1);
  const pinStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: pinAndCrossTranslateY.value }],
  }));
  const crossStyle = useAnimatedStyle(() => ({
    opacity: crossOpacity.value,
    transform: [{ translateY: pinAndCrossTranslateY.value }],
  }));

  const liftPin = () => {
    pinAndCrossTranslateY.set(withTiming(pinOffset.dragging, pinTiming));
    crossOpacity.set(1);
  };

  const dropPin = (region: MapRegion) => {
    pinAndCrossTranslateY.set(withTiming(pinOffset.resting, pinTiming));
    crossOpacity.set(0);
    if (!isWithinPickerRadius(region, start)) map.current?.animateToRegion(toPickerRegion(start));
  };

  return (
    <>
      <MapView
        accessibilityLabel={l10n('Entry.AddressEntranceAdjust.MovePinModal.ContentText.COPY')}
        circle={circle}
        initialRegion={toPickerRegion(start)}
        onPanDrag={liftPin}
        onRegionChange={onRegionChange}
        onRegionChangeComplete={dropPin}
        ref={map}
        testID="Entry.AddressEntranceAdjust.MapView"
      />
      <MapCenter isFullScreen>
        <Animated.View
          style={[styles.crossFrame, crossStyle]}
          testID="Entry.AddressEntranceAdjust.Cross"
        >
          <Icon iconKey="locationCross" style={styles.cross} />
        </Animated.View>
        <Animated.View style={[styles.pinFrame, pinStyle]} testID="Entry.AddressEntranceAdjust.Pin">
          <Icon iconKey="locationPin" style={mapStyles.pin} />
        </Animated.View>
      </MapCenter>
    </>
  );
});

interface ConfirmationCardProps {
  isDisabled: boolean;
  onConfirm: () => void;
}

const ConfirmationCard = memo(({ isDisabled, onConfirm }: ConfirmationCardProps) => {
  const { l10n } = useLocalization();
  const { bottom } = useSafeAreaInsets();
  return (
    <View
      style={[mapStyles.floatingCard, styles.card, { bottom: bottom + 26 }]}
      testID="Entry.AddressEntranceAdjust.MovePinModal"
    >
      <Body1 style={styles.text} testID="Entry.AddressEntranceAdjust.MovePinModal.ContentText">
        {l10n('Entry.AddressEntranceAdjust.MovePinModal.ContentText.COPY')}
      </Body1>
      <FilledButton
        disabled={isDisabled}
        fillColor={Color.Red1}
        onPress={onConfirm}
        testID="Entry.AddressEntranceAdjust.MovePinModal.NextButton"
        title={l10n('Entry.AddressEntranceAdjust.MovePinModal.NextButton.COPY')}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  card: { gap: 16, left: 16, padding: 20, right: 16 },
  cross: { height: 6, tintColor: Color.Grey4, width: 16 },
  crossFrame: { left: -8, position: 'absolute', top: -3 },
  pinFrame: {
    left: -PIN_WIDTH / 2,
    position: 'absolute',
    top: -PIN_HEIGHT - STARTING_SPACE_BETWEEN_PIN_AND_CROSS,
  },
  screen: { flex: 1 },
  text: { textAlign: 'center' },
});
