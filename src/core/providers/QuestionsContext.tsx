/*
 * Holds the questions, the place in them, the score and the title of a quiz as four separate
 * states, and offers them with their setters as one context value. Setting new questions leaves
 * the place and the score as they are, so whoever starts another run has to set those too.
 */
import { createContext, use, useMemo, useState, type ReactNode } from 'react';
import type { QuizQuestion } from '../../services/records';
import { insertBuilderQuestion } from './insertBuilderQuestion';

interface QuestionsContextValue {
  questions: QuizQuestion[];
  currentQuestionIndex: number;
  score: number;
  currentQuizTitle: string;
  setQuestions(questions: QuizQuestion[]): void;
  setCurrentQuestionIndex(index?: number): void;
  insertBuilderQuestion(added: QuizQuestion[]): void;
  updateScore(points: number): void;
  updateCurrentQuizTitle(title: string): void;
}

const QuestionsContext = createContext<QuestionsContextValue | undefined>(undefined);

export const useQuestionsContext = () => use(QuestionsContext);

/** The state of a quiz run, kept while the app runs. */
export function QuestionsContextProvider({ children }: { children: ReactNode }) {
  const [questions, setQuestions] = useState<QuizQuestion[]>([]);
  const [currentQuestionIndex, setIndex] = useState(0);
  const [score, setScore] = useState(0);
  const [currentQuizTitle, setTitle] = useState('');

  const value = useMemo<QuestionsContextValue>(
    () => ({
      questions,
      currentQuestionIndex,
      score,
      currentQuizTitle,
      setQuestions,
      setCurrentQuestionIndex: (index = 0) => setIndex(index),
      // The list is the latest one held, but the place is the one from the render that made this
      // function, which is why the index is among the dependencies below.
      insertBuilderQuestion: (added) => setQuestions((held) => insertBuilderQuestion(held, currentQuestionIndex, added)),
      // Adds to the held score, so two calls before a redraw both count: 5 and then 3 give 8.
      updateScore: (points) => setScore((held) => held + points),
      updateCurrentQuizTitle: setTitle,
    }),
    [questions, currentQuestionIndex, score, currentQuizTitle],
  );
  return <QuestionsContext value={value}>{children}</QuestionsContext>;
}
