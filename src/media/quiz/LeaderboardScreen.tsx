/*
 * Tells the viewer in a modal that the quiz is over, then leads home. The success, close and
 * request-close handlers share one function, so whichever of them runs, the modal is hidden first
 * and the navigation follows.
 */
import { useState } from 'react';
import { LinearGradientWidget } from '../../component/UI/gradient/LinearGradientWidget';
import { Modal } from '../../component/UI/modal/Modal';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { useAppNavigation } from '../../routes/navigation';

/** The quiz is over: home is the only way on. */
export default function LeaderboardScreen() {
  const navigation = useAppNavigation();
  const [isOpen, setIsOpen] = useState(true);
  const leave = () => {
    setIsOpen(false);
    NavigationUtility.navigateToHome(navigation);
  };
  return (
    <LinearGradientWidget>
      <Modal
        visible={isOpen}
        showButtons
        title="Score"
        message="Quiz is over."
        successHandler={leave}
        closeHandler={leave}
        onRequestClose={leave}
      />
    </LinearGradientWidget>
  );
}
