import '../demo-site/start.ts'
