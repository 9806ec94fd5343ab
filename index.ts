import '#/platform/random';
import '#/platform/webStorage';

import { Root } from '#/navigation/Root';
import { start } from '#/platform/start';

start(Root);
