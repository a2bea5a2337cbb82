import type { ComponentType } from 'react';

/** A calendar day, as "1990-03-01". */
export interface DateInputProps {
  label: string;
  value: string;
  first: string;
  last: string;
  /** Its icon is drawn for a dark ground. */
  onDark: boolean;
  /** Its text shows while the day is typed: the device has an order of its own, and marks what is being written. */
  colour: string;
  onFocus(): void;
  onBlur(): void;
  /** Empty when the day was cleared. */
  onChange(day: string): void;
}

/** The device's own way to choose a day. It lies over its parent, which writes the day. None where there is none. */
export type DateInput = ComponentType<DateInputProps> | null;
