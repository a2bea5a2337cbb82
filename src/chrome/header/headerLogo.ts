import logo from '../../assets/images/favicon.png';

/** The product's own mark: this bar is the same for every customer. */
export const HEADER_LOGO = logo;
