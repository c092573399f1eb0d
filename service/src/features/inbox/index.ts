/*
 * Holds the messages of one owner in memory and serves them at a control path, so that their links
 * can be followed. The list starts with one activation link per invitation and two expired links;
 * sendMessage adds to it from other features.
 */
import { type Country, invitations } from '../../accounts';
import type { Feature } from '../../http';
import { defineState, type HasState } from '../../state';

/** An e-mail or text message that a real service would have sent. */
interface Message {
  channel: 'EMAIL' | 'SMS';
  to: string;
  text: string;
  /** A deep link that the host turns into a launch. */
  link?: string;
}

type LinkPath = 'activate-account' | 'reset-phone-number' | 'update-password';

/**
 * Gives a path without a scheme or host. URLSearchParams escapes the token, so it may hold
 * characters such as "&".
 */
export function emailLink(path: LinkPath, token: string, country: Country): string {
  return `${path}?${new URLSearchParams({ token, country })}`;
}

const getInbox = defineState((): Message[] =>
  [
    ...invitations.map(({ country, email, isExpired, missing, token }) => ({
      to: email,
      text: `Activate your account (${isExpired ? 'expired' : `lacks ${missing.join(', ') || 'nothing'}`})`,
      link: emailLink('activate-account', token, country),
    })),
    {
      to: 'noor@example.com',
      text: 'Choose a new password (expired)',
      link: emailLink('update-password', 'expired', 'NL'),
    },
    {
      to: 'jonas@example.com',
      text: 'Set your new phone number (expired)',
      link: emailLink('reset-phone-number', 'expired', 'DE'),
    },
  ].map((message) => ({ channel: 'EMAIL', ...message })),
);

export function sendMessage(owner: HasState, message: Message): void {
  getInbox(owner).unshift(message);
}

export const inboxFeature: Feature = {
  routes: [],
  // Ids count down from the length, so a message keeps its id when newer ones arrive: three
  // messages have ids 3, 2, 1, and after another unshift 4, 3, 2, 1.
  register(app, context) {
    // Newest first.
    app.get('/_control/inbox', async () =>
      getInbox(context).map((message, index, all) => ({ id: all.length - index, ...message })),
    );
  },
};
