Pod::Spec.new do |s|
  s.name = 'PrivacyScreen'
  s.version = '1.0.0'
  s.summary = "Hides the app's content in the app switcher"
  s.author = 'Tillbook'
  s.license = 'UNLICENSED'
  s.homepage = 'https://tillbook.zorvak.com'
  s.platforms = { ios: '16.4' }
  s.swift_version = '5.9'
  s.source = { git: '' }
  s.static_framework = true
  s.dependency 'ExpoModulesCore'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
  s.source_files = '**/*.swift'
end
