package android

class R {
  object id {
    const val background = 0x01020000
  }
}
