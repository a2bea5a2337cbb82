const { existsSync, readdirSync } = require('node:fs');
const { join } = require('node:path');

const ios = join(__dirname, 'ios');
const hasFirebase = existsSync(ios) && readdirSync(ios).some((folder) => existsSync(join(ios, folder, 'GoogleService-Info.plist')));

// Crash reports are linked into every app, and bring a build step that fails without the service file of a Firebase project.
// The generated project tells whether there is one: CocoaPods may run without the settings that it was generated with.
const crashReports = { platforms: { ios: { scriptPhases: [] } } };
module.exports = { dependencies: hasFirebase ? {} : { '@react-native-firebase/crashlytics': crashReports } };
