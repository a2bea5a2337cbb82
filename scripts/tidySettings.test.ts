/*
 * Checks how typed settings are brought into form in place, and that each unusable one yields
 * exactly one sentence with its name.
 */
import { expect, it } from 'vitest';
import { tidySettings } from './tidySettings.mjs';

it.each([
  ['VANTOR_API_URL', 'https://api.example', 'https://api.example/'],
  ['VANTOR_API_URL', ' api.example/v1 ', 'https://api.example/v1/'],
  ['VANTOR_API_URL', 'localhost:4001/api', 'http://localhost:4001/api/'],
  ['VANTOR_API_URL', 'backend:3000', 'http://backend:3000/'],
  ['VANTOR_API_URL', '/api', '/api/'],
  ['VANTOR_PLAYER_HOST', 'player.example', 'https://player.example'],
  ['VANTOR_RAZORPAY_SCRIPT_URL', 'pay.example/checkout.js', 'https://pay.example/checkout.js'],
  ['VANTOR_DEFAULT_DOMAIN', 'https://Lumen.example/', 'lumen.example'],
])('reads %s as it was meant: %j', (name, typed, meant) => {
  const env = { [name]: typed };
  expect(tidySettings(env)).toEqual([]);
  expect(env[name]).toBe(meant);
});

it.each([
  { VANTOR_API_URL: 'true' },
  { VANTOR_API_URL: 'ftp://api.example' },
  { VANTOR_API_URL: '/backend/' },
  { VANTOR_API_URL_QA: 'https://qa.example/' },
  { VANTOR_APP_ID: 'lumen' },
])('refuses %j', (env) => {
  expect(tidySettings(env)).toEqual([expect.stringContaining(Object.keys(env)[0]!)]);
});
