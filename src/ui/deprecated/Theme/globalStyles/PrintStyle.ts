/** Sheets in landscape, with the page's controls left out. */
export const PrintStyle = `
  @media print {
    @page {
      size: landscape;
      margin: 0.5cm;
    }
    * {
      print-color-adjust: exact;
    }

    html {
      overflow: scroll !important;
    }
    body {
      overflow: visible;
    }
    html,
    body {
      width: 100%;
      height: 100%;
      background: white;
    }
    html,
    body,
    .app.content-wrapper {
      position: relative;
      height: auto !important;
    }
    .app-inner {
      position: static !important;
    }
    .app-wrapper,
    .toolbar {
      background: white;
    }
    .app .scrollable {
      position: initial;
      overflow: visible;
    }

    .canvalendar-controls {
      display: none !important;
    }
    .show-more,
    #columnTitlesWrapper,
    #header-nav,
    #popupBackground,
    .popover,
    .popup,
    .clear-search,
    .context-menu-list,
    .canvas-scroll-wrapper,
    .token-search-wrap .schedule-search,
    .app .scrollable .right:not(.reports-table-column),
    .scrollable .multi-selection-options .dropdown {
      display: none;
    }
    .grid-head .flexible-container .right:not(.reports-table-column) {
      display: none !important;
    }

    #canv-prevs {
      background: white;
    }
    .my-schedule #canv-prevs {
      position: fixed;
      top: 80px;
      margin-top: 0 !important;
    }
    .global-header {
      background: none !important;
    }
    .global-header h1,
    .global-header h1 a {
      color: black !important;
      font-size: 20px;
    }
    .token-search {
      height: 40px;
    }
    .token-search-wrap {
      margin-left: 0 !important;
    }

    .content-wrapper {
      position: relative;
      width: 100%;
      break-after: page;
    }
    .grid-head .flexible-container {
      display: flex !important;
      align-items: center !important;
      justify-content: space-around !important;
      width: 100% !important;
    }
    .grid-body .flexible-container {
      width: 100% !important;
    }

    .project-cards,
    .people-cards {
      width: 100% !important;
      outline: 0;
    }
    .project-cards > .card-item,
    .people-cards > .card-item {
      display: inline-block !important;
      width: calc(25% - 10px) !important;
    }
    .card-item {
      min-height: 104px;
      margin: 0 10px 10px 0 !important;
      vertical-align: top !important;
      break-inside: avoid;
    }
    .canvas-preview,
    .reports-table-row,
    .reports-table-body {
      break-inside: avoid;
    }
  }
`;
