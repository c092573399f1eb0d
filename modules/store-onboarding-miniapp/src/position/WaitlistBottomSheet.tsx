/*
 * Lays out the content of the sheet about the waitlist: a title with the city, the customer's
 * number on top of a picture, and three explanatory sections. Everything comes from the position
 * passed in and from translated texts, and no state is kept. Small building blocks give the
 * sections the same look, and the outer container sets the distance between them.
 */
import { type Translate, useLocalization } from 'lumtor-store-core';
import {
  Color,
  Divider,
  Header1,
  Header3,
  Header4,
  Image,
  type ImageAsset,
  RichText,
  TextType,
} from 'lumtor-store-design-system';
import type { ComponentProps, PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Asset, Icon } from '../assets';
import type { WaitlistPosition } from '../waitlist/waitlist';

/**
 * The translation keys are put together from this prefix, so searching the code for a complete key
 * finds nothing.
 */
const TEXTS = 'Onboarding.WaitSoftenerCurrentPositionBottomSheet';

/**
 * Takes the translate function as an argument instead of calling the hook, so it can also be used
 * outside a component.
 */
export const getSheetTitle = (l10n: Translate, { city }: WaitlistPosition): string =>
  l10n(`${TEXTS}.WaitlistNumber.Title.COPY`, city);

/**
 * The number lies in a frame that covers the picture except for the lowest 12 points. At a height
 * of 241 the frame is 229 tall, which centres the number 6 points above the middle of the picture.
 */
const HeaderImage = ({ positionNumber }: { positionNumber: number }) => (
  <View style={styles.header}>
    <Image
      imageConfiguration={{ resizeMode: 'contain', source: Asset('bottomSheetHeader') }}
      style={styles.headerImage}
    />
    <View style={styles.numberFrame}>
      <Header1 style={styles.number}>{positionNumber}</Header1>
    </View>
  </View>
);

/**
 * Takes the type of the key from `Icon` itself, so a key that `Icon` does not accept fails to
 * compile.
 */
interface SectionTitleProps extends Pick<ComponentProps<typeof Icon>, 'iconKey'> {
  title: string;
}

/**
 * The title may shrink, so a long one wraps beside the icon instead of running out of the row.
 */
const SectionTitle = ({ iconKey, title }: SectionTitleProps) => (
  <View style={[styles.inset, styles.titleRow]}>
    <Icon iconKey={iconKey} style={styles.titleIcon} />
    <Header4 accessibilityRole="header" style={styles.title}>
      {title}
    </Header4>
  </View>
);

/**
 * `textType` comes after the spread props, so every text in the sheet has the same size. Without
 * an alignment, `RichText` uses its own default.
 */
const SectionText = (props: { markdown: string; textAlignment?: 'CENTER' }) => (
  <View style={styles.inset}>
    <RichText {...props} textType={TextType.Body1} />
  </View>
);

/**
 * Has no side margin, unlike the texts, and so spans the full width. The height follows from the
 * ratio of 2.5: a width of 375 gives 150.
 */
const SectionImage = ({ source }: { source: ImageAsset }) => (
  <Image imageConfiguration={{ source }} style={styles.sectionImage} />
);

/**
 * Returns a fragment and not a `View`, so that the divider, the title and each child are direct
 * children of the content and get its gap of 16. A wrapping view would leave them without that
 * spacing.
 */
const Section = ({ children, ...titleProps }: PropsWithChildren<SectionTitleProps>) => (
  <>
    <View style={[styles.inset, styles.divider]}>
      <Divider />
    </View>
    <SectionTitle {...titleProps} />
    {children}
  </>
);

/** The content of the sheet that explains the waitlist. */
export const WaitlistBottomSheet = ({ position }: { position: WaitlistPosition }) => {
  const { l10n } = useLocalization();
  return (
    <View style={styles.content}>
      <Header3 accessibilityRole="header" style={[styles.inset, styles.centered]}>
        {getSheetTitle(l10n, position)}
      </Header3>
      <HeaderImage positionNumber={position.currentPosition} />
      <SectionText
        markdown={l10n(`${TEXTS}.WaitlistNumber.Subtitle.COPY`)}
        textAlignment="CENTER"
      />

      <Section iconKey="bottomSheetSectionOneIcon" title={l10n(`${TEXTS}.Section1.Header.COPY`)}>
        <SectionText markdown={l10n(`${TEXTS}.Section1.Body.COPY`)} />
        <SectionImage source={Asset('bottomSheetSectionOne')} />
        <SectionText markdown={l10n(`${TEXTS}.Section1.BottomText.COPY`)} />
      </Section>

      <Section iconKey="bottomSheetSectionTwoIcon" title={l10n(`${TEXTS}.Section2.Header.COPY`)}>
        <SectionText markdown={l10n(`${TEXTS}.Section2.Body.COPY`)} />
        <SectionImage source={Asset('bottomSheetSectionTwo')} />
      </Section>

      <Section iconKey="bottomSheetSectionThreeIcon" title={l10n(`${TEXTS}.Section3.Header.COPY`)}>
        <SectionText markdown={l10n(`${TEXTS}.Section3.Body.COPY`)} />
        <SectionImage source={Asset('bottomSheetSectionThree')} />
      </Section>
    </View>
  );
};

/**
 * `numberFrame` spreads `absoluteFill` first, so that its own `bottom` overrides the one from
 * there.
 */
const styles = StyleSheet.create({
  centered: { textAlign: 'center' },
  content: { gap: 16, paddingBottom: 24, paddingTop: 16 },
  divider: { marginVertical: 8 },
  header: { alignSelf: 'center' },
  headerImage: { height: 241, width: 219 },
  inset: { marginHorizontal: 24 },
  number: { color: Color.Grey5, fontSize: 32, lineHeight: 40 },
  numberFrame: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    bottom: 12,
    justifyContent: 'center',
  },
  sectionImage: { aspectRatio: 375 / 150, width: '100%' },
  title: { flexShrink: 1 },
  titleIcon: { height: 24, tintColor: Color.Green1, width: 20 },
  titleRow: { alignItems: 'center', flexDirection: 'row', gap: 8 },
});
