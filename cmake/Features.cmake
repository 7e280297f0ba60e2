# Toolkit and App: each folder is a feature and a target of its own that sees the whole engine. Headers are
# included from the root of the tree: "App/Onboarding/OnboardingPage.h".

# add_features(Tree USES trees...)
function(add_features tree)
  cmake_parse_arguments(ARG "" "" "USES" ${ARGN})
  add_library(${tree} INTERFACE)
  target_include_directories(${tree} INTERFACE ${CMAKE_SOURCE_DIR})
  target_link_libraries(${tree} INTERFACE ${ARG_USES})
  file(GLOB features RELATIVE ${CMAKE_CURRENT_SOURCE_DIR} CONFIGURE_DEPENDS ${CMAKE_CURRENT_SOURCE_DIR}/*)
  foreach(feature ${features})
    file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${CMAKE_CURRENT_SOURCE_DIR}/${feature}/*.cpp)
    if(NOT IS_DIRECTORY ${CMAKE_CURRENT_SOURCE_DIR}/${feature} OR NOT sources)
      continue()
    endif()
    add_library(${tree}${feature} STATIC ${sources})
    target_include_directories(${tree}${feature} PUBLIC ${CMAKE_SOURCE_DIR})
    target_link_libraries(${tree}${feature} PUBLIC ${ARG_USES})
    # The linker looks archives up in any order, so features may need each other.
    target_link_libraries(${tree} INTERFACE ${tree}${feature})
  endforeach()
endfunction()
