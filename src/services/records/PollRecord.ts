/**
 * Questions with options to pick from; only the quiz kind carries an answer.
 */
export interface PollRecord {
  _id: string;
  question: string;
  options: string[];
  type?: number | string;
}

export interface QuizQuestion {
  question: string;
  options: string[];
  answer: string;
}
