import { PlatformUtility } from '../../base/PlatformUtility';
import { PollUtility } from '../../services/PollUtility';
import { SocketUtility } from '../../services/socket/SocketUtility';
import { TextUtility } from '../text/TextUtility';
import { CardUtility } from './CardUtility';
import { ContentUtility } from './ContentUtility';
import { ContinueWatchingUtility } from './ContinueWatchingUtility';
import { FilesUtility } from './FilesUtility';
import { FileUploadUtility } from './FileUploadUtility';
import { NavigationUtility } from './NavigationUtility';
import { PaymentUtility } from './PaymentUtility';
import { StringUtility } from './StringUtility';
import { TimeUtility } from './TimeUtility';
import { ValidatorUtility } from './ValidatorUtility';

const core = {
  CardUtility,
  ContentUtility,
  ContinueWatchingUtility,
  FileUploadUtility,
  FilesUtility,
  NavigationUtility,
  PaymentUtility,
  PlatformUtility,
  PollUtility,
  SocketUtility,
  StringUtility,
  TextUtility,
  TimeUtility,
  ValidatorUtility,
};

/**
 * Utilities of the rooms above. Each room names its own here:
 *
 *     declare module '../core/utilities/UtilityIndex' {
 *       interface UpperUtilities { PlayerUtility: typeof PlayerUtility }
 *     }
 *     registerUtilities({ PlayerUtility });
 */
export interface UpperUtilities {}

/** Every utility by name. Code that needs one of them imports that one. */
export const UtilityIndex = { ...core } as typeof core & UpperUtilities;

export const registerUtilities = (utilities: Partial<UpperUtilities>) => void Object.assign(UtilityIndex, utilities);
