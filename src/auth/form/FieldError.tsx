import { Text } from '../../core/text/Text';

/** What is wrong with a field, right beside it. It has its place from the start, so that nothing moves. */
export const FieldError = ({ text }: { text: string }) => (
  <Text accessibilityRole={text ? 'alert' : undefined} style={{ color: '#f04a4a', fontSize: 14, minHeight: 20 }}>
    {text}
  </Text>
);
