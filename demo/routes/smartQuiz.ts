/*
 * Serves the questions of a quiz by its subject, and a row with one card for each quiz.
 */
import type { Call } from '../http/call';
import { bare } from '../http/reply';
import type { Routes } from '../http/router';
import { fold } from '../library/search';

function questions(call: Call): unknown {
  // Subject and title are folded alike, so both must go through `fold` to match.
  const subject = fold(call.query.get('subject') ?? '');
  const quiz = call.state.records.quiz.find(({ title }) => fold(title) === subject);
  // An unknown subject gives an empty list, not an error. Without `noOfQuestion` the first five go
  // out.
  return bare(quiz?.questions.slice(0, call.number('noOfQuestion', 5)) ?? []);
}

export const smartQuiz: Routes = {
  'GET dwik/smart-quiz ?subject ?noOfQuestion ?level': questions,
  'GET dwik/smart-quiz/builder-question ?subject ?noOfQuestion ?level': questions,
  'GET dwik/smart-quiz/topics': ({ state }) => ({
    _id: 'smart_quiz_id',
    name: 'Quiz',
    status: 1,
    showHorizontal: true,
    content: state.records.quiz.map(({ _id, title, thumbnail }) => ({
      _id,
      title,
      isQuiz: true,
      horizontalThumbnail: thumbnail,
      verticalThumbnail: thumbnail,
    })),
  }),
};
