import { colorFor, PlatformColorType } from '.';

it("highlights selected text in the colour of Android's theme", () => {
  expect(colorFor(PlatformColorType.TextInputHighlight)).toEqual({
    resource_paths: ['?android:attr/textColorHighlight'],
  });
});
