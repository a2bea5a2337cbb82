/*
 * Fetches quiz questions and topics. Both question methods differ only in path and go through
 * `readQuestions`, which unwraps the reply, reads it as a list and filters it.
 */
import { bodyOf, listOf } from '../base/reply';
import { SDK } from '../base/SDK';
import { playlist, quizQuestion } from '../records/playlists';
import { list } from '../records/readers';

type QuizLevel = 'basic' | (string & {});

export class SmartQuiz extends SDK {
  constructor() {
    super('dwik/smart-quiz');
  }

  getSmartQuizQuestions = (subject: string, count: number, level: QuizLevel = 'basic') => this.readQuestions('', subject, count, level);

  getBuilderQuestion = (subject: string, count: number, _kind?: unknown, level: QuizLevel = 'basic') =>
    this.readQuestions('builder-question', subject, count, level);

  getTopics = () => this.read({ path: 'topics' }, playlist);

  /** A question whose answer is not among its options can't be answered, so it is left out. */
  private async readQuestions(path: string, subject: string, noOfQuestion: number, level: QuizLevel) {
    const query = { subject, noOfQuestion, level };
    const questions = listOf(list(quizQuestion)(bodyOf(await this.request({ path, query }))));
    // The filter runs after the back end has applied the count, so fewer questions than asked for
    // may return: of 10 with one answer missing from its options, 9 are left.
    return questions.filter(({ options, answer }) => options.includes(answer));
  }
}
