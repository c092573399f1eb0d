import {
  arrayOf,
  arrayOrEmpty,
  isRecord,
  maybe,
  type NetworkClient,
  parseResponse,
  type ZMLRoot,
} from 'lumtor-store-core';
import * as v from 'valibot';

enum ProfileMenuPath {
  GetProfile = 'profile-menu?fetch_mgm=true',
  Avatar = 'profile-menu/avatar',
  Avatars = 'profile-menu/avatars',
}

export enum AvatarType {
  StandardSelected = 'STANDARD_SELECTED',
  /** The customer's own photo. */
  UserDefined = 'USER_DEFINED',
}

const UserAvatar = v.looseObject({ imageUrl: v.string(), type: maybe(v.string()) });
export type UserAvatar = v.InferOutput<typeof UserAvatar>;

const StandardAvatar = v.looseObject({
  imageId: v.string(),
  imageUrl: v.string(),
  name: v.fallback(v.string(), ''),
});
export type StandardAvatar = v.InferOutput<typeof StandardAvatar>;

/** The invitation data ("member get member"). Values are in cents. */
const MGM = v.looseObject({
  mgmCode: v.string(),
  inviterValue: v.number(),
  inviteeValue: v.number(),
  shareUrl: v.fallback(v.string(), ''),
});
export type MGM = v.InferOutput<typeof MGM>;

const UserProfile = v.looseObject({
  name: maybe(v.string()),
  avatar: maybe(UserAvatar),
  /** Missing if the customer cannot invite friends; null if the data is empty or malformed. */
  mgm: v.optional(
    v.pipe(
      v.unknown(),
      v.transform((mgm) => {
        const result = v.safeParse(MGM, mgm);
        return result.success ? result.output : null;
      }),
    ),
  ),
});
export type UserProfile = Partial<v.InferOutput<typeof UserProfile>>;

export const ProfileMenuHighlight = v.looseObject({
  /** The `ProfileMenuItemType` of the entry that shows it. */
  featureName: maybe(v.string()),
  targetedContentId: v.string(),
  zml: maybe(v.custom<ZMLRoot>(isRecord)),
});
export type ProfileMenuHighlight = v.InferOutput<typeof ProfileMenuHighlight>;

const ProfileMenuResponse = v.looseObject({
  user: UserProfile,
  highlights: arrayOrEmpty(ProfileMenuHighlight),
});
export type ProfileMenuResponse = v.InferOutput<typeof ProfileMenuResponse>;

/** An avatar response is empty when the customer has no avatar. */
const parseAvatar = (method: string) =>
  parseResponse(maybe(UserAvatar), `${method} ${ProfileMenuPath.Avatar}`);

export class ProfileMenuRepositoryImpl {
  constructor(private readonly networkClient: NetworkClient) {}

  getProfile() {
    return this.networkClient
      .get(ProfileMenuPath.GetProfile)
      .pipe(parseResponse(ProfileMenuResponse, 'GET profile-menu'));
  }

  getAvatar() {
    return this.networkClient.get(ProfileMenuPath.Avatar).pipe(parseAvatar('GET'));
  }

  getAvatars() {
    return this.networkClient
      .get(ProfileMenuPath.Avatars)
      .pipe(parseResponse(arrayOf(StandardAvatar), `GET ${ProfileMenuPath.Avatars}`));
  }

  updateAvatar(request: { imageId: string; type: AvatarType }) {
    return this.networkClient.put(ProfileMenuPath.Avatar, request).pipe(parseAvatar('PUT'));
  }

  deleteAvatar() {
    return this.networkClient.delete(ProfileMenuPath.Avatar).pipe(parseAvatar('DELETE'));
  }
}
