import type { ThemeConfig } from './records';

/** What viewers narrow the catalogue down by. The words are also the keys on the device and in the user's record. */
export type Choice = 'languages' | 'switchers' | 'cities';

/** Whether the customer's app has this choice. What was chosen before it was switched off counts no more. */
export const isOffered = (choice: Choice, theme: ThemeConfig | undefined): boolean =>
  ({ languages: Boolean(theme?.screens?.languages), switchers: Boolean(theme?.switchers), cities: Boolean(theme?.citiesSelection) })[
    choice
  ];
