import config from '../../app.config';

/** A build carries its own configuration; a test reads it from the source. */
export default { expoConfig: config };
