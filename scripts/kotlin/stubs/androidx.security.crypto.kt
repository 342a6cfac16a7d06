package androidx.security.crypto

import android.content.Context
import android.content.SharedPreferences
import android.security.keystore.KeyGenParameterSpec

abstract class EncryptedSharedPreferences : SharedPreferences {
  enum class PrefKeyEncryptionScheme { AES256_SIV }

  enum class PrefValueEncryptionScheme { AES256_GCM }

  companion object {
    external fun create(
      fileName: String,
      masterKeyAlias: String,
      context: Context,
      keys: PrefKeyEncryptionScheme,
      values: PrefValueEncryptionScheme
    ): SharedPreferences
  }
}

object MasterKeys {
  val AES256_GCM_SPEC: KeyGenParameterSpec external get
  external fun getOrCreate(spec: KeyGenParameterSpec): String
}
