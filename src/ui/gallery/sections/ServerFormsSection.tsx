import { type ReactNode, type RefCallback, useEffect, useState } from 'react';
import { View } from 'react-native';
import type { FormParameter } from '#/network/services/processServices';
import type { FormField } from '../../fields/FormField';
import { ParameterField } from '../../fields/ParameterField';
import { PanelContainer } from '../../basics/PanelContainer';
import { say, Specimen } from '../Specimen';
import { signIn } from '../signIn';

const leaveOut: RefCallback<FormField> = (field) => field?.setError(true, 'required');
const breakPattern: RefCallback<FormField> = (field) => void field?.getValue();

const CONSTANT = 'CONSTANT';

const relations = () => [
  { name: 'FAMILY', value: say('خویشاوند', 'Family') },
  { name: 'FRIEND', value: say('دوست', 'Friend') },
];

const describeTable = (rowCount: number): FormParameter => ({
  id: `table ${rowCount}`,
  title: say('ضامن‌ها', 'Guarantors'),
  required: true,
  value: {
    valueType: 'TABLE',
    definitionValues: {
      columns: [
        { parameterDto: { id: 'name', title: say('نام', 'Name'), value: { valueType: 'STRING' } } },
        {
          parameterDto: { id: 'since', title: say('آشنایی از', 'Known since'), value: { valueType: 'DATE' } },
        },
        {
          parameterDto: {
            id: 'relation',
            title: say('نسبت', 'Relation'),
            value: { valueType: 'ENUM_SINGLE_SELECT', definitionValues: relations() },
          },
        },
        {
          parameterDto: {
            id: 'income',
            title: say('درآمد ماهانه', 'Income'),
            value: { valueType: 'AMOUNT' },
          },
        },
      ],
      rowAddable: true,
      rowRemovable: true,
      minRowCount: 1,
      maxRowCount: 2,
    },
    rowData: Array.from({ length: rowCount }, (_, index) => ({
      columnValues: [
        {
          columnName: 'name',
          value: [say('علی مرادی', 'Ali Moradi'), say('سارا کریمی', 'Sara Karimi')][index],
        },
        { columnName: 'since', value: '2019-03-21' },
        { columnName: 'relation', value: 'FRIEND', titleValue: relations()[1]?.value },
        { columnName: 'income', value: '250000000' },
      ],
    })),
  },
});

function Fields({ parameters }: { readonly parameters: readonly FormParameter[] }): ReactNode {
  return (
    <PanelContainer hasMargin={false} style={{ gap: 12 }}>
      {parameters.map((parameter, index) => (
        <ParameterField key={index} parameter={parameter} />
      ))}
    </PanelContainer>
  );
}

/** The fields of forms that the bank defines for its processes. */
export function ServerFormsSection(): ReactNode {
  const [isSignedIn, setSignedIn] = useState(false);
  useEffect(() => {
    void signIn().then(() => setSignedIn(true));
  }, []);
  const texts = (type?: string): FormParameter[] => [
    {
      id: '1',
      type,
      title: say('محل کار', 'Employer'),
      value: { valueType: 'STRING', values: say('دانشگاه', 'University') },
    },
    { id: '2', type, title: say('افراد خانواده', 'Family'), value: { valueType: 'NUMBER', values: 4 } },
    { id: '3', type, title: say('درآمد', 'Income'), value: { valueType: 'AMOUNT', values: '250000000' } },
    { id: '4', type, title: say('توضیحات', 'Notes'), value: { valueType: 'DESCRIPTION' } },
    { id: '5', type, title: say('متأهل', 'Married'), value: { valueType: 'BOOLEAN', values: true } },
  ];
  const pin: FormParameter = {
    id: '6',
    title: say('رمز', 'PIN'),
    value: { valueType: 'PASSWORD', values: '1234' },
  };
  const phone: FormParameter = {
    id: '7',
    title: say('تلفن', 'Phone'),
    validationPattern: '^0\\d{10}$',
    value: { valueType: 'NUMBER', values: '0219' },
  };
  const pickers = ['CARD', 'BRANCH'];
  return (
    <>
      <Specimen caption="Texts, amount, switch, password">
        <Fields parameters={[...texts(), pin]} />
      </Specimen>
      <Specimen caption="The same, read-only">
        <Fields parameters={texts(CONSTANT)} />
      </Specimen>
      <Specimen caption="Left out, breaking its pattern">
        <View style={{ gap: 10 }}>
          <ParameterField parameter={{ ...phone, value: { valueType: 'NUMBER' } }} fieldRef={leaveOut} />
          <ParameterField parameter={phone} fieldRef={breakPattern} />
        </View>
      </Specimen>
      {isSignedIn && (
        <Specimen caption="Card and branch: empty, left out, read-only">
          <View style={{ gap: 10 }}>
            {pickers.map((valueType) => (
              <View key={valueType} style={{ gap: 10 }}>
                <ParameterField
                  parameter={{
                    id: valueType,
                    value: { valueType, definitionValues: { CONTACT_CARD: true } },
                  }}
                />
                <ParameterField
                  parameter={{ id: valueType, required: true, value: { valueType } }}
                  fieldRef={leaveOut}
                />
                <ParameterField parameter={{ id: valueType, type: CONSTANT, value: { valueType } }} />
              </View>
            ))}
          </View>
        </Specimen>
      )}
      <Specimen caption="Table: too few rows, enough">
        <PanelContainer hasMargin={false} style={{ gap: 12 }}>
          <ParameterField parameter={describeTable(0)} />
          <ParameterField parameter={describeTable(2)} />
        </PanelContainer>
      </Specimen>
    </>
  );
}
