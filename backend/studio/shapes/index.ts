export * from './arrange';
export * from './cloth';
export * from './solids';
