package com.zorvak.tillbook.sharedpreferences

import android.content.Context
import android.content.SharedPreferences
import androidx.security.crypto.EncryptedSharedPreferences
import androidx.security.crypto.EncryptedSharedPreferences.PrefKeyEncryptionScheme
import androidx.security.crypto.EncryptedSharedPreferences.PrefValueEncryptionScheme
import androidx.security.crypto.MasterKeys
import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.security.GeneralSecurityException
import java.security.ProviderException

/** The app recognizes keystore failures by this message. */
private class KeyStoreException(cause: Throwable) :
  CodedException("Keystore key generation or use failed", cause)

/** The preference files of the app that this one replaced. An absent entry is null. */
class SharedPreferencesModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("SharedPreferences")

    Function("getString") { file: String, key: String, encrypted: Boolean ->
      read(file, key, encrypted) { getString(key, null) }
    }

    Function("getInt") { file: String, key: String, encrypted: Boolean ->
      read(file, key, encrypted) { getInt(key, 0) }
    }

    Function("getLong") { file: String, key: String, encrypted: Boolean ->
      read(file, key, encrypted) { getLong(key, 0) }
    }

    Function("getFloat") { file: String, key: String, encrypted: Boolean ->
      read(file, key, encrypted) { getFloat(key, 0f) }
    }

    Function("getBoolean") { file: String, key: String, encrypted: Boolean ->
      read(file, key, encrypted) { getBoolean(key, false) }
    }

    Function("getAllKeys") { file: String, keyPrefix: String, encrypted: Boolean ->
      openToRead(file, encrypted).all.keys.filter { it.startsWith(keyPrefix) }
    }

    // A jar is a preferences file whose entries are raw Set-Cookie values. Returns null for any other value.
    Function("getCookieValue") { jar: String, key: String ->
      val start = key.substringAfterLast('|') + "="
      val cookie = read(jar, key, false) { getString(key, null) }
      cookie?.takeIf { it.startsWith(start) }?.removePrefix(start)?.substringBefore(';')
    }

    Function("putString") { file: String, key: String, value: String, encrypted: Boolean, waits: Boolean ->
      write(file, encrypted, waits) { putString(key, value) }
    }

    Function("putBoolean") { file: String, key: String, value: Boolean, encrypted: Boolean, waits: Boolean ->
      write(file, encrypted, waits) { putBoolean(key, value) }
    }
  }

  private fun <Value> read(
    file: String,
    key: String,
    encrypted: Boolean,
    get: SharedPreferences.() -> Value?
  ): Value? {
    val preferences = openToRead(file, encrypted)
    return if (preferences.contains(key)) preferences.get() else null
  }

  /** With `waits`, blocks until the value is written to disk. */
  private fun write(
    file: String,
    encrypted: Boolean,
    waits: Boolean,
    put: SharedPreferences.Editor.() -> SharedPreferences.Editor
  ) {
    val editor = (if (encrypted) openEncrypted(file) else openPlain(file)).edit().put()
    if (waits) editor.commit() else editor.apply()
  }

  /** A phone that never had the previous app has nothing to decrypt, and needs no key for it. */
  private fun openToRead(file: String, encrypted: Boolean): SharedPreferences {
    val plain = openPlain(file)
    return if (encrypted && plain.all.isNotEmpty()) openEncrypted(file) else plain
  }

  private fun openPlain(file: String): SharedPreferences =
    context.getSharedPreferences(file, Context.MODE_PRIVATE)

  private fun openEncrypted(file: String): SharedPreferences =
    try {
      EncryptedSharedPreferences.create(
        file,
        MasterKeys.getOrCreate(MasterKeys.AES256_GCM_SPEC),
        context,
        PrefKeyEncryptionScheme.AES256_SIV,
        PrefValueEncryptionScheme.AES256_GCM
      )
    } catch (error: GeneralSecurityException) {
      throw KeyStoreException(error)
    } catch (error: ProviderException) {
      throw KeyStoreException(error)
    }

  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()
}
