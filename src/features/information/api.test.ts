import { expect, test } from 'vitest'
import { readInformation } from './api.ts'

const pair = (title: string, html: string) => ({ title_arr: [title], data_arr: [html] })

test.each([
  [
    'at the top, before all others',
    { rules: pair('Rule', 'b'), ...pair('Question', 'a') },
    [{ title: 'Question', html: 'a' }]
  ],
  ['one level deeper', { title_arr: ['Lost'], rules: pair('Rule', 'b') }, [{ title: 'Rule', html: 'b' }]],
  [
    'with a gap in them',
    { title_arr: ['One', 'Two', 'Three'], data_arr: ['', 'b'] },
    [
      { title: 'One', html: '' },
      { title: 'Two', html: 'b' },
      { title: 'Three', html: '' }
    ]
  ],
  ['as something else', { title_arr: 'One', data_arr: 7 }, []]
])('questions are found %s', (_, data, sections) => {
  expect(readInformation(data).sections).toEqual(sections)
})

test('a text without questions is shown whole', () => {
  expect(readInformation({ title_arr: [], data_arr: ['<p>a</p>', '<p>b</p>'] }).html).toBe('<p>a</p><p>b</p>')
})

test('banks have their terms, as far as they can be read', () => {
  const { banks } = readInformation({
    bankingOptionsList: [{ bank_name: 'Old list' }],
    banking: {
      bankingOptionsList: [
        { bank_name: 'BCA', status: '1', Deposit: { setting: { min_deposit: '25000', max_deposit: 'none' } } }
      ]
    }
  })
  expect(banks).toEqual([
    {
      code: '',
      name: 'BCA',
      isActive: true,
      deposit: { method: '', min: 25_000, max: undefined },
      withdrawal: { method: '', min: undefined, max: undefined }
    }
  ])
})
