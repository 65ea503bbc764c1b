import {
  ArrowLeft,
  ArrowRight,
  Bell,
  ChartColumn,
  Check,
  ChevronDown,
  ChevronLeft,
  ChevronRight,
  ChevronUp,
  CircleAlert,
  CircleCheck,
  CircleUserRound,
  CircleX,
  CloudOff,
  Construction,
  Copy,
  Download,
  Eye,
  EyeOff,
  Flame,
  Gift,
  Globe,
  Headset,
  House,
  Info,
  Landmark,
  LogOut,
  type LucideIcon,
  Mail,
  Menu,
  MessageCircle,
  Phone,
  Plus,
  RefreshCw,
  Search,
  Settings,
  ShieldCheck,
  Sparkles,
  Star,
  Trash2,
  TriangleAlert,
  Trophy,
  Upload,
  User,
  Wallet,
  WifiOff,
  X
} from 'lucide-react'

// Every icon by what it means, so that a screen never chooses a drawing.
const icons = {
  account: CircleUserRound,
  add: Plus,
  back: ArrowLeft,
  bank: Landmark,
  bell: Bell,
  chat: MessageCircle,
  check: Check,
  close: X,
  copy: Copy,
  delete: Trash2,
  down: ChevronDown,
  download: Download,
  error: CircleX,
  forward: ArrowRight,
  gone: CloudOff,
  hide: EyeOff,
  home: House,
  hot: Flame,
  info: Info,
  language: Globe,
  left: ChevronLeft,
  mail: Mail,
  maintenance: Construction,
  menu: Menu,
  new: Sparkles,
  notice: CircleAlert,
  offline: WifiOff,
  phone: Phone,
  player: User,
  refresh: RefreshCw,
  reward: Gift,
  right: ChevronRight,
  search: Search,
  security: ShieldCheck,
  settings: Settings,
  show: Eye,
  signOut: LogOut,
  star: Star,
  statement: ChartColumn,
  success: CircleCheck,
  support: Headset,
  up: ChevronUp,
  upload: Upload,
  wallet: Wallet,
  warning: TriangleAlert,
  winner: Trophy
} satisfies Record<string, LucideIcon>

export type IconName = keyof typeof icons

interface Props {
  name: IconName
  size?: number
  className?: string
}

/** A drawing beside a text. It says nothing by itself: the control that holds it bears the name. */
export function Icon({ name, size = 20, className }: Props) {
  const Drawing = icons[name]
  return <Drawing size={size} className={className} aria-hidden strokeWidth={1.9} />
}
