import { colors } from '../colors';
import { noticeStyle } from './noticeStyle';
import { popupStyle } from './popupStyle';

const elements = `
  a {
    color: ${colors.blue};
    text-decoration: none;
    cursor: pointer;
  }
  h1,
  h2,
  h3,
  h4,
  h5,
  h6,
  strong,
  fieldset label,
  form label {
    font-weight: bold;
  }
  h2 {
    font-size: 24px;
  }
  h3 {
    font-size: 18px;
  }
  hr {
    border: 0;
    border-top: 1px solid #f3f7fa;
  }

  input:is([type='email'], [type='text'], [type='number'], [type='password'], [type='search']),
  .input-text {
    outline: 0;
    transition: 150ms ease;
    transition-property: background-color, box-shadow, border-color;
  }
  input.hidden {
    position: absolute;
    z-index: -1;
    width: 1px;
    height: 1px;
    opacity: 0;
  }

  /* The browser gives controls a font of their own. */
  button,
  input,
  select,
  textarea {
    font-family: inherit;
  }
  button {
    border: 0;
    background: transparent;
    cursor: pointer;
  }
  /* Weighs nothing, so that a button with a ring of its own only has to say so. */
  :where(button:focus-visible) {
    outline: 2px solid ${colors.primary};
    outline-offset: 2px;
  }
`;

const page = `
  .app {
    position: fixed;
    inset: 0;
    margin-top: var(--app-margin-top, 0px);
  }
  .app.scrollable-wrap {
    overflow-y: auto;
  }
  .app-inner {
    position: fixed;
    inset: 0;
  }
  .app-inner.static {
    position: static;
  }
  .app-inner.scrollable {
    overflow-y: auto;
  }
  .app-inner.people,
  .app-inner.projects {
    background: #f7f7f7;
  }

  .popover {
    position: absolute;
    z-index: 1000002;
    border: 1px solid #d0d8df;
    background: white;
  }
  .popover li {
    cursor: pointer;
  }
  .search-autocomplete {
    position: absolute;
    top: 0;
    left: 0;
    width: 315px;
  }
  #dunavo-portal {
    position: fixed;
    z-index: 1001;
  }
`;

/** The menu entry of the product-updates widget, which brings its own badge and frame. */
const productUpdates = `
  .product-updates-item {
    display: flex;
    align-items: center;
    padding-top: 0 !important;
    padding-bottom: 0 !important;
  }
  .product-updates-a {
    min-height: 30px !important;
  }
  #HW_badge_cont {
    display: flex !important;
    align-items: center !important;
    justify-content: center !important;
    width: auto !important;
    height: auto !important;
    margin-left: 10px !important;
  }
  #HW_badge {
    position: static !important;
    width: 20px !important;
    height: 20px !important;
    line-height: 20px !important;
  }
  #HW_frame_cont {
    z-index: 10000 !important;
    margin: 13px 0 0 16px !important;
  }
  .product-updates-item-mobile #HW_badge_cont:not([hidden]) {
    display: inline-block !important;
    margin-left: 6px !important;
    vertical-align: middle;
  }
`;

/** Rules for bare elements and for markup that carries class names alone. */
export const LegacyStyle = [elements, page, productUpdates, noticeStyle, popupStyle].join('');
