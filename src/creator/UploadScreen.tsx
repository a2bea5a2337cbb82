/*
 * Takes a picked video, shows it playing while it is sent to the storage, and lets the viewer
 * write its title and description meanwhile. Publishing is a separate step, open once the file has
 * arrived and both texts are filled in. The form owns the upload and passes it to the preview,
 * which shows its progress and offers a way on when it stops. Without a file, or when another
 * person has signed in since the screen opened, a page to pick from stands in its place.
 */
import { useEffect, useRef, useState } from 'react';
import { BackHandler, StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../base/PlatformUtility';
import { Toast } from '../base/Toast';
import { Column } from '../component/UI/Column';
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../component/UI/header/ScreenHeader';
import { Icon } from '../component/UI/icon/Icon';
import { EditableInputComponent } from '../component/UI/input/EditableInputComponent';
import { FormScroll } from '../component/UI/page/FormScroll';
import { Notice } from '../component/UI/page/Notice';
import { ProgressRing } from '../component/UI/ProgressRing';
import { Touchable } from '../component/UI/Touchable';
import { DataContext } from '../core/context/DataContext';
import { usePerson } from '../core/context/person';
import { useColorPalette } from '../core/hooks/ThemeHooks';
import { useDraft } from '../core/hooks/useDraft';
import { Text } from '../core/text/Text';
import { FileUploadUtility } from '../core/utilities/FileUploadUtility';
import { NavigationUtility } from '../core/utilities/NavigationUtility';
import type { PickedFile } from '../platform/filePicker/contract';
import { inBrowser } from '../platform/target';
import { Video } from '../platform/video';
import type { VideoHandle } from '../platform/video/contract';
import { useSound } from '../playback/useSound';
import { usePickVideo, useTakesUploads } from '../reactions/UploadButton';
import { type AppNavigation, useAppNavigation, useRouteParams } from '../routes/navigation';
import { RouteNames } from '../routes/RouteNames';
import { Refusal } from '../services/base/reply';
import { createVideo } from './upload/createVideo';
import { UploadHeader } from './upload/UploadHeader';
import { type Upload, useUpload } from './upload/useUpload';

/** A film of the viewer's own on its way to the storage, and what they want to say about it. */
export default function UploadScreen() {
  const { file } = useRouteParams('upload');
  const takesUploads = useTakesUploads();
  const person = usePerson();
  // Keeps the person who was there when the screen opened, since later values given to `useState`
  // are ignored. If somebody else signs in, the two differ and the form goes, so one person's film
  // is not published by another.
  const [owner] = useState(person);
  const isOwn = person === owner;
  // The key gives another file a form of its own, with a new upload, its own draft and no memory
  // of an earlier failure.
  return (
    <LinearGradientWidget>
      {takesUploads && isOwn && file?.uri ? <UploadForm key={file.uri} file={file} /> : <NothingPicked takesUploads={takesUploads} />}
    </LinearGradientWidget>
  );
}

/** Back to where the viewer was, be it another app that led here by a link. */
function leave(navigation: AppNavigation) {
  // Both must hold: with a screen to go back to, even somebody who came by a link stays in the
  // app.
  const isLastScreen = !navigation.canGoBack() && DataContext.get().isAppOpenByDeepLink;
  // Leaving the app this way works on Android alone; elsewhere, and in a browser, the usual way
  // back is taken.
  if (isLastScreen && PlatformUtility.isAndroid() && !inBrowser) BackHandler.exitApp();
  else NavigationUtility.goBack(navigation);
}

/** Somebody came by a link, which carries no file, and perhaps to an app that has no button for this. */
function NothingPicked({ takesUploads }: { takesUploads: boolean }) {
  const navigation = useAppNavigation();
  // Replaces this page, so that going back from the form does not lead to the empty one.
  const pick = usePickVideo((file) => navigation.replace(RouteNames.UPLOAD, { file }));
  return (
    <Column>
      <ScreenHeader title="Upload Video" onGoBack={() => leave(navigation)} />
      {takesUploads ? (
        <Notice
          text="Which video shall it be?"
          detail="Choose one from this device to upload it."
          action={{ title: 'Choose a video', onPress: () => void pick() }}
        />
      ) : (
        <Notice text="Videos can't be uploaded here" leadsHome />
      )}
    </Column>
  );
}

/**
 * What is kept as a draft. The file itself is not part of it and has to be picked again.
 */
interface Words {
  title: string;
  description: string;
}

function UploadForm({ file }: { file: PickedFile }) {
  const navigation = useAppNavigation();
  const { home } = useRouteParams('upload');
  // Fills both texts at first, so "clip.mp4" can be published as "clip" without typing. A file
  // without a name gives empty texts, and the form then waits for the viewer's own.
  const name = FileUploadUtility.getFileNameWithoutExtension(file.name);
  // Whoever goes home meanwhile and picks the same film again finds what they wrote.
  const [words, setWords, forgetWords] = useDraft<Words>(`film ${file.name} ${file.size}`, { title: name, description: name });
  const { title, description } = words;
  // Changes one text and keeps the other, starting from the latest draft and not from the one last
  // drawn.
  const change = (part: Partial<Words>) => setWords((before) => ({ ...before, ...part }));
  const [isCreating, setCreating] = useState(false);
  // A ref, because nothing on the screen depends on it. It lasts as long as this form, that is,
  // for this one file.
  const hasFailed = useRef(false);
  // The readiness below and the preview share this one upload; calling the hook again in the
  // preview would give it a state of its own.
  const upload = useUpload(file);

  const create = async () => {
    // A second press while the first is under way would create the video twice.
    if (isCreating) return;
    setCreating(true);
    try {
      // The second argument tells whether an attempt has already failed: false the first time,
      // true when the viewer tries again.
      await createVideo({ ...words, videoUrl: upload.videoUrl }, hasFailed.current);
      // Comes after the video exists, so a failed attempt leaves the texts where they are.
      forgetWords();
      // The list takes this screen's place, so that nobody comes back to what is done.
      if (home) navigation.replace(RouteNames.UPLOADED_CONTENT);
      else navigation.navigate(RouteNames.UPLOADED_CONTENT);
      Toast.showInfo('Video uploaded successfully.');
    } catch (error) {
      console.error('error while creating the video: ', error);
      hasFailed.current = true;
      // A refusal carries a reason that the viewer can act on. Other errors get a general sentence
      // here, and their details go to the console.
      Toast.showWarning(error instanceof Refusal ? error.message : 'Something went wrong. Try again.');
      // Done on failure and not on success: a finished form stays busy while the screen changes,
      // so the same film cannot be sent off once more.
      setCreating(false);
    }
  };

  // Progress alone is not enough, since publishing needs the address of the stored file: 100
  // without an address still waits. Texts made of spaces count as empty.
  const isReady = Boolean(title.trim() && description.trim() && upload.progress === 100 && upload.videoUrl);
  return (
    <Column>
      <UploadHeader isReady={isReady} isBusy={isCreating} onUpload={() => void create()} onBack={() => leave(navigation)} />
      <FormScroll contentContainerStyle={styles.form}>
        <EditableInputComponent label="Title" placeholder="Title" value={title} onChangeText={(typed) => change({ title: typed })} />
        <EditableInputComponent
          label="Description"
          placeholder="Description"
          value={description}
          onChangeText={(typed) => change({ description: typed })}
          multiline
          numberOfLines={100}
          textAlignVertical="top"
          style={styles.description}
        />
        <Preview file={file} upload={upload} onClose={() => leave(navigation)} />
      </FormScroll>
    </Column>
  );
}

/**
 * Typed by the upload's states, so a new state without a text here does not compile.
 */
const STATES: Record<Upload['state'], string> = {
  sending: 'Uploading…',
  offline: 'Waiting for the connection',
  failed: 'The upload was interrupted',
  refused: 'This video was not accepted',
  sent: 'Ready',
};

/**
 * The type of `upload` is taken from the hook, so the two cannot drift apart.
 */
interface PreviewProps {
  file: PickedFile;
  upload: ReturnType<typeof useUpload>;
  onClose: () => void;
}

/** The film as it will be, and how much of it has arrived. */
function Preview({ file, upload, onClose }: PreviewProps) {
  const navigation = useAppNavigation();
  const { textColor, backgroundColor } = useColorPalette();
  const video = useRef<VideoHandle>(null);
  const { home } = useRouteParams('upload');
  // Passes `home` along, so that publishing the other film ends in the same way as this one would
  // have.
  const pickAnother = usePickVideo((another) => navigation.replace(RouteNames.UPLOAD, { file: another, home }));
  // The two states that need the viewer. An interrupted upload goes on with the same file, while a
  // refused one asks for another; the remaining states have no entry and so show no button.
  const ways: Partial<Record<Upload['state'], { title: string; press: () => void }>> = {
    failed: { title: 'Try again', press: upload.again },
    refused: { title: 'Choose another video', press: () => void pickAnother() },
  };
  const way = ways[upload.state];
  // Gives the sound handling a way to pause this film. The ref is read at the time of the call,
  // because it is null until the player is mounted.
  const tellSound = useSound(() => video.current?.pause());
  // Starts the film again when the viewer comes back to this screen. `addListener` returns the
  // function that removes the listener, which React then runs as the cleanup.
  useEffect(() => navigation.addListener('focus', () => video.current?.play()), [navigation]);

  // Order matters here: the veil covers the whole film, and the close button comes after it so
  // that it lies on top and can be pressed. A refused film has no ring, as its progress no longer
  // leads anywhere.
  return (
    <View style={styles.preview}>
      <Video ref={video} loops fit="cover" source={file.uri} title={file.name} onPlaying={tellSound} />
      <View style={styles.veil}>
        {upload.state !== 'refused' && <ProgressRing value={upload.progress} color="#ffffff" />}
        <Text bold accessibilityLiveRegion="polite" style={styles.state}>
          {STATES[upload.state]}
        </Text>
        {upload.reason && <Text style={styles.state}>{upload.reason}</Text>}
        {way && (
          <Touchable onPress={way.press} style={[styles.choose, styles.again]}>
            <Text bold style={styles.state}>
              {way.title}
            </Text>
          </Touchable>
        )}
      </View>
      <Touchable accessibilityLabel="Cancel the upload" onPress={onClose} style={[styles.close, { backgroundColor }]}>
        <Icon iconType="Ionicons" iconName="close" size={32} color={textColor} />
      </Touchable>
    </View>
  );
}

/**
 * The preview takes the height that the texts leave, but at least 320; on a small screen the form
 * scrolls instead of squeezing it.
 */
const styles = StyleSheet.create({
  form: { flexGrow: 1, padding: 12 },
  description: { height: 100, marginBottom: 16, paddingTop: 12 },
  preview: { flexGrow: 1, minHeight: 320, borderRadius: 16, overflow: 'hidden', backgroundColor: '#000000' },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
  state: { color: '#ffffff', fontSize: 16 },
  close: {
    position: 'absolute',
    top: 12,
    right: 12,
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
  },
  choose: { minHeight: 44, paddingHorizontal: 28, justifyContent: 'center', borderRadius: 22, borderWidth: 1 },
  again: { borderColor: '#ffffff' },
});
