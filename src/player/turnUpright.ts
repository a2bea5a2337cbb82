import { orientation } from '../platform/orientation';
import { systemBars } from '../platform/statusBar';
import { attempt } from './attempt';

/** A phone that is upright already tells of no turn. */
const LONGEST_TURN = 500;

/** Turns an Android phone back before its screen is left: the one below would else be seen lying. */
export async function turnUpright(): Promise<void> {
  const turned = new Promise<void>((resolve) => {
    const finish = () => {
      clearTimeout(timer);
      end();
      resolve();
    };
    const end = orientation.watch(finish);
    const timer = setTimeout(finish, LONGEST_TURN);
  });
  void attempt('The screen could not be turned:', () => orientation.lock('portrait'));
  void attempt('The system bars did not come back:', () => systemBars.setImmersive(false));
  await turned;
}
