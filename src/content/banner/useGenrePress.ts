import { useNavigation } from '@react-navigation/native';
import { ContentUtility } from '../../core/utilities/ContentUtility';
import { RouteNames } from '../../routes/RouteNames';
import { usePressGuard } from '../../rows/card/usePressGuard';
import { SDKFactory } from '../../services/SDKFactory';

/** Opens the titles of a genre, which an item knows by its name alone. */
export function useGenrePress() {
  const navigation = useNavigation<{ push(route: string, params: object): void }>();
  const guard = usePressGuard();
  return async (name: string) => {
    try {
      const genres = await new SDKFactory().create('genre').getGenre();
      const genre = genres.find((genre) => genre.name === name);
      if (!genre) throw new Error(`There is no genre ${name}.`);
      guard(() => navigation.push(RouteNames.MORE_PLAYLIST, { title: ContentUtility.getUrlTitle(name), id: `${genre._id}_gn` }));
    } catch (error) {
      console.error('error in ongenrePress', error);
    }
  };
}
