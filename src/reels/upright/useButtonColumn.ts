import { formStyles } from '../../core/form';

/** What holds the buttons of an upright film: on a phone they lie on the film, and are seen on a white one too. */
export const useButtonColumn = formStyles((isDesktop) => ({
  column: {
    width: 56,
    alignItems: 'center',
    gap: 4,
    ...(!isDesktop && { paddingVertical: 6, borderRadius: 28, backgroundColor: 'rgba(0,0,0,0.55)' }),
  },
}));
