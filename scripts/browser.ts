import { execFileSync, spawnSync, type StdioOptions } from 'node:child_process';

/** Path of a Chromium-based browser. Installs one if there is none. */
export const getBrowserPath = () => findBrowser() ?? installBrowser();

function findBrowser(): string | undefined {
  const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
  const found = spawnSync('which', names, { encoding: 'utf8' }).stdout.split('\n')[0];
  return process.env.CHROMIUM || found || undefined;
}

/** Installs Chromium on Debian, if running as root. */
function installBrowser(): string {
  const isRoot = process.getuid?.() === 0;
  if (!isRoot || spawnSync('which', ['apt-get']).status !== 0) {
    console.error('No browser found. Install Chromium, or set CHROMIUM to the path of a browser.');
    process.exit(1);
  }
  console.log('Installing Chromium …');
  const stdio: StdioOptions = ['ignore', 'ignore', 'inherit'];
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  execFileSync('apt-get', ['update'], { stdio });
  execFileSync('apt-get', ['install', '-y', '--no-install-recommends', 'chromium'], {
    stdio,
    env,
  });
  return '/usr/bin/chromium';
}
