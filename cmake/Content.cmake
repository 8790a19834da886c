# Three packs lie beside the program, none of them is committed. Of two assets with one name, the later pack's is found:
#   art      pictures and fonts from npm packages
#   made     pictures painted and sounds played by the programs in tools/
#   content  the game's own templates, tables, texts, levels, pictures and sounds
set(content ${CMAKE_SOURCE_DIR}/content)
set(tools ${CMAKE_SOURCE_DIR}/tools)

# content_pack(NAME KIND=FOLDER… [DEPENDS …]): see tools/pack. A change in one of the folders packs them again.
function(content_pack name)
  cmake_parse_arguments(PARSE_ARGV 1 pack "" "" DEPENDS)
  add_custom_command(OUTPUT ${name}.rcc
    COMMAND ${tools}/pack ${name} ${pack_UNPARSED_ARGUMENTS}
    COMMAND Qt6::rcc --binary --no-compress ${name}.qrc -o ${name}.part
    COMMAND ${CMAKE_COMMAND} -E rename ${name}.part ${name}.rcc # a running game still reads the old file
    DEPENDS ${tools}/pack ${pack_DEPENDS} DEPFILE ${name}.d
    WORKING_DIRECTORY ${CMAKE_CURRENT_BINARY_DIR} COMMENT "Packing ${name}" VERBATIM)
endfunction()

set(art ${CMAKE_BINARY_DIR}/art)
set(emoji ${art}/node_modules/@lobehub/fluent-emoji-3d/assets)
file(MAKE_DIRECTORY ${art})
add_custom_command(OUTPUT art/fetched
  COMMAND ${CMAKE_COMMAND} -DFROM=${content} -P ${CMAKE_SOURCE_DIR}/cmake/FetchArt.cmake
  COMMAND ${CMAKE_COMMAND} -E touch fetched
  DEPENDS ${content}/package.json ${content}/package-lock.json cmake/FetchArt.cmake
  WORKING_DIRECTORY ${art} COMMENT "Looking for pictures and fonts" USES_TERMINAL VERBATIM)
set(fonts "")
foreach(font fredoka/500Medium fredoka/600SemiBold fredoka/700Bold nunito/700Bold nunito/800ExtraBold nunito/900Black)
  list(APPEND fonts fonts=${art}/node_modules/@expo-google-fonts/${font})
endforeach()
content_pack(art pictures=${emoji} ${fonts} DEPENDS art/fetched)

set(made ${CMAKE_BINARY_DIR}/made)
add_executable(paint tools/paint.cpp)
target_link_libraries(paint PRIVATE Qt6::Gui)
add_custom_command(OUTPUT made/painted
  COMMAND ${CMAKE_COMMAND} -E rm -rf pictures
  COMMAND ${CMAKE_COMMAND} -E make_directory pictures
  COMMAND paint ${emoji} pictures
  COMMAND ${CMAKE_COMMAND} -E touch painted
  DEPENDS paint art/fetched WORKING_DIRECTORY ${made} COMMENT "Painting pictures" VERBATIM)
file(GLOB_RECURSE scenes CONFIGURE_DEPENDS ${tools}/scenes/*.cpp ${tools}/scenes/*.h)
add_executable(scenes ${scenes})
join(scenes ${scenes})
target_link_libraries(scenes PRIVATE Qt6::Gui)
add_custom_command(OUTPUT made/seen
  COMMAND ${CMAKE_COMMAND} -E rm -rf town
  COMMAND ${CMAKE_COMMAND} -E make_directory town ../served/games
  COMMAND scenes ${emoji} town ../served/games
  COMMAND ${CMAKE_COMMAND} -E touch seen
  DEPENDS scenes art/fetched WORKING_DIRECTORY ${made} COMMENT "Painting the town" VERBATIM)
find_program(fluidsynth fluidsynth)
find_file(soundFont MuseScore_General_Lite.sf3 PATHS /usr/share/sounds/sf3 NO_DEFAULT_PATH)
if(NOT fluidsynth OR NOT soundFont)
  message(FATAL_ERROR "The orchestra for the game's music is missing. Install the packages fluidsynth and "
    "musescore-general-soundfont-small, or let ./test or ./play do it.")
endif()
file(GLOB play CONFIGURE_DEPENDS ${tools}/play/*.cpp ${tools}/play/*.h)
add_executable(play ${play})
target_include_directories(play PRIVATE ${CMAKE_SOURCE_DIR})
target_compile_options(play PRIVATE -O2)
set_target_properties(paint scenes play PROPERTIES AUTOMOC OFF)
foreach(score effects music)
  add_custom_command(OUTPUT made/${score}.played
    COMMAND ${CMAKE_COMMAND} -E rm -rf ${score}
    COMMAND ${CMAKE_COMMAND} -E make_directory ${score}
    COMMAND play ${content}/sounds/${score}.txt ${score} ${soundFont}
    COMMAND ${CMAKE_COMMAND} -E touch ${score}.played
    DEPENDS play ${content}/sounds/${score}.txt WORKING_DIRECTORY ${made} COMMENT "Playing the ${score}" VERBATIM)
endforeach()
file(MAKE_DIRECTORY ${made})
content_pack(made pictures=${made}/pictures pictures=${made}/town settings=${made}/town
  sounds=${made}/effects sounds=${made}/music DEPENDS made/painted made/seen made/effects.played made/music.played)

set(written ${CMAKE_BINARY_DIR}/written)
# The folders stand here, too: without them nobody would notice that a file has been removed.
file(GLOB texts CONFIGURE_DEPENDS ${content}/texts ${content}/texts/* ${content}/texts/*/*.json)
add_custom_command(OUTPUT written/done
  COMMAND ${CMAKE_COMMAND} -E rm -rf written
  COMMAND ${tools}/from-items ${content} written
  COMMAND ${tools}/from-boards ${content} written
  COMMAND ${tools}/from-orders ${content} written
  COMMAND ${tools}/from-texts ${content} written
  COMMAND ${CMAKE_COMMAND} -E touch written/done
  DEPENDS ${tools}/from-items ${tools}/from-boards ${tools}/from-orders ${tools}/from-texts
    ${tools}/itemrules.py ${tools}/orderrules.py ${tools}/textrules.py
    ${content}/items.json ${content}/boards.txt ${content}/orders.txt ${content}/festivals.txt
    ${content}/settings/DressNpcAssetData.json ${texts}
  COMMENT "Writing what follows from the items, boards, orders and texts" VERBATIM)

# The built-in net-config; a second copy lies where tools/server looks, to be changed by hand.
file(GLOB tables CONFIGURE_DEPENDS ${content}/tables ${content}/tables/*.json)
add_custom_command(OUTPUT net/net_config.json
  COMMAND ${tools}/net-config ${content}/net_config.json net/net_config.json ${content}/tables written/net
  COMMAND ${CMAKE_COMMAND} -E make_directory served
  COMMAND ${CMAKE_COMMAND} -E copy net/net_config.json served/net_config.json
  DEPENDS ${tools}/net-config ${content}/net_config.json ${tables} written/done COMMENT "Putting the tables together" VERBATIM)
content_pack(content pictures=${content}/pictures pictures=${written}/pictures texts=${written}/texts
  tables=${CMAKE_BINARY_DIR}/net tables=${written}/tables settings=${content}/settings settings=${written}/settings
  levels=${content}/levels remote=${content}/remote sounds=${content}/sounds
  templates=${CMAKE_SOURCE_DIR}/ui templates=${CMAKE_SOURCE_DIR}/game templates=${CMAKE_SOURCE_DIR}/minigame
  templates=${CMAKE_SOURCE_DIR}/app DEPENDS written/done net/net_config.json)

add_custom_target(content ALL DEPENDS art.rcc made.rcc content.rcc)
