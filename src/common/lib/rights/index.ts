export { Rights } from '../acl/rights';
export * from './entities';
export * from './people';
export * from './projects';
export {
  getAccountCanOnlyViewThemself,
  getUserAccess,
  userCanOnlyViewThemself,
  userCanViewOthers,
} from './roles';
export * from './views';
