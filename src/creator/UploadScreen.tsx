import { useEffect, useRef, useState } from 'react';
import { BackHandler, ScrollView, StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../base/PlatformUtility';
import { Toast } from '../base/Toast';
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../component/UI/header/ScreenHeader';
import { Icon } from '../component/UI/icon/Icon';
import { EditableInputComponent } from '../component/UI/input/EditableInputComponent';
import { Notice } from '../component/UI/page/Notice';
import { ProgressRing } from '../component/UI/ProgressRing';
import { Touchable } from '../component/UI/Touchable';
import { DataContext } from '../core/context/DataContext';
import { useColorPalette } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import { FileUploadUtility } from '../core/utilities/FileUploadUtility';
import { NavigationUtility } from '../core/utilities/NavigationUtility';
import type { PickedFile } from '../platform/filePicker/contract';
import { inBrowser } from '../platform/target';
import { Video } from '../platform/video';
import type { VideoHandle } from '../platform/video/contract';
import { useSound } from '../playback/useSound';
import { usePickVideo } from '../reactions/UploadButton';
import { type AppNavigation, useAppNavigation, useRouteParams } from '../routes/navigation';
import { RouteNames } from '../routes/RouteNames';
import { createVideo } from './upload/createVideo';
import { UploadHeader } from './upload/UploadHeader';
import { type Upload, useUpload } from './upload/useUpload';

/** A film of the viewer's own on its way to the storage, and what they want to say about it. */
export default function UploadScreen() {
  const { file } = useRouteParams('upload');
  return <LinearGradientWidget>{file?.uri ? <UploadForm key={file.uri} file={file} /> : <NothingPicked />}</LinearGradientWidget>;
}

/** Back to where the viewer was, be it another app that led here by a link. */
function leave(navigation: AppNavigation) {
  const isLastScreen = !navigation.canGoBack() && DataContext.get().isAppOpenByDeepLink;
  if (isLastScreen && PlatformUtility.isAndroid() && !inBrowser) BackHandler.exitApp();
  else NavigationUtility.goBack(navigation);
}

/** Somebody came by a link, which carries no file. */
function NothingPicked() {
  const navigation = useAppNavigation();
  const pick = usePickVideo((file) => navigation.replace(RouteNames.UPLOAD, { file }));
  const { buttonColor } = useColorPalette();
  return (
    <>
      <ScreenHeader title="Upload Video" onGoBack={() => leave(navigation)} />
      <Notice text="Which video shall it be?" detail="Choose one from this device to upload it.">
        <Touchable onPress={() => void pick()} style={[styles.choose, { borderColor: buttonColor }]}>
          <Text bold>Choose a video</Text>
        </Touchable>
      </Notice>
    </>
  );
}

function UploadForm({ file }: { file: PickedFile }) {
  const navigation = useAppNavigation();
  const { home } = useRouteParams('upload');
  const name = FileUploadUtility.getFileNameWithoutExtension(file.name);
  const [title, setTitle] = useState(name);
  const [description, setDescription] = useState(name);
  const [isCreating, setCreating] = useState(false);
  const hasFailed = useRef(false);
  const upload = useUpload(file);

  useEffect(() => {
    let isOffline = false;
    const ends = [
      navigation.addListener('blur', () => {
        isOffline = DataContext.get().navigationRef.current?.getCurrentRoute()?.name === RouteNames.NO_INTERNET;
      }),
      // Each visit begins with the file's name. A tunnel is no visit elsewhere: it must not cost what was typed.
      navigation.addListener('focus', () => {
        if (isOffline) return;
        setTitle(name);
        setDescription(name);
      }),
    ];
    return () => ends.forEach((end) => end());
  }, [navigation, name]);

  const create = async () => {
    if (isCreating) return;
    setCreating(true);
    try {
      await createVideo({ title, description, videoUrl: upload.videoUrl }, hasFailed.current);
      // The list takes this screen's place, so that nobody comes back to what is done.
      if (home) navigation.replace(RouteNames.UPLOADED_CONTENT);
      else navigation.navigate(RouteNames.UPLOADED_CONTENT);
      Toast.showInfo('Video uploaded successfully.');
    } catch (error) {
      console.error('error while creating the video: ', error);
      hasFailed.current = true;
      Toast.showWarning('Something went wrong. Try again.');
      setCreating(false);
    }
  };

  const isReady = Boolean(title && description && upload.progress === 100 && upload.videoUrl);
  return (
    <>
      <UploadHeader isReady={isReady} isBusy={isCreating} onUpload={() => void create()} onBack={() => leave(navigation)} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <EditableInputComponent label="Title" placeholder="Title" value={title} onChangeText={setTitle} />
        <EditableInputComponent
          label="Description"
          placeholder="Description"
          value={description}
          onChangeText={setDescription}
          multiline
          numberOfLines={100}
          textAlignVertical="top"
          style={styles.description}
        />
        <Preview file={file} upload={upload} onClose={() => leave(navigation)} />
      </ScrollView>
    </>
  );
}

const STATES: Record<Upload['state'], string> = {
  sending: 'Uploading…',
  offline: 'Waiting for the connection',
  failed: 'The upload was interrupted',
  sent: 'Ready',
};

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
  const tellSound = useSound(() => video.current?.pause());
  useEffect(() => navigation.addListener('focus', () => video.current?.play()), [navigation]);

  return (
    <View style={styles.preview}>
      <Video ref={video} loops fit="cover" source={file.uri} title={file.name} onPlaying={tellSound} />
      <View style={styles.veil}>
        <ProgressRing value={upload.progress} color="#ffffff" />
        <Text bold accessibilityLiveRegion="polite" style={styles.state}>
          {STATES[upload.state]}
        </Text>
        {upload.state === 'failed' && (
          <Touchable onPress={upload.again} style={[styles.choose, styles.again]}>
            <Text bold style={styles.state}>Try again</Text>
          </Touchable>
        )}
      </View>
      <Touchable accessibilityLabel="Cancel the upload" onPress={onClose} style={[styles.close, { backgroundColor }]}>
        <Icon iconType="Ionicons" iconName="close" size={32} color={textColor} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { flexGrow: 1, padding: 16 },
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
