/*
 * Lets a day be put together from three scrolling columns inside a modal. The year, month and date
 * are held here as numbers, and each press in a column goes through choose, which keeps them a day
 * that exists. The parent hears of the result only when the button is pressed, and that is
 * disabled while the day lies outside first and last.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { readableOn } from '../../base/colours';
import { Button } from '../../component/UI/button/Button';
import { Modal } from '../../component/UI/modal/Modal';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { toDay } from './birthDate';

const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];
/**
 * Both ends are included: from(1, 12) gives the twelve months.
 */
const from = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, index) => first + index);
/**
 * The month counts from 1 here but from 0 in Date.UTC, so it names the month after, whose day 0 is
 * the last day of the one wanted: daysIn(2024, 2) is 29.
 */
const daysIn = (year: number, month: number) => new Date(Date.UTC(year, month, 0)).getUTCDate();

interface Props {
  title: string;
  /** Where it begins: a calendar day. */
  value: string;
  first: string;
  last: string;
  onChoose: (day: string) => void;
  onClose: () => void;
}

/** Day, month and year to choose from, for phones. */
export function DayPicker({ title, value, first, last, onChoose, onClose }: Props) {
  // Read from the value once, on mounting; a later change of the prop isn't taken over.
  const [[year = 0, month = 1, date = 1], setParts] = useState(() => value.split('-').map(Number));
  // Pulls the date back when the new month is shorter: from 31 January, choosing February 2023
  // gives the 28th. Without this the date could be missing from its own column.
  const choose = (chosenYear: number, chosenMonth: number, chosenDate: number) =>
    setParts([chosenYear, chosenMonth, Math.min(chosenDate, daysIn(chosenYear, chosenMonth))]);
  const day = toDay(year, month, date);
  // This compares text, which matches the order of the calendar only while days are written year
  // first and with padded parts. The check is needed because the year column offers whole years,
  // even where the limits fall within one.
  const isPossible = day >= first && day <= last;
  return (
    <Modal
      visible
      hasList
      showCrossButton
      title={title}
      closeHandler={onClose}
      onRequestClose={onClose}
      content={
        <>
          <View style={styles.columns}>
            <Column label="Day" values={from(1, daysIn(year, month))} chosen={date} onChoose={(next) => choose(year, month, next)} />
            <Column
              label="Month"
              values={from(1, 12)}
              write={(each) => MONTHS[each - 1]!}
              chosen={month}
              onChoose={(next) => choose(year, next, date)}
            />
            <Column
              label="Year"
              values={from(Number(first.slice(0, 4)), Number(last.slice(0, 4)))}
              chosen={year}
              onChoose={(next) => choose(next, month, date)}
            />
          </View>
          <Button title="Ok" disabled={!isPossible} type={isPossible ? undefined : 'disabled'} onPress={() => onChoose(day)} />
        </>
      }
    />
  );
}

interface ColumnProps {
  label: string;
  values: number[];
  chosen: number;
  write?: (value: number) => string;
  onChoose: (value: number) => void;
}

const ROW = 44;
const ROWS = 5;

/**
 * The list opens two rows above the chosen value, held between the first row and the last full
 * view. Among twelve months, December has index 11, so 9 is cut to 7 and August to December show.
 * A value that isn't in the list opens it at the top.
 */
function Column({ label, values, chosen, write = String, onChoose }: ColumnProps) {
  const { buttonColor, buttonTextColor, textColor } = useColorPalette();
  // The chosen one stands in the middle.
  const middle = Math.max(0, Math.min(values.indexOf(chosen) - Math.floor(ROWS / 2), values.length - ROWS));
  return (
    <FlatList
      accessibilityLabel={label}
      data={values}
      extraData={chosen}
      keyExtractor={String}
      getItemLayout={(_, index) => ({ length: ROW, offset: ROW * index, index })}
      initialScrollIndex={middle}
      showsVerticalScrollIndicator={false}
      style={styles.column}
      renderItem={({ item }) => {
        const isChosen = item === chosen;
        return (
          <Touchable
            accessibilityLabel={`${label} ${write(item)}`}
            accessibilityState={{ selected: isChosen }}
            onPress={() => onChoose(item)}
            style={[styles.row, isChosen && { backgroundColor: buttonColor }]}
          >
            <Text bold={isChosen} style={{ fontSize: 18, color: isChosen ? readableOn(buttonColor, buttonTextColor) : textColor }}>
              {write(item)}
            </Text>
          </Touchable>
        );
      }}
    />
  );
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', flexShrink: 1, gap: 8, height: ROW * ROWS, marginVertical: 16 },
  column: { flex: 1 },
  row: { height: ROW, alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
});
