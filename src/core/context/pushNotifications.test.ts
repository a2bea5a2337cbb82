import { expect, it } from 'vitest';
import { launchRoute } from './pushNotifications';

const app = 'https://vantor.example';

it.each([
  [`${app}/packages?coupon=X1`, { name: 'packages', params: { coupon: 'X1' } }],
  [`${app}/search?q=a%20b&&q=c`, { name: 'search', params: { q: 'c' } }],
  ['https://elsewhere.example/packages', undefined],
])('the launch address %s leads to %j', (address, route) => {
  expect(launchRoute(address, app)).toEqual(route);
  expect(launchRoute(address, `${app}/`)).toEqual(route);
});
