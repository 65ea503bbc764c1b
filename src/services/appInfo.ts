import { App } from '@capacitor/app'
import { brand } from '@/core/brand.ts'
import { onPhone } from './platform.ts'

export interface AppInfo {
  name: string
  appId: string
  version: string
  build: number
}

/** What is installed. In a browser that is the brand this build was made for. */
export async function appInfo(): Promise<AppInfo> {
  if (!onPhone) return brand
  const { name, id, version, build } = await App.getInfo()
  return { name, appId: id, version, build: Number(build) || 0 }
}
