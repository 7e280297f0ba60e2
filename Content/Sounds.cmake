# Sounds and music are written as recipes, which Synth plays into the files that the app reads.

find_program(OGGENC oggenc REQUIRED)

file(GLOB_RECURSE synth CONFIGURE_DEPENDS Tools/Synth/*.cpp)
add_executable(Synth ${synth})
target_compile_options(Synth PRIVATE -O2)

foreach(folder Sounds Music)
  file(MAKE_DIRECTORY ${CMAKE_CURRENT_BINARY_DIR}/${folder})
  file(GLOB recipes CONFIGURE_DEPENDS ${folder}/*.sound ${folder}/*.music)
  foreach(recipe ${recipes})
    cmake_path(GET recipe STEM name)
    set(wav ${CMAKE_CURRENT_BINARY_DIR}/${folder}/${name}.wav)
    add_custom_command(OUTPUT ${wav} DEPENDS Synth ${recipe} COMMAND Synth ${recipe} ${wav}
                       COMMENT "Playing ${name}" VERBATIM)
    pack_step(${folder}/${name}.ogg SOURCES ${wav}
              COMMAND ${OGGENC} --quiet -s 1 -q 5 ${wav} -o ${PACK_DIR}/${folder}/${name}.ogg)
  endforeach()
endforeach()
