import { useIsFocused } from '@react-navigation/native';
import {
  isError,
  isSuccess,
  type NumericAsyncState,
  useFocusedBackButton,
} from 'lumtor-store-app-kit';
import { Orderline } from 'lumtor-store-basket';
import { useLocalization } from 'lumtor-store-core';
import {
  Body2,
  BottomSheet,
  Color,
  DimmingTouchable,
  Divider,
  pressOnSpace,
  TextButton,
  useLatestCallback,
} from 'lumtor-store-design-system';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { DimmedLoading, FullScreenError } from '../../components/LoadedScreen';
import { SheetHeader } from '../../components/SheetHeader';
import { AddTextButton, TextPreview } from '../../components/textBoxes';
import type { ArticleFeedbackClassification, Id } from '../../repositories';
import { type FeedbackNavigation, InputMode, IssueReportingRoute } from '../../routes';
import { useHiddenHeader } from '../../screenOptions';
import type { ReportPayload } from '../issueReportingSlice';
import { articleProps, resolveIssueReportingOrderLineAccessibilityProps } from '../rowTexts';
import type { ArticleIssueReport } from '../viewModels';

interface ChipProps {
  label: string;
  isSelected: boolean;
  onPress: () => void;
}

const Chip = ({ isSelected, label, onPress }: ChipProps) => {
  const { l10n } = useLocalization();
  return (
    <DimmingTouchable
      {...pressOnSpace(onPress)}
      accessibilityHint={l10n('IssueReporting.Generic.Action.Click.ACCESSIBILITY.HINT')}
      accessibilityLabel={label}
      accessibilityRole="checkbox"
      accessibilityState={{ checked: isSelected }}
      onPress={onPress}
      style={[styles.chip, isSelected && styles.selectedChip]}
    >
      <Body2 style={{ color: isSelected ? Color.White : Color.Grey5 }}>{label}</Body2>
    </DimmingTouchable>
  );
};

interface ClassificationSheetProps {
  classifications: ArticleFeedbackClassification[];
  navigation: FeedbackNavigation;
  report: ArticleIssueReport;
  onDismiss: () => void;
  onNext: (report: ArticleIssueReport) => void;
}

const ClassificationSheet = ({
  classifications,
  navigation,
  onDismiss,
  onNext,
  report,
}: ClassificationSheetProps) => {
  const { l10n } = useLocalization();
  const isFocused = useIsFocused();
  useHiddenHeader();
  const [selectedIds, setSelectedIds] = useState(report.classificationIssues.map(({ id }) => id));
  const [quantity, setQuantity] = useState(report.quantity);
  const [customIssue, setCustomIssue] = useState(report.customIssue);
  const { article } = report;
  const hasClassifications = classifications.length > 0;
  const title = l10n('IssueReporting.ArticleIssueSelection.Heading.Title.COPY');

  const toggle = (id: Id) =>
    setSelectedIds((ids) =>
      ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id],
    );
  const propose = (proposal: number) => {
    if (proposal >= 1 && proposal <= article.remainingQuantity) setQuantity(proposal);
  };
  const editCustomIssue = () =>
    navigation.navigate(IssueReportingRoute.CustomInput, {
      customIssue,
      inputMode: hasClassifications ? InputMode.CustomIssue : InputMode.EmptyClassifications,
      onSubmit: setCustomIssue,
    });
  const next = () => {
    const classificationIssues = classifications.filter(({ id }) => selectedIds.includes(id));
    onNext({ ...report, classificationIssues, customIssue, quantity });
  };

  const renderContent = () => (
    <>
      <SheetHeader title={title} />
      <Divider />
      <Orderline
        {...articleProps(article)}
        {...resolveIssueReportingOrderLineAccessibilityProps({
          ...article,
          isQuantityMutable: true,
          quantity,
        })}
        counterColor={article.isUnavailable ? Color.Red1 : undefined}
        counterIsMutable={quantity > 1}
        counterQuantity={quantity}
        onAddQuantityButtonPress={() => propose(quantity + 1)}
        onRemoveGroup={onDismiss}
        onRemoveQuantityButtonPress={() => propose(quantity - 1)}
      />
      <View style={styles.choices}>
        {hasClassifications && (
          <View style={styles.chips}>
            {classifications.map(({ id, label }) => (
              <Chip
                isSelected={selectedIds.includes(id)}
                key={id}
                label={label}
                onPress={() => toggle(id)}
              />
            ))}
          </View>
        )}
        {customIssue || !hasClassifications ? (
          <TextPreview
            onPress={editCustomIssue}
            placeholder={l10n(
              'IssueReporting.ArticleIssueSelection.EmptyClassification.Placeholder.COPY',
            )}
            text={customIssue}
          />
        ) : (
          <AddTextButton
            accessibilityHint={l10n(
              'IssueReporting.ArticleIssueSelection.CustomOption.Title.ACCESSIBILITY.HINT',
            )}
            onPress={editCustomIssue}
            style={styles.customIssueButton}
            title={l10n('IssueReporting.ArticleIssueSelection.CustomOption.Title.COPY')}
          />
        )}
      </View>
    </>
  );

  const renderFooter = () => (
    <View style={styles.footer}>
      <TextButton
        accessibilityHint={l10n(
          'IssueReporting.ArticleIssueSelection.Action.Next.ACCESSIBILITY.HINT',
        )}
        color={Color.Red1}
        onPress={next}
        title={l10n('IssueReporting.ArticleIssueSelection.Action.Next.COPY')}
      />
    </View>
  );

  return (
    <BottomSheet
      accessibilityLabel={title}
      animateBackdropPresentation={false}
      isFocused={isFocused}
      onClose={onDismiss}
      renderContent={renderContent}
      renderFooter={renderFooter}
    />
  );
};

/** Until there is a sheet to handle it. */
const BackButtonHandler = ({ onPress }: { onPress: () => void }) => {
  useFocusedBackButton(onPress);
  return null;
};

interface Props {
  articleIssueReport: ArticleIssueReport;
  navigation: FeedbackNavigation;
  screenState: NumericAsyncState<ArticleFeedbackClassification[]>;
  onDismiss: () => void;
  onSubmit: (report: ArticleIssueReport) => void;
  removeArticleIssueReport: (payload: ReportPayload) => void;
  retrieveArticleFeedbackClassifications: (payload: { articleId: string }) => void;
  updateArticleIssueReport: (payload: ReportPayload) => void;
}

/** Classifies a report that is already in the store. Every way out but Next withdraws it. */
export const ArticleIssueSelectionScreen = ({
  articleIssueReport,
  navigation,
  onDismiss,
  onSubmit,
  removeArticleIssueReport,
  retrieveArticleFeedbackClassifications,
  screenState,
  updateArticleIssueReport,
}: Props) => {
  const { articleId } = articleIssueReport.article;
  // Before the first paint, which would show the previous article's classifications.
  useLayoutEffect(() => {
    retrieveArticleFeedbackClassifications({ articleId });
  }, [articleId, retrieveArticleFeedbackClassifications]);

  const hasEnded = useRef(false);
  const dismiss = useLatestCallback(() => {
    if (hasEnded.current) return;
    hasEnded.current = true;
    Keyboard.dismiss();
    removeArticleIssueReport({ report: articleIssueReport });
    onDismiss();
  });
  // The swipe gesture, and the header's back button until the sheet shows, also leave the screen.
  useEffect(() => navigation.addListener('beforeRemove', dismiss), [dismiss, navigation]);

  const submit = (report: ArticleIssueReport) => {
    if (hasEnded.current) return;
    hasEnded.current = true;
    updateArticleIssueReport({ report });
    onSubmit(report);
  };

  if (isSuccess(screenState)) {
    return (
      <ClassificationSheet
        classifications={screenState.data}
        navigation={navigation}
        onDismiss={dismiss}
        onNext={submit}
        report={articleIssueReport}
      />
    );
  }
  return (
    <>
      <BackButtonHandler onPress={dismiss} />
      {isError(screenState) ? (
        <FullScreenError
          kind={screenState.kind}
          onRetry={() => retrieveArticleFeedbackClassifications({ articleId })}
        />
      ) : (
        <DimmedLoading />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  chip: {
    backgroundColor: Color.Grey1,
    borderRadius: 20,
    justifyContent: 'center',
    maxWidth: '100%',
    minHeight: 40,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  choices: { gap: 16, paddingHorizontal: 16, paddingVertical: 8 },
  customIssueButton: { alignSelf: 'flex-start' },
  footer: { alignItems: 'flex-end', height: 52, justifyContent: 'center', paddingHorizontal: 24 },
  selectedChip: { backgroundColor: Color.Green1 },
});
