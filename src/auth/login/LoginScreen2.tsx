import { BackgroundUI } from '../form/BackgroundUI';
import { Content } from './Content';

/** Where every sign-in begins: it takes a name, and the back end says how its account goes on. */
export default function LoginScreen2() {
  return (
    <BackgroundUI>
      <Content />
    </BackgroundUI>
  );
}
