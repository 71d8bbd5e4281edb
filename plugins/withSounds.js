const fs = require('node:fs');
const path = require('node:path');
const { IOSConfig, withDangerousMod, withXcodeProject } = require('expo/config-plugins');

/** Ships sound files with the native apps, where notifications find them by name. */
module.exports = function withSounds(config, files) {
  config = withDangerousMod(config, [
    'android',
    (android) => {
      const { projectRoot, platformProjectRoot } = android.modRequest;
      const folder = path.join(platformProjectRoot, 'app/src/main/res/raw');
      fs.mkdirSync(folder, { recursive: true });
      for (const file of files)
        fs.copyFileSync(path.join(projectRoot, file), path.join(folder, path.basename(file)));
      return android;
    },
  ]);
  return withXcodeProject(config, (ios) => {
    const { projectRoot, platformProjectRoot } = ios.modRequest;
    IOSConfig.XcodeUtils.ensureGroupRecursively(ios.modResults, 'Resources');
    for (const file of files) {
      IOSConfig.XcodeUtils.addResourceFileToGroup({
        filepath: path.relative(platformProjectRoot, path.join(projectRoot, file)),
        groupName: 'Resources',
        project: ios.modResults,
        isBuildFile: true,
      });
    }
    return ios;
  });
};
