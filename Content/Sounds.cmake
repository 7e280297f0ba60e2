# Sounds and music are written as recipes, which Synth plays into the files that the app reads.

find_program(OGGENC oggenc REQUIRED)

file(GLOB_RECURSE synth CONFIGURE_DEPENDS Tools/Synth/*.cpp)
list(FILTER synth EXCLUDE REGEX "/Main\\.cpp$")
add_library(SynthTools STATIC ${synth})
target_include_directories(SynthTools PUBLIC Tools)
target_compile_options(SynthTools PUBLIC -O2)
add_executable(Synth Tools/Synth/Main.cpp)
target_link_libraries(Synth PRIVATE SynthTools)

# play_recipe(recipe output.ogg): the sound of a recipe.
function(play_recipe recipe output)
  cmake_path(REPLACE_EXTENSION output wav OUTPUT_VARIABLE wav)
  cmake_path(GET output PARENT_PATH folder)
  cmake_path(GET recipe STEM LAST_ONLY name)
  file(MAKE_DIRECTORY ${folder})
  add_custom_command(OUTPUT ${output} DEPENDS Synth ${recipe}
                     COMMAND Synth ${recipe} ${wav}
                     COMMAND ${OGGENC} --quiet -s 1 -q 5 ${wav} -o ${output}
                     COMMAND ${CMAKE_COMMAND} -E rm ${wav}
                     COMMENT "Playing ${name}" VERBATIM)
endfunction()

# speak(text output.ogg [voice]): a friendly voice that says it, in other languages one of espeak-ng.
find_package(Python3 REQUIRED COMPONENTS Interpreter)
find_program(FLITE flite REQUIRED)
find_program(FFMPEG ffmpeg REQUIRED)
find_program(ESPEAK espeak-ng REQUIRED)
set(speaker ${CMAKE_CURRENT_SOURCE_DIR}/Tools/Speech/speak.py)
function(speak text output)
  cmake_path(GET output PARENT_PATH folder)
  file(MAKE_DIRECTORY ${folder})
  add_custom_command(OUTPUT ${output} DEPENDS ${speaker}
                     COMMAND Python3::Interpreter ${speaker} ${text} ${output} ${ARGN}
                     COMMENT "Saying ${text}" VERBATIM)
endfunction()

set(spoken ${CMAKE_CURRENT_SOURCE_DIR}/Sounds/Spoken.txt)
set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${spoken})
file(STRINGS ${spoken} lines REGEX "^[^#]" ENCODING UTF-8)
foreach(line ${lines})
  string(REGEX MATCH "^([^ ]+) (.+)$" line ${line})
  set(output ${PACK_DIR}/${CMAKE_MATCH_1}.ogg)
  set(text ${CMAKE_MATCH_2})
  if(text MATCHES "^\\[(.+)\\] (.+)$")
    speak(${CMAKE_MATCH_2} ${output} ${CMAKE_MATCH_1})
  else()
    speak(${text} ${output})
  endif()
  set_property(GLOBAL APPEND PROPERTY PACK_OUTPUTS ${output})
endforeach()

foreach(folder Sounds Music)
  file(GLOB recipes CONFIGURE_DEPENDS ${folder}/*.sound ${folder}/*.music)
  foreach(recipe ${recipes})
    cmake_path(GET recipe STEM name)
    play_recipe(${recipe} ${PACK_DIR}/${folder}/${name}.ogg)
    set_property(GLOBAL APPEND PROPERTY PACK_OUTPUTS ${PACK_DIR}/${folder}/${name}.ogg)
  endforeach()
endforeach()
