import type { ComponentType } from 'react';

/** A calendar day, as "1990-03-01". */
export interface DateInputProps {
  label: string;
  value: string;
  first: string;
  last: string;
  /** Its icon is drawn for a dark ground. */
  onDark: boolean;
  /** Empty when the day was cleared. */
  onChange(day: string): void;
}

/** The device's own way to choose a day. It lies over its parent, which writes the day. None where there is none. */
export type DateInput = ComponentType<DateInputProps> | null;
