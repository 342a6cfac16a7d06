package android.net

class Uri {
  companion object {
    external fun parse(uriString: String): Uri
  }
}
