/** The notice bar at the window's top, and other things that stand there. */
export const noticeStyle = `
  @keyframes slideUp {
    from {
      transform: translateY(0);
    }
    to {
      transform: translateY(-100%);
    }
  }
  @keyframes slideDown {
    from {
      transform: translateY(-100%);
    }
    to {
      transform: translateY(0);
    }
  }

  .top-notify {
    position: fixed;
    z-index: 50000;
    top: 0;
    white-space: nowrap;
  }
  .top-notify > * {
    position: relative !important;
  }
  .top-notify.center {
    left: 50%;
    transform: translateX(-50%);
  }

  #notification {
    position: fixed;
    z-index: 1000002;
    top: 0;
    border-radius: 0 0 3px 3px;
    background: rgba(0, 0, 0, 0.75);
    box-shadow: 0 1px 3px rgba(0, 0, 0, 0.2);
    color: white;
    font-size: 0.85rem;
    white-space: normal;
    transform: translateY(-100%);

    &.in {
      animation: slideDown 150ms ease-out forwards;
    }
    &.out {
      animation: slideUp 100ms ease-in forwards;
    }
    &.has-icon {
      padding-left: 40px;
    }
    &.has-close {
      padding-right: 40px;
    }
    strong {
      font-weight: 500;
    }
    > i {
      position: absolute;
      top: 10px;
      font-size: 1rem;
    }
    &.has-icon > i:first-child {
      left: 20px;
    }
    &.has-close > i:last-child {
      right: 20px;
      cursor: pointer;
    }
    .refresh {
      color: #14d9bf;
      cursor: pointer;
    }
    span > i:first-child {
      position: relative;
      top: 2px;
      margin-right: 5px;
    }
    .icon-ban {
      color: #e94f33;
    }
  }
`;
