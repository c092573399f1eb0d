import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { type TextKey, TranslationProviderImpl } from 'lumtor-store-core';

// Each step waits for its element. Screens that another screen covers are hidden from queries.

/** The text of a key in the current language. */
export const text = (key: TextKey, ...args: string[]): string =>
  TranslationProviderImpl.getInstance().translate(key, ...args);

/** The first match: a component can pass its test id on to a child. */
export const findId = async (testID: RegExp | string) =>
  (await screen.findAllByTestId(testID))[0] ?? screen.root;

export const pressId = async (testID: RegExp | string) => fireEvent.press(await findId(testID));

export const pressText = async (content: RegExp | string) =>
  fireEvent.press(await screen.findByText(content));

export const typeInto = async (testID: string, value: string) =>
  fireEvent.changeText(await findId(testID), value);

export const expectTextGone = (content: RegExp | string) =>
  waitFor(() => expect(screen.queryByText(content)).not.toBeOnTheScreen());

/** Errors that appear at the same time are announced as one. */
export const waitForNextAnnouncement = () =>
  act(() => new Promise((resolve) => setTimeout(resolve, 20)));
