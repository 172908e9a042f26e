/** What colours are for: each role with its light and its dark value. */
export const roleColors = {
  Text: {
    Default: ['#242C39', '#ECEEF3'],
    Secondary: ['#344765', '#AFB4BD'],
    Subdued: ['#617798', '#5C6069'],
    Disabled: ['#A6B3C7', '#5C6069'],
    Brand: ['#2E5FE8', '#008FFF'],
    TextOn: {
      Primary: ['#FFFFFF', '#1B1A2B'],
    },
    TextRole: {
      Critical: ['#9D1010', '#FF8589'],
      Warning: ['#BD4B00', '#FFA366'],
      Success: ['#0B752E', '#71D083'],
      Learn: ['#173074', '#84C1FD'],
    },
  },
  Background: {
    Default: ['#F3F2F5', '#0F1115'],
  },
  Surface: {
    Default: ['#FFFFFF', '#17191D'],
    SurfaceCell: {
      Default: ['#F8F7F9', '#0F1115'],
      Hover: ['#EDEBF0', '#43474F'],
    },
    TagTest: ['#EDEBF0', '#363A41'],
    Loop: ['#CFD8E5', '#2D3138'],
    Secondary: ['#F8F7F9', '#1F2229'],
    SurfaceRole: {
      Warning: ['#FFF1E7', '#341C0A'],
      Critical: ['#FFEFEF', '#3B191D'],
      Success: ['#DCFAEC', '#18281D'],
      Learn: ['#E1F0FF', '#112744'],
    },
  },
  Stroke: {
    Default: ['#EDEBF0', '#1F2229'],
    StrokeRole: {
      Email: ['#DCE2EB', '#2D3138'],
      WeekDivider: ['#A6B3C7', '#6A6E76'],
      ActionMirl: ['#A6B3C7', '#5C6069'],
      Critical: ['#D82C0D', '#FFFFFF'],
      Learn: ['#173074', '#84C1FD'],
      ActionMirlPressed: ['#617798', '#FFFFFF'],
      ActionMirlDisabled: ['#CFD8E5', '#FFFFFF'],
      Warning: ['#F76808', '#FFFFFF'],
      Success: ['#11AF45', '#FFFFFF'],
      Cell: ['#EDEBF0', '#2D3138'],
    },
    Secondary: ['#FFFFFF', '#FFFFFF'],
    Tertiary: ['#FFFFFF', '#FFFFFF'],
    StrokeCell: {
      Default: ['#EDEBF0', '#FFFFFF'],
    },
  },
  Logo: {
    Brandmark: ['#2E5FE8', '#008FFF'],
    Wordmark: ['#242C39', '#F3F9FF'],
    BrandmarkBackbar: ['#9BCBF7', '#0954A5'],
  },
  Action: {
    ActionPrimary: {
      Default: ['#2E5FE8', '#369EFF'],
      Hovered: ['#254CBA', '#008FFF'],
      Pressed: ['#173074', '#0954A5'],
      Disabled: ['#F3F9FF', '#1F1E32'],
    },
    ActionCriticalSolid: {
      Default: ['#D82C0D', '#E5484D'],
      Hovered: ['#CC1010', '#F26669'],
      Pressed: ['#9D1010', '#FF8589'],
      Disabled: ['#FFF8F8', '#291618'],
    },
    ActionZorl: {
      Default: ['#EAF4FD', '#26253E'],
      Hovered: ['#CEE7FE', '#0F3058'],
      Pressed: ['#9BCBF7', '#0A4481'],
      Disabled: ['#F3F9FF', '#1F1E32'],
    },
    ActionMirl: {
      Default: ['#F3F2F5', '#1F2229'],
      Hovered: ['#DCE2EB', '#2D3138'],
      Pressed: ['#C0CAD7', '#43474F'],
      Disabled: ['#F8F7F9', '#17191D'],
    },
    ActionCritical: {
      Default: ['#FFEFEF', '#3B191D'],
      Hovered: ['#FDD8D8', '#551C22'],
      Pressed: ['#F3AEAF', '#8C1D28'],
      Disabled: ['#FFF8F8', '#291618'],
    },
  },
  Icon: {
    Default: ['#242C39', '#ECEEF3'],
    IconOn: {
      Primary: ['#FFFFFF', '#1B1A2B'],
    },
    Secondary: ['#344765', '#AFB4BD'],
    IconRole: {
      Critical: ['#9D1010', '#FF8589'],
      Warning: ['#BD4B00', '#FFA366'],
      Success: ['#0B752E', '#71D083'],
      Learn: ['#173074', '#84C1FD'],
    },
    Subdued: ['#617798', '#5C6069'],
    Disabled: ['#A6B3C7', '#5C6069'],
    Brand: ['#2E5FE8', '#008FFF'],
  },
  Overlay: {
    Default: ['rgba(243, 242, 245, 0.7)', 'rgba(27, 27, 46, 0.7)'],
  },
  Data: {
    ReportLoggedBillable: ['#AA99EC', '#BAA7FF'],
    ReportScheduledBillable: ['#83CDC1', '#0BD8B6'],
  },
} as const;
