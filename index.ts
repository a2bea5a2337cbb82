// Readies what every phone needs from the toolkit, above all the loading of code on demand.
import 'expo';
import { AppRegistry } from 'react-native';
import App from './src/App';

// The generated phone projects ask for the root component by this name.
AppRegistry.registerComponent('main', () => App);
