export { EmojiFlag } from './EmojiFlag';
