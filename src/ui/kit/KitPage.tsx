import { type ReactNode, useState } from 'react'
import type { DayRange } from '@/core/dates.ts'
import { showAlert, showToast, type Tone } from '@/services/notices.ts'
import { openWebPage } from '@/services/webPage.ts'
import { Amount } from '@/ui/Amount.tsx'
import { BankLogo } from '@/ui/BankLogo.tsx'
import { Button } from '@/ui/Button.tsx'
import { Carousel } from '@/ui/Carousel.tsx'
import { Checkbox } from '@/ui/Checkbox.tsx'
import { ChoiceField } from '@/ui/ChoiceField.tsx'
import { CodeBoxes } from '@/ui/CodeBoxes.tsx'
import { DateRange } from '@/ui/DateRange.tsx'
import { Dialog } from '@/ui/Dialog.tsx'
import { DiscButton } from '@/ui/DiscButton.tsx'
import { Empty } from '@/ui/Empty.tsx'
import { Field } from '@/ui/Field.tsx'
import { IconButton } from '@/ui/IconButton.tsx'
import { Page } from '@/ui/Page.tsx'
import { Pager } from '@/ui/Pager.tsx'
import { Picture } from '@/ui/Picture.tsx'
import { RadioCards } from '@/ui/RadioCards.tsx'
import { SearchField } from '@/ui/SearchField.tsx'
import { SectionTitle } from '@/ui/SectionTitle.tsx'
import { Select } from '@/ui/Select.tsx'
import { SiteHtml } from '@/ui/SiteHtml.tsx'
import { Skeleton } from '@/ui/Skeleton.tsx'
import { Spinner } from '@/ui/Spinner.tsx'
import { Switch } from '@/ui/Switch.tsx'
import { Chips, Tabs } from '@/ui/Tabs.tsx'
import styles from './KitPage.module.css'

const tones: Tone[] = ['warning', 'error', 'success', 'info']
const banks = ['Bank Nusa', 'Bank Samudra', 'Bank Melati', 'Dompet Kilat'].map((label) => ({ value: label, label }))
const provinces = Array.from({ length: 24 }, (_, index) => ({ value: `p${index}`, label: `Province ${index + 1}` }))

const siteText = `
<h3>Weekly cashback</h3>
<p>Get <b>10%</b> back every Monday, up to <a href="/pages/about">IDR 5,000,000</a>.</p>
<table><colgroup><col width="900"></colgroup><tr><th>Level</th><th>Share</th></tr><tr><td>Silver</td><td>5%</td></tr></table>
<ul><li><a href="tel:0211234">Call us</a><li><a href="intent://x#Intent;end">Odd link</a><li><a href="#end">End</a></ul>
<img src="/files/banners/cashback.jpg" onerror="parent.harmed = 'picture'">
<form action="/x"><input name="pin"><p onclick="harmed = 'click'">Text in a form</p></form>
<script>harmed = 'script'</script><iframe src="javascript:parent.harmed='frame'"></iframe><p id="end">The <i>end`

/** The building blocks of every screen, together on one page. Only development builds have it. */
export default function KitPage() {
  const [text, setText] = useState('')
  const [secret, setSecret] = useState('secret')
  const [bank, setBank] = useState('')
  const [province, setProvince] = useState('p3')
  const [on, setOn] = useState(true)
  const [code, setCode] = useState('12')
  const [tab, setTab] = useState<'one' | 'two' | 'three'>('one')
  const [page, setPage] = useState(3)
  const [open, setOpen] = useState(false)
  const [days, setDays] = useState<DayRange>()
  const tabs = [
    { value: 'one' as const, label: 'Deposits' },
    { value: 'two' as const, label: 'Withdrawals', badge: 2 },
    { value: 'three' as const, label: 'Games' }
  ]
  return (
    <Page title="Building blocks">
      <Block title="Buttons">
        <Button>Deposit</Button>
        <Button look="quiet">Cancel</Button>
        <Button busy>Deposit</Button>
        <Button disabled>Deposit</Button>
        <IconButton icon="bell" label="Messages" badge={3} />
        <IconButton icon="close" label="Close" />
        <DiscButton icon="upload" label="Gallery" onClick={() => showToast({ site: 'Gallery' })} />
      </Block>
      <Block title="Messages">
        {tones.map((tone) => (
          <Button
            key={tone}
            look="quiet"
            onClick={() =>
              void showAlert({
                tone,
                title: { site: 'Title' },
                body: { site: 'A sentence that tells what happened.' },
                cancel: 'Cancel'
              })
            }
          >
            {tone}
          </Button>
        ))}
        <Button look="quiet" onClick={() => showToast({ site: 'Copied' })}>
          Toast
        </Button>
        <Button look="quiet" onClick={() => setOpen(true)}>
          Dialog
        </Button>
        <Dialog open={open} onClose={() => setOpen(false)} title="A window" actions={<Button>Save</Button>}>
          <Field label="Name" value={text} onChange={setText} />
          <Select label="Bank" value={bank} onChange={setBank} options={banks} />
          <Checkbox label="I agree" checked={on} onChange={setOn} />
        </Dialog>
      </Block>
      <Block title="Fields">
        <Field label="User name" value={text} onChange={setText} icon="player" placeholder="andi88" required />
        <Field label="Password" type="password" value={secret} onChange={setSecret} icon="security" hint="8 to 20" />
        <Field label="E-mail" value="andi@" onChange={() => {}} error="Please enter a whole address" />
        <Field label="Phone" value="0812 3456 789" onChange={() => {}} valid disabled />
        <Field label="Message" value={text} onChange={setText} multiline />
        <Select label="Bank" value={bank} onChange={setBank} options={banks} error={bank ? '' : 'Please choose'} />
        <ChoiceField label="Network" value={bank} onChange={setBank} options={banks} />
        <Select label="Province" value={province} onChange={setProvince} options={provinces} />
        <DateRange label="Period" value={days} onChange={setDays} />
        <CodeBoxes label="Code" length={6} value={code} onChange={setCode} />
        <RadioCards label="Bank" value={bank} onChange={setBank} options={banks} />
        <Checkbox label="I agree to the terms" checked={on} onChange={setOn} />
        <Switch label="Messages by e-mail" checked={on} onChange={setOn} />
      </Block>
      <Block title="Choices">
        <Tabs label="Statement" value={tab} onChange={setTab} items={tabs} />
        <Chips label="Filter" value={tab} onChange={setTab} items={tabs} />
        <SearchField value={text} onChange={setText} />
        <Pager page={page} pages={9} onChange={setPage} />
      </Block>
      <Block title="Content">
        <SectionTitle action={{ label: 'More', onClick: () => {} }}>Popular games</SectionTitle>
        <Carousel label="Games" loop autoplay dots arrows>
          {[1, 2, 3].map((slide) => (
            <Picture key={slide} src={`/banners/banner-${slide}.jpg`} alt="" className={styles.banner} />
          ))}
        </Carousel>
        <Amount value={1234567.5} /> <Amount value={1234567.5} currency="IDR" />
        <SiteHtml html={siteText} />
        <Button look="quiet" onClick={() => openWebPage({ content: '/pages/about', title: 'About' })}>
          Web page
        </Button>
        <BankLogo code="BNS" name="Bank Nusa" />
        <Empty>Nothing here yet</Empty>
        <Skeleton height={20} count={2} />
        <Spinner />
      </Block>
    </Page>
  )
}

const Block = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className={styles.block}>
    <SectionTitle>{title}</SectionTitle>
    {children}
  </section>
)
