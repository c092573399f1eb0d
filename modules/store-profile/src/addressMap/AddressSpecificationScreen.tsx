import { NavigationContext } from '@react-navigation/native';
import { type AsyncState, isLoading, useSubmit } from 'lumtor-store-app-kit';
import {
  type AddressAutoComplete,
  type Coordinates,
  isFieldInvalid,
  isInvalidDataError,
  useLocalization,
} from 'lumtor-store-core';
import {
  Body1,
  Caption1,
  Color,
  DimmingTouchable,
  FilledButton,
  Header1,
  Icon,
  ScreenFooter,
  Subtitle2,
  useAccessibilityFocus,
  useScreenReaderHiddenProps,
} from 'lumtor-store-design-system';
import { type MapRegion, MapView, type MapViewHandle } from 'lumtor-store-platform';
import { use, useEffect, useRef, useState } from 'react';
import { StyleSheet, type Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  type CheckAddressResult,
  isInsideDeliveryArea,
  isOutsideDeliveryArea,
} from './checkAddressResult';
import { MapCenter } from './MapCenter';
import { mapStyles, NO_COORDINATES, PIN_HEIGHT, PIN_WIDTH } from './mapStyles';

export interface AddressSpecificationScreenProps {
  addressAutoComplete?: AddressAutoComplete;
  /** An error state's `data` is the server error. */
  checkAddressState: AsyncState<CheckAddressResult, unknown>;
  /** Shows Save instead of Next. */
  isProfileRoute?: boolean;
  onAddressSpecificationSubmit: () => void;
  /** Called after a result was handled. */
  resetState: () => void;
  onAddressInsideDeliveryArea: (b2bEnabled: boolean) => void;
  onAddressOutsideDeliveryArea: (consentOptInToken: string) => void;
  onAdjustPin: () => void;
  onInvalidEmail: () => void;
}

/** Shows the address from the search on a map, and submits it. */
export const AddressSpecificationScreen = ({
  addressAutoComplete,
  checkAddressState,
  isProfileRoute = false,
  onAddressInsideDeliveryArea,
  onAddressOutsideDeliveryArea,
  onAddressSpecificationSubmit,
  onAdjustPin,
  onInvalidEmail,
  resetState,
}: AddressSpecificationScreenProps) => {
  const { l10n } = useLocalization();
  const { bottom } = useSafeAreaInsets();
  const mapA11yProps = useScreenReaderHiddenProps();

  const [state, submit] = useSubmit(checkAddressState, onAddressSpecificationSubmit, {
    onSuccess: ({ data }) => {
      if (isInsideDeliveryArea(data)) onAddressInsideDeliveryArea(data.b2bEnabled);
      else if (isOutsideDeliveryArea(data)) onAddressOutsideDeliveryArea(data.consentOptInToken);
      resetState();
    },
    onError: ({ data: error }) => {
      if (!isInvalidDataError(error) || !isFieldInvalid(error.details, 'email')) return;
      onInvalidEmail();
      resetState();
    },
    // The location picker can be opened while the request runs.
    whileUnfocused: true,
  });

  const navigation = use(NavigationContext);
  const [title, focusTitle] = useAccessibilityFocus<Text>();
  useEffect(focusTitle, [focusTitle]);
  useEffect(() => navigation?.addListener('focus', focusTitle), [focusTitle, navigation]);

  const buttonTitle = l10n(
    isProfileRoute
      ? 'Generic.Action.SaveButton.Value.COPY'
      : 'Entry.AddressSpecification.NextButton.COPY',
  );

  return (
    <View style={styles.screen}>
      {/* Screen readers skip the card too: it leads to a map that must be dragged by sight. */}
      <View {...mapA11yProps} style={styles.mapArea}>
        <MapPreview coordinates={addressAutoComplete?.coordinates} />
        <AdjustPinCard onPress={() => onAdjustPin()} />
      </View>
      <View style={[styles.panel, { paddingBottom: bottom + 24 }]}>
        <Header1
          accessibilityRole="header"
          ref={title}
          style={styles.centered}
          testID="Entry.AddressSpecification.Title"
        >
          {l10n('Entry.AddressSpecification.Title.OutsideDeliveryArea.COPY')}
        </Header1>
        <Body1
          style={[styles.centered, styles.subtitle]}
          testID="Entry.AddressSpecification.Subtitle"
        >
          {addressAutoComplete?.formattedAddress}
        </Body1>
        <ScreenFooter>
          <FilledButton
            accessibilityHint={l10n(
              'Entry.AddressSuggestion.SuggestionItem.Title.ACCESSIBILITY.HINT',
            )}
            accessibilityLabel={buttonTitle}
            isLoading={isLoading(state)}
            onPress={() => submit()}
            testID={isProfileRoute ? 'Entry.Generic.SaveButton' : 'Entry.Generic.NextButton'}
            title={buttonTitle}
          />
        </ScreenFooter>
      </View>
    </View>
  );
};

const PREVIEW_SPAN = 0.00225;
const GLIDE_MS = 1000;

const toPreviewRegion = ({ latitude, longitude }: Coordinates): MapRegion => ({
  latitude,
  latitudeDelta: PREVIEW_SPAN,
  longitude,
  longitudeDelta: PREVIEW_SPAN,
});

const MapPreview = ({ coordinates }: { coordinates?: Coordinates }) => {
  const map = useRef<MapViewHandle>(null);
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    if (isReady && coordinates)
      map.current?.animateToRegion(toPreviewRegion(coordinates), GLIDE_MS);
  }, [coordinates, isReady]);

  return (
    <>
      <MapView
        initialRegion={toPreviewRegion(coordinates ?? NO_COORDINATES)}
        isInteractive={false}
        onReady={() => setIsReady(true)}
        ref={map}
        testID="Entry.AddressSpecification.MapView"
      />
      {/* Not a marker of the map: on Android, it stays empty if its icon loads late. */}
      <MapCenter>
        <View style={styles.pin} testID="Entry.AddressSpecification.Pin">
          <Icon iconKey="locationPin" style={mapStyles.pin} />
        </View>
      </MapCenter>
    </>
  );
};

const pillHitSlop = { bottom: 12, left: 8, right: 8, top: 12 };

const AdjustPinCard = ({ onPress }: { onPress: () => void }) => {
  const { l10n } = useLocalization();
  return (
    <View style={[mapStyles.floatingCard, styles.card]}>
      <Subtitle2
        numberOfLines={2}
        style={styles.question}
        testID="Entry.AddressSpecification.FloatContainer"
      >
        {l10n('Entry.AddressSpecification.ChangeEntranceModal.Content.COPY')}
      </Subtitle2>
      <DimmingTouchable
        hitSlop={pillHitSlop}
        onPress={onPress}
        style={styles.pill}
        testID="Entry.AddressSpecification.FloatContainer.Button"
      >
        <Caption1 testID="Entry.AddressSpecification.FloatContainer.Button.Label">
          {l10n('Entry.AddressSpecification.ChangeEntranceModal.ButtonLabel.COPY')}
        </Caption1>
        <Icon iconKey="rightChevron" style={styles.chevron} />
      </DimmingTouchable>
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    bottom: 26,
    flexDirection: 'row',
    justifyContent: 'space-between',
    left: 14,
    paddingHorizontal: 8,
    paddingVertical: 12,
    right: 14,
  },
  centered: { textAlign: 'center' },
  chevron: { height: 12, tintColor: Color.Grey5, width: 12 },
  mapArea: { flex: 1 },
  panel: { gap: 8, paddingHorizontal: 32, paddingTop: 24 },
  pill: {
    alignItems: 'center',
    backgroundColor: Color.Grey1,
    borderRadius: 12,
    flexDirection: 'row',
    gap: 8,
    marginRight: 8,
    paddingHorizontal: 12,
    paddingVertical: 4,
  },
  pin: { left: -PIN_WIDTH / 2, position: 'absolute', top: -PIN_HEIGHT },
  question: { color: Color.Grey4, flexShrink: 1, marginHorizontal: 8 },
  screen: { backgroundColor: Color.White, flex: 1 },
  subtitle: { marginBottom: 16 },
});
