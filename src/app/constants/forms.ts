export const forms = {
  BPMS: {
    BACK: 'BACK',
    CONSTANT: 'CONSTANT',
    REQUIRED: 'required',
    MIN_LENGTH: 'minLength',
    MAX_LENGTH: 'maxLength',
    VALIDATION_PATTERN: 'validationPattern',
    RECEIPT: 'RECEIPT',
    CONFIRMATION: 'CONFIRMATION',
    ERROR: 'ERROR',
    INPUT: 'INPUT',
    AGREEMENT: 'AGREEMENT',
    PROCESS_ACTION_ERROR: 'process_action_error',
    BUSINESS_PROCESS_ERROR: 'business_process_error',
    PROCESS_DEFINITION: 'processDefinition',
    RELATED_CHANNEL_INFO: 'relatedChannelInfo',
    EXISTENCE_STATUS: 'existenceStatus',
    TASK_EXISTENCE_STATUS: {
      NOT_EXIST: 'NOT_EXIST',
      EXIST_NOT_RELATED_TO_CHANNEL: 'EXIST_NOT_RELATED_TO_CHANNEL',
      EXIST_RELATED_TO_CHANNEL: 'EXIST_RELATED_TO_CHANNEL',
    },
    FORM_TYPE: 'formType',
  },

  textInputTypes: { AMOUNT: 'amount', CARD: 'card', IBAN: 'iban', PHONE: 'phone' },

  ValidTypeList: { mobile: 'mobile' },

  CALENDAR_TYPES: { JALALI: 'jalali', GREGORIAN: 'gregorian' },

  DATE_PICKER: { FROM_YEAR: 'fromYear', YEARS_COUNT: 'yearsCount', VALID_RANGE: 'validRange' },

  GENDER: { MALE: 'MALE', FEMALE: 'FEMALE' },

  DEFINE_CUSTOMER: { EDUCATION_GRADE: 'EducationGrade' },

  DEFINE_CUSTOMER_STATE: {
    CREATE_CUSTOMER: 'CREATE_CUSTOMER',
    INAUGURATE_DEPOSIT: 'INAUGURATE_DEPOSIT',
    SIGN_UP: 'SIGN_UP',
    RESET_PASSWORD: 'RESET_PASSWORD',
  },

  INAUGURATE_DEPOSIT: { BALANCE_MAX: 'balanceMax', SHOW_JOB_PICKER: 'showJobPicker' },

  SORT_SCREEN_DATA_TYPES: { CARD: 0, DEPOSIT: 1, CHEQUE: 2 },

  /** Indexes of the steps in the step indicators of flows. */
  APP_STEPS: {
    MOBILE_NUMBER_MANAGEMENT: {
      BEFORE_LOGIN: {
        LOGIN_WITH_PAN_NATIONAL_ID: 0,
        GET_USER_CARD_INFORMATION: 1,
        GET_USER_NEW_MOBILE_NUMBER: 2,
        GET_USER_NEW_MOBILE_NUMBER_TICKET: 3,
      },
      AFTER_LOGIN: { GET_USER_NEW_MOBILE_NUMBER: 0, GET_USER_NEW_MOBILE_NUMBER_TICKET: 1 },
    },
    SIGNUP_RESET_PASSWORD: {
      LOGIN_WITH_PAN_NATIONAL_ID: 0,
      GET_USER_SENT_TICKET: 1,
      GET_USER_CARD_INFORMATION: 2,
      GET_USER_USERNAME_PASSWORD: 3,
    },
    VIRTUAL_GIFT_CARD: { GET_IMAGE_TEXT: 0, GET_AMOUNT_MOBILE_NUMBER: 1, PAYMENT_CONFIRM: 2 },
  },
} as const;
