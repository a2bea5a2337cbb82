/** What people search for who would like to see any title at all. */
export const STREAMING_KEYWORDS = 'watch online, streaming, films, movies, series, shows, episodes, trailer, new releases';
