# Two packs lie beside the program: art.rcc (pictures and fonts from npm packages) and content.rcc (the game's own
# templates, tables, texts, levels, pictures and sounds). Neither is committed.
set(rcc $<TARGET_FILE:Qt6::rcc>)

set(art ${CMAKE_BINARY_DIR}/art)
add_custom_command(OUTPUT art.rcc
  COMMAND ${CMAKE_COMMAND} -DFROM=${CMAKE_SOURCE_DIR}/content -DTO=${art} -P ${CMAKE_SOURCE_DIR}/cmake/FetchArt.cmake
  COMMAND ${rcc} --binary --no-compress art.qrc -o ${CMAKE_BINARY_DIR}/art.rcc
  DEPENDS content/package.json content/package-lock.json cmake/FetchArt.cmake
  WORKING_DIRECTORY ${CMAKE_BINARY_DIR} COMMENT "Packing pictures and fonts" VERBATIM)

file(GLOB_RECURSE own CONFIGURE_DEPENDS RELATIVE ${CMAKE_SOURCE_DIR}
  content/items.json content/pictures/* content/tables/* content/texts/* content/levels/* content/sounds/*)
file(GLOB_RECURSE templates CONFIGURE_DEPENDS RELATIVE ${CMAKE_SOURCE_DIR} ui/*.qml game/*.qml minigame/*.qml app/*.qml)
set(lines "")
foreach(file ${own})
  string(REGEX REPLACE "^content/" "" alias ${file})
  string(APPEND lines "<file alias=\"${alias}\">${CMAKE_SOURCE_DIR}/${file}</file>\n")
endforeach()
foreach(file ${templates}) # one folder for all, so that every template finds every other by name
  cmake_path(GET file FILENAME name)
  string(APPEND lines "<file alias=\"templates/${name}\">${CMAKE_SOURCE_DIR}/${file}</file>\n")
endforeach()
file(CONFIGURE OUTPUT content.qrc CONTENT "<RCC><qresource>\n${lines}</qresource></RCC>\n" @ONLY)
add_custom_command(OUTPUT content.rcc
  COMMAND ${rcc} --binary content.qrc -o content.rcc
  DEPENDS ${own} ${templates} ${CMAKE_BINARY_DIR}/content.qrc
  WORKING_DIRECTORY ${CMAKE_BINARY_DIR} COMMENT "Packing content" VERBATIM)

add_custom_target(content ALL DEPENDS art.rcc content.rcc)
