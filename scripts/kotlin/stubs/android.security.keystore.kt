package android.security.keystore

class KeyGenParameterSpec
