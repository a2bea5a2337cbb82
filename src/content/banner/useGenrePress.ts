import { useNavigation } from '@react-navigation/native';
import { ContentUtility } from '../../core/utilities/ContentUtility';
import { RouteNames } from '../../routes/RouteNames';
import { usePressGuard } from '../../rows/card/usePressGuard';
import { SDKFactory } from '../../services/SDKFactory';

/** Opens the titles of a genre, which an item knows by its name alone. One that the customer's list lacks is searched for. */
export function useGenrePress() {
  const navigation = useNavigation<{ push(route: string, params: object): void }>();
  const guard = usePressGuard();
  return async (name: string) => {
    const genres = await new SDKFactory()
      .create('genre')
      .getGenre()
      .catch((error: unknown) => (console.error('error in ongenrePress', error), []));
    const genre = genres.find((genre) => genre.name === name);
    guard(() =>
      genre
        ? navigation.push(RouteNames.MORE_PLAYLIST, { title: ContentUtility.getUrlTitle(name), id: `${genre._id}_gn` })
        : navigation.push(RouteNames.SEARCH, { data: { SearchedText: name } }),
    );
  };
}
