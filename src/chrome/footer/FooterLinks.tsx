import { useState } from 'react';
import { type StyleProp, type TextStyle, View } from 'react-native';
import { openExternal } from '../../base/openExternal';
import { loadedPart } from '../../component/UI/loadedScreen';
import { useDataContext } from '../../core/context/DataContext';
import { useNavigate, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { camelCaseToHyphen } from '../../core/utilities/letterCase';
import { RouteNames } from '../../routes/RouteNames';
import { type StaticPage, StaticPagesConfigs } from './StaticPagesConfigs';
import { usePageContent } from './usePageContent';

/** Opens a page that the customer has written. */
function useSettingsNavigate({ key }: Pick<StaticPage, 'key'>) {
  const navigate = useNavigate();
  return () => navigate(RouteNames.PAGES, { key: camelCaseToHyphen(key) });
}

/** A link to a page that the customer has written. */
function StaticPageHyperText({ config, style }: { config: StaticPage; style?: StyleProp<TextStyle> }) {
  return (
    <Text accessibilityRole="link" onPress={useSettingsNavigate(config)} style={style}>
      {config.alias || config.title}
    </Text>
  );
}

const SPACE = { marginVertical: 4 };

/** The customer's pages: those that the theme lists, else all that are switched on. */
export function StaticPageLinks() {
  const { footerLinks } = useThemeConfig();
  const themeConfig = useDataContext((data) => data.themeConfig);
  const pages = (footerLinks as StaticPage[] | undefined) ?? StaticPagesConfigs({ themeConfig });
  return pages.map((page) => <PageLink key={page.key ?? page.title} page={page} />);
}

const ContentPartnerForm = loadedPart(() => import('../../partner/ContentPartnerForm'));

/** Opens the form of those who want to publish in the app. */
function PartnerLink({ page: { alias, status } }: { page: StaticPage }) {
  const [isOpen, setIsOpen] = useState(false);
  if (!status) return null;
  return (
    <>
      <Text accessibilityRole="button" onPress={() => setIsOpen(true)} style={SPACE}>
        {alias || 'Register as Content Partner'}
      </Text>
      {isOpen && <ContentPartnerForm closeModal={() => setIsOpen(false)} />}
    </>
  );
}

/** What the customer has written comes before the form that has the same name. */
function PageLink({ page }: { page: StaticPage }) {
  const content = usePageContent(page.key);
  if (content) return page.status && (page.alias || page.title) ? <StaticPageHyperText config={page} style={SPACE} /> : null;
  return page.title === 'Content Partner' ? <PartnerLink page={page} /> : null;
}

/** The customer's links to other places. */
export function UsefulLinks() {
  const { status, links = [] } = useThemeConfig().usefullLinks ?? {};
  const shown = links.filter((link) => link.status && link.title && link.url);
  if (!status || !shown.length) return null;
  return (
    <View>
      {shown.map(({ title, url }) => (
        <Text key={`${title} ${url}`} accessibilityRole="link" onPress={() => void openExternal(url)} style={SPACE}>
          {title}
        </Text>
      ))}
    </View>
  );
}
