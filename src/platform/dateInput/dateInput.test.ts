/*
 * Draws the browser's day field without a browser and checks both directions: which outside values
 * reach the element, and which typed days reach `onChange`. The element and the page's focus are
 * imitated.
 */
import { createRoot } from 'test-renderer';
import { expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { DateField } from '.';
import type { DateInputProps } from './contract';

// What a browser's field has and a drawn one here lacks.
const addEventListener = vi.fn();
Object.assign(Object.getPrototypeOf(createRoot().container), { addEventListener, removeEventListener: () => undefined });
const page = { activeElement: null as unknown };
vi.stubGlobal('document', page);

it('a day that was set elsewhere stands in the field, unless somebody types there', () => {
  const { draw } = createDrawing<DateInputProps, object>(DateField!);
  const set = (value: string) => void draw({ label: 'Birthday', value } as DateInputProps);
  set('');
  // The field listens for focus on its own element, so the `this` of the latest call is that
  // element.
  const element = addEventListener.mock.contexts.at(-1);
  set('1990-01-01');
  expect(element).toMatchObject({ value: '1990-01-01' });
  page.activeElement = element;
  // With the focus in the field the new value is not written, and 1990-01-01 stays.
  set('0199-01-01');
  page.activeElement = null;
  expect(element).toMatchObject({ value: '1990-01-01' });
});

it('a day that is half typed, or later than may be, is not taken', () => {
  const onChange = vi.fn();
  const props = { label: 'Birthday', value: '', last: '2027-01-03', onChange } as unknown as DateInputProps;
  const field = createDrawing<DateInputProps, { max: string; onChange(event: object): void }>(DateField!).draw(props);
  expect(field.max).toBe('2027-01-03');
  // The browser marks a day after `max` as invalid, so only the second event is passed on.
  field.onChange({ target: { value: '2090-01-01', validity: { valid: false } } });
  field.onChange({ target: { value: '1990-01-01', validity: { valid: true } } });
  expect(onChange.mock.calls).toEqual([['1990-01-01']]);
});
