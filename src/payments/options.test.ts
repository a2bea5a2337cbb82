/*
 * Checks which ways to buy are offered, in what order and at what price, against canned back end
 * answers. The requests sent are recorded too, so the cases can tell a remembered answer from a
 * new question.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { dataStore } from '../core/context/dataStore';
import { content } from '../services/records/content';
import { getAllPackages, getCurrency, getGeoRestrictedPackages, getOptionsList } from './options';

const sold = (_id: string, more: object = {}) => ({
  _id,
  name: _id,
  status: 1,
  payments: [
    { currency: 'EUR', value: 8 },
    { currency: 'USD', value: 9, country: 'others' },
  ],
  ...more,
});
/**
 * One package is off sale, one opens everything, and sports is tied to the film by nothing.
 */
const packages = [
  sold('gold'),
  sold('withdrawn', { status: 0 }),
  sold('sports'),
  sold('everything', { contentAccessType: 0 }),
  sold('by tag'),
];

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  dataStore.mount();
});

it('a currency that nobody could tell is asked for again, and then known', async () => {
  const answers: Record<string, unknown> = { 'GET payment/currency/get-local-currency': 400 };
  const sent = await answerWith(answers);
  expect(await getCurrency()).toBe('USD');
  answers['GET payment/currency/get-local-currency'] = { currency: 'EUR' };
  expect([await getCurrency(), await getCurrency()]).toEqual(['EUR', 'EUR']);
  // The failed first answer gave USD but was not remembered. The second call asked again, and the
  // third needed no request.
  expect(sent).toHaveLength(2);
});

it('a title is sold by the packages that hold it, and by its rental; none that was withdrawn is sold', async () => {
  const sent = await answerWith({
    'GET packages': packages,
    'GET drives/folder/packageId': ['withdrawn', 'gold'],
    'GET drives/tags/packageId': ['by tag', 'everything'],
    'GET payment/currency/get-local-currency': { currency: 'EUR' },
  });
  const film = content({
    _id: 'film',
    title: 'Night Ferry',
    packageIds: ['gold', 'withdrawn'],
    TVOD: { price: 99, currency: 'INR', validity: '2' },
    tvodPayments: [{ currency: 'EUR', price: 3 }],
  })!;
  const priced = (options: { _id: string; priceString: string }[]) => options.map(({ _id, priceString }) => `${_id}: ${priceString}`);
  // Folder, title and tags name gold, withdrawn, everything and by tag. Duplicates and the
  // withdrawn one drop out, the global package moves to the front, and the rental comes last at
  // its EUR price, not at INR 99.
  expect(priced(await getOptionsList(film))).toEqual(['everything: EUR 8', 'gold: EUR 8', 'by tag: EUR 8', 'tvod: EUR 3']);
  // The folder and tag lookups each name the film. The record of requests keeps growing, so this
  // has to precede the next calls.
  expect(sent.flatMap(({ query }) => query.contentId ?? [])).toEqual(['film', 'film']);
  const abroad = { ...film, geoTvodPayments: [{ regionId: 'all', currency: 'INR', value: 999 }] };
  expect(getGeoRestrictedPackages(await getOptionsList(film))).toEqual([]);
  expect(getGeoRestrictedPackages(await getOptionsList(abroad))).toMatchObject([{ _id: 'tvod' }]);
  // Without a title there is no sorting: packages keep the back end's order, and sports appears.
  expect(priced(await getAllPackages())).toEqual(['gold: EUR 8', 'sports: EUR 8', 'everything: EUR 8', 'by tag: EUR 8']);
});
