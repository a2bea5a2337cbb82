/*
 * Pins down what enterDigit makes of a text typed or pasted into one box: the new boxes and the
 * box to focus, or undefined where nothing is to change.
 */
import { expect, it } from 'vitest';
import { enterDigit } from './enterDigit';

/**
 * Several rows share this array, so enterDigit must return new boxes and leave these as they are.
 */
const empty = ['', '', '', ''];

it.each([
  ['a digit leads to the next box', empty, 0, '1', ['1', '', '', ''], 1],
  ['the last one stays', ['1', '2', '3', ''], 3, '4', ['1', '2', '3', '4'], 3],
  ['an emptied box keeps the focus', ['1', '2', '', ''], 1, '', ['1', '', '', ''], 1],
  ['a digit typed behind another replaces it', ['1', '2', '3', '4'], 1, '29', ['1', '9', '3', '4'], 2],
  ['also one typed before it', ['1', '2', '3', '4'], 1, '92', ['1', '9', '3', '4'], 2],
  ['and the same one again', ['1', '2', '3', '4'], 1, '22', ['1', '2', '3', '4'], 2],
  ['a pasted code fills all boxes', ['9', '', '', ''], 1, '1234', ['1', '2', '3', '4'], 3],
  ['so does one with blanks', empty, 0, ' 12 34 ', ['1', '2', '3', '4'], 3],
  ['a longer number is cut', empty, 0, '123456', ['1', '2', '3', '4'], 3],
  ['a part of it goes on from its box', empty, 1, '56', ['', '5', '6', ''], 3],
])('%s', (_name, boxes, index, text, expected, focus) => {
  expect(enterDigit(boxes, index, text)).toEqual({ boxes: expected, focus });
});

// A blank is not the same as an emptied box: the empty text clears a digit, a blank leaves it.
it('ignores what is no number', () => {
  expect(enterDigit(empty, 0, 'a')).toBeUndefined();
  expect(enterDigit(['1', '', '', ''], 0, ' ')).toBeUndefined();
});
