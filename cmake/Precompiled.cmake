# Most of compiling is reading headers: what nearly every file includes is read once.
#   Standard  the standard library; for the engine's modules, which must not see each other by accident
#   Engine    that and the engine; for all that stands above it
#   Content   the standard library and JSON; for the programs of the content build
# A target that shares them may define macros of its own, but none of theirs with another value.

if(NOT CMAKE_DISABLE_PRECOMPILE_HEADERS)
  add_compile_options("SHELL:-Xclang -fno-pch-timestamp")  # so that ccache knows them again
endif()

function(add_precompiled name)
  set(source ${CMAKE_BINARY_DIR}/Precompiled${name}.cpp)
  file(CONFIGURE OUTPUT ${source} CONTENT "// Nothing but its precompiled headers.\n")
  add_library(Precompiled${name} OBJECT ${source})
  cmake_parse_arguments(ARG "" "" "USES;HEADERS" ${ARGN})
  target_link_libraries(Precompiled${name} PRIVATE ${ARG_USES})
  target_precompile_headers(Precompiled${name} PRIVATE ${ARG_HEADERS})
endfunction()

function(precompile target name)
  get_target_property(type ${target} TYPE)
  if(NOT type STREQUAL INTERFACE_LIBRARY)
    target_precompile_headers(${target} REUSE_FROM Precompiled${name})
  endif()
endfunction()
