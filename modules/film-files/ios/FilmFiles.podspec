Pod::Spec.new do |s|
  s.name           = 'FilmFiles'
  s.version        = '1.0.0'
  s.summary        = 'Films that are kept on an iPhone'
  s.license        = 'UNLICENSED'
  s.author         = 'Vantor'
  s.homepage       = 'https://localhost'
  s.source         = { git: '' }
  s.platforms      = { :ios => '16.4' }
  s.swift_version  = '5.9'
  s.static_framework = true
  s.dependency 'ExpoModulesCore'
  s.source_files   = '**/*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
