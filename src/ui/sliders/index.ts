export { Swiper } from './Swiper';
export { SwiperWithOverlay } from './SwiperWithOverlay';
