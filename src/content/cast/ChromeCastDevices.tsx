/*
 * Shows a dialogue whose body follows the shared cast session: what is playing, else the receivers
 * found, else a line saying there are none. Presses go to `castSession`, and its changed state
 * comes back through `useCastSession` and redraws the dialogue. `CastButton` shows that work is
 * going on, both for its own press and for a state passed in from outside.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '../../component/UI/button/Button';
import { useButtonPaint } from '../../component/UI/button/useButtonPaint';
import { Icon } from '../../component/UI/icon/Icon';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Modal } from '../../component/UI/modal/Modal';
import { SpinnerAnimation } from '../../component/UI/spinner/SpinnerAnimation';
import { Text } from '../../core/text/Text';
import type { ContentRecord } from '../../services/records';
import { ButtonLabel } from '../buttons/PlayButton';
import { castSession, useCastSession } from './castSession';
import { mediaIdOf } from './mediaIdOf';

interface Props {
  /**
   * What Play would put on the television; what plays already is taken from the session and may be
   * another item.
   */
  content: ContentRecord;
  /** The key of the page. */
  contentId: string;
  /**
   * Serves both the cross button and the system's request to close.
   */
  onClose: () => void;
}

/**
 * Longest description, in characters, that is drawn whole: one of 50 stays as it is, one of 51 is
 * cut to 50 and gets an ellipsis.
 */
const SHORT = 50;

/** The televisions nearby; once one plays, what it plays. */
export function ChromeCastDevices({ content, contentId, onClose }: Props) {
  // `playing` is asked before `devices`, so the way to stop a cast stays in view even when the
  // list of receivers is empty.
  const { devices, connection, device, playing } = useCastSession((session) => session);
  return (
    <Modal
      visible
      showCrossButton
      title={playing ? (device?.name ?? 'Television') : 'Available Devices'}
      onRequestClose={onClose}
      closeHandler={onClose}
      content={
        playing ? (
          <PlayingContent content={playing} />
        ) : devices.length ? (
          <View style={styles.content}>
            <ScrollView style={styles.devices} contentContainerStyle={styles.rows}>
              {devices.map(({ id, name }) => {
                // Follows the same comparison as `castSession.toggle`, so the label Disconnect
                // matches what the press will do. While a connection is being made, all rows are
                // busy, not just the one pressed.
                const isActive = id === device?.id;
                return (
                  <CastButton
                    key={id}
                    quiet
                    busy={connection === 'connecting'}
                    glyph={isActive ? 'checkmark' : 'play'}
                    text={`${name} (${isActive ? 'Disconnect' : 'Connect'})`}
                    onPress={() => castSession.toggle(id)}
                  />
                );
              })}
            </ScrollView>
            {connection === 'connected' && (
              <CastButton glyph="play" text="Play" onPress={() => castSession.play(content, mediaIdOf(contentId, content))} />
            )}
          </View>
        ) : (
          <Text style={styles.none}>No devices available</Text>
        )
      }
    />
  );
}

/**
 * A successful stop clears `playing` in the session, which takes this view away; after a failed
 * one it stays, and the button can be pressed again. `castSession.stop` can be passed without its
 * object because it does not use `this`.
 */
function PlayingContent({ content }: { content: ContentRecord }) {
  // The empty default lets a record without a description skip that text altogether.
  const { title, name, description = '', horizontalThumbnail, blurHash } = content;
  return (
    <View style={styles.content}>
      <ImageComponent
        source={{ uri: horizontalThumbnail }}
        blurhash={blurHash?.horizontal}
        accessibilityLabel="Video thumbnail"
        accessibilityRole="image"
        style={styles.picture}
      />
      <Text bold style={styles.title}>
        {title || name}
      </Text>
      {description !== '' && <Text>{description.length > SHORT ? `${description.slice(0, SHORT)}…` : description}</Text>}
      <CastButton glyph="close" text="Stop Casting" onPress={castSession.stop} />
    </View>
  );
}

interface ButtonProps {
  glyph: string;
  text: string;
  busy?: boolean;
  quiet?: boolean;
  /**
   * Has to resolve even when its work fails, since the button is freed after the wait. The methods
   * of `castSession` do so: they catch the failure and report it themselves.
   */
  onPress: () => Promise<unknown>;
}

function CastButton({ glyph, text, busy = false, quiet, onPress }: ButtonProps) {
  const { color } = useButtonPaint(quiet);
  const [isWorking, setIsWorking] = useState(false);
  // `busy` tells of the session and `isWorking` of this button's own press. Either one disables
  // the button and puts the spinner in place of the glyph.
  const isBusy = busy || isWorking;
  const press = async () => {
    // Set before the wait, so that the button is disabled while the first press is still being
    // worked on.
    setIsWorking(true);
    await onPress();
    setIsWorking(false);
  };
  return (
    <Button
      quiet={quiet}
      disabled={isBusy}
      accessibilityLabel={text}
      onPress={() => void press()}
      title={
        <ButtonLabel text={text} color={color}>
          {isBusy ? (
            <SpinnerAnimation type="Circle" size={24} color={color} />
          ) : (
            <Icon iconType="Ionicons" iconName={glyph} size={24} color={color} />
          )}
        </ButtonLabel>
      }
    />
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, paddingTop: 16 },
  devices: { maxHeight: 280 },
  rows: { gap: 12 },
  none: { paddingVertical: 32, fontSize: 18, textAlign: 'center' },
  picture: { width: '100%', aspectRatio: 16 / 9, borderRadius: 8 },
  title: { fontSize: 18, lineHeight: 25 },
});
