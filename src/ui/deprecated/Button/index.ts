export { Button, Button as default } from './Button';
