import { useChoice } from '../../choices/useChoice';
import { useOffers } from '../../choices/useOffers';
import { Notice } from '../../component/UI/page/Notice';
import { DataContext } from '../../core/context/DataContext';
import { useNavigate } from '../../core/hooks/ThemeHooks';
import { RouteNames } from '../../routes/RouteNames';

/** A channel without rows, or none at all. What the viewer has chosen may be why, and then they find their way back to it. */
export default function NothingHere({ retry }: { retry: () => unknown }) {
  const navigate = useNavigate();
  const cities = useChoice('cities').picked;
  const languages = useChoice('languages').picked;
  const [hasCities, hasLanguages] = [useOffers('cities'), useOffers('languages')];
  const ways = [
    hasCities &&
      cities.length > 0 && {
        detail: 'There may be more in other cities.',
        action: { title: 'Choose your cities', onPress: () => DataContext.get().setOpenCity(true) },
      },
    hasLanguages &&
      languages.length > 0 && {
        detail: 'There may be more in other languages.',
        action: { title: 'Choose your languages', onPress: () => navigate(RouteNames.LANGUAGES) },
      },
  ];
  return <Notice persistent text="No Data Available" retry={retry} {...(ways.find(Boolean) || {})} />;
}
