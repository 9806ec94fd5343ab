import { buildApp } from './build';

buildApp();
void import('../backend/main');
