import { StyleSheet, Text, View } from 'react-native'

export function SplashScreen() {
  return (
    <View style={styles.fill}>
      <Text style={styles.name}>Tillbook</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#ffffff' },
  name: { fontSize: 28, fontWeight: '600' },
})
