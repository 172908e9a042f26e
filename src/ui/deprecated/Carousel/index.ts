export { default, default as Carousel } from './Carousel';
