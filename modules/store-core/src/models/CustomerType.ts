export const CustomerType = {
  Business: 'BUSINESS',
  Consumer: 'CONSUMER',
} as const;
export type CustomerType = (typeof CustomerType)[keyof typeof CustomerType];
