/** The address specification is kept by address id. */
export const isUserWithAddressId = <User extends { address?: { id?: string } }>(
  user: User,
): user is User & { address: { id: string } } => user.address?.id != null;
