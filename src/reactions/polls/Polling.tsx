/*
 * Shows the poll that `usePoll` supplies and sends the viewer's choice back through its `answer`.
 * A press on an option only marks it; Submit sends the marked one, and Skip a number that no
 * option has. The `kind` decides where the numbering starts, whether Skip is offered on a desktop
 * and how the box is laid out.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { readableOn } from '../../base/colours';
import { Button } from '../../component/UI/button/Button';
import { Touchable } from '../../component/UI/Touchable';
import { useIsDesktop, useMeasures } from '../../core/form';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import type { ContentRecord } from '../../services/records';
import { usePoll, type PollKind } from './usePoll';

interface Props {
  content?: ContentRecord;
  kind?: PollKind;
}

/** The answer that means none, unless an option has that number. */
const SKIPPED = 5;

/** A question to the viewers of an item, with its options. Nothing while there is none. */
export function Polling({ content, kind = 'normal' }: Props) {
  const isDesktop = useIsDesktop();
  const { edge, right } = useMeasures();
  const { backgroundColor, buttonColor, textColor } = useColorPalette();
  const { poll, answer } = usePoll(content, kind);
  // An index from zero for both kinds, so 0 is a real choice and has to be told from `undefined`.
  const [chosen, setChosen] = useState<number>();
  if (!poll) return null;

  const send = async (response: number) => {
    // The next poll appears in this same component, where a mark left behind would fall on one of
    // its options. After a failure the mark is kept for another try.
    if (await answer(response)) setChosen(undefined);
  };
  // With two options a quiz show sends 1 or 2, a normal poll 0 or 1, and Skip sends 5 in both.
  // With six options Skip moves up to stay free: to 6 in a normal poll, whose last option is 5,
  // and to 7 in a quiz show.
  const isQuiz = kind === 'quizShow';
  // A quiz show counts its options from one.
  const first = isQuiz ? 1 : 0;
  const canSkip = isQuiz || !isDesktop;
  // Over a film there is little height to spare.
  const isWide = isQuiz || isDesktop;
  return (
    <View
      style={[
        styles.box,
        isQuiz ? styles.overFilm : { marginLeft: edge, marginRight: right },
        { backgroundColor, borderColor: `${textColor}40` },
      ]}
    >
      <Text bold style={styles.question}>
        {poll.question}
      </Text>
      <View accessibilityRole="radiogroup" style={styles.options}>
        {poll.options.map((option, index) => {
          const isChosen = chosen === index;
          // The two digits appended are the alpha, 1f being about 12 percent, so `textColor` has
          // to be a six-digit hex colour.
          const ground = isChosen ? buttonColor : `${textColor}1f`;
          return (
            <Touchable
              key={index}
              accessibilityRole="radio"
              aria-checked={isChosen}
              onPress={() => setChosen(index)}
              style={[styles.option, isWide && styles.half, { backgroundColor: ground }]}
            >
              <Text style={{ fontSize: 16, color: readableOn(ground, textColor) }}>{option}</Text>
            </Touchable>
          );
        })}
      </View>
      <View style={styles.buttons}>
        <View style={styles.button}>
          <Button
            title="Submit"
            height={44}
            type={chosen === undefined ? 'disabled' : undefined}
            disabled={chosen === undefined}
            onPress={() => void send(chosen! + first)}
          />
        </View>
        {canSkip && (
          <View style={styles.button}>
            <Button wired title="Skip" height={44} onPress={() => void send(Math.max(SKIPPED, poll.options.length + first))} />
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * Two options of 48% and the gap of 8 fit in one row from a width of 200 on: 96 + 96 + 8.
 */
const styles = StyleSheet.create({
  box: { gap: 16, marginVertical: 12, padding: 16, borderWidth: 1, borderRadius: 12, maxWidth: 680 },
  overFilm: { minWidth: '50%', maxWidth: '90%', gap: 12 },
  question: { fontSize: 20, lineHeight: 27 },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  option: { minHeight: 48, width: '100%', justifyContent: 'center', paddingHorizontal: 16, borderRadius: 8 },
  half: { width: '48%' },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
