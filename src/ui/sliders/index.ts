export { Swiper } from './Swiper';
export { SwiperWithOverlay } from './SwiperWithOverlay';
export { ValueSlider } from './ValueSlider';
