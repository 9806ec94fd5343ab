import '#/platform/random';

import { Root } from '#/navigation/Root';
import { start } from '#/platform/start';

start(Root);
