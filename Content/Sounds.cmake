# Sounds and music are written as recipes, which Synth plays into the files that the app reads.

find_program(OGGENC oggenc REQUIRED)

file(GLOB_RECURSE synth CONFIGURE_DEPENDS Tools/Synth/*.cpp)
list(FILTER synth EXCLUDE REGEX "/Main\\.cpp$")
add_library(SynthTools STATIC ${synth})
target_include_directories(SynthTools PUBLIC Tools)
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
                     COMMAND rm ${wav}
                     COMMENT "Playing ${name}" VERBATIM)
endfunction()

foreach(folder Sounds Music)
  file(GLOB recipes CONFIGURE_DEPENDS ${folder}/*.sound ${folder}/*.music)
  foreach(recipe ${recipes})
    cmake_path(GET recipe STEM name)
    play_recipe(${recipe} ${PACK_DIR}/${folder}/${name}.ogg)
    set_property(GLOBAL APPEND PROPERTY PACK_OUTPUTS ${PACK_DIR}/${folder}/${name}.ogg)
  endforeach()
endforeach()
