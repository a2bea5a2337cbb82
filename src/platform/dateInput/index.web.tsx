import { useEffect, useEffectEvent, useRef } from 'react';
import { platformName } from '../target';
import type { DateInput, DateInputProps } from './contract';

/** Every browser has a calendar of its own, which also takes typed days. A phone in a browser does as phones do. */
function BrowserField({ label, value, first, last, onDark, colour, onFocus, onBlur, onChange }: DateInputProps) {
  const input = useRef<HTMLInputElement>(null);
  // Not a controlled field: while its year is typed it holds days that nobody means.
  useEffect(() => {
    if (input.current && document.activeElement !== input.current) input.current.value = value;
  }, [value]);
  const begin = useEffectEvent(() => {
    Object.assign(input.current!.style, { outline: '2px solid #2f8fff', color: colour });
    onFocus();
  });
  // React waits for "focusin", which Safari doesn't send for this kind of field.
  useEffect(() => {
    const field = input.current!;
    const listen = () => begin();
    field.addEventListener('focus', listen);
    return () => field.removeEventListener('focus', listen);
  }, []);
  return (
    <input
      ref={input}
      type="date"
      aria-label={label}
      defaultValue={value}
      min={first}
      max={last}
      onChange={({ target }) => target.validity.valid && onChange(target.value)}
      onClick={({ currentTarget }) => {
        try {
          currentTarget.showPicker();
        } catch {
          // An older browser opens it by itself.
        }
      }}
      onBlur={({ target }) => {
        Object.assign(target.style, { outline: 'none', color: 'transparent' });
        onBlur();
      }}
      style={{
        position: 'absolute',
        inset: 0,
        width: '100%',
        height: '100%',
        boxSizing: 'border-box',
        padding: '0 14px',
        border: 0,
        borderRadius: 4,
        outline: 'none',
        background: 'transparent',
        color: 'transparent',
        fontSize: 16,
        colorScheme: onDark ? 'dark' : 'light',
        cursor: 'pointer',
      }}
    />
  );
}

export const DateField: DateInput = platformName === 'web' ? BrowserField : null;
