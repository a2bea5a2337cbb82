import type { RecordQuery } from '../core/data/useRecord';
import type { Choice } from '../services/choice';
import type { ChoiceRecord } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';

/** What there is to choose from, which hardly ever changes. */
export const options = (choice: Choice): RecordQuery<ChoiceRecord[]> => ({
  key: ['options', choice],
  read: () => new SDKFactory().create('drives').getChoices(choice),
  fresh: 600000,
  forAll: true,
});
