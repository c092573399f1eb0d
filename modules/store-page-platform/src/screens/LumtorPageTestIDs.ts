/**
 * Names the test IDs of the page's views in one constant, whose literal types let a mistyped key
 * fail type checking.
 */
export const LumtorPageTestIDs = {
  BottomSheet: {
    BodyMeasurer: 'LumtorPageBottomSheet.BodyMeasurer',
    Content: 'LumtorPageBottomSheet.Content',
    FooterMeasurer: 'LumtorPageBottomSheet.FooterMeasurer',
    PageMeasurer: 'LumtorPageBottomSheet.PageMeasurer',
  },
  FullScreen: { BodyContainer: 'LumtorPageFullScreen.BodyContainer' },
  Header: { Container: 'LumtorPage.Header.Container' },
} as const;
