export * from './conditions/accounts';
export * from './conditions/items';
export * from './conditions/projects';
