/*
 * Shows the support contact items for email, phone and WhatsApp in one row per colour scheme,
 * first red and then grey, with presses that do nothing.
 */
import { SupportContactItemType } from 'lumtor-store-core';
import { Stack, SupportContactItemView } from 'lumtor-store-design-system';
import { State } from './State';

const types = [
  SupportContactItemType.Email,
  SupportContactItemType.Phone,
  SupportContactItemType.Whatsapp,
];

/**
 * Returns a bare array, so each row needs a key; the boolean is turned into the string "false" or
 * "true".
 */
export default () =>
  [false, true].map((hasGreyColors) => (
    <State key={String(hasGreyColors)} name={hasGreyColors ? 'grey' : 'red'}>
      <Stack axis="HORIZONTAL" spacing={16}>
        {types.map((type) => (
          <SupportContactItemView
            hasGreyColors={hasGreyColors}
            item={{ type }}
            key={type}
            onPress={() => {}}
          />
        ))}
      </Stack>
    </State>
  ));
