# The rooms of the house (docs/house.md): a new one is built as soon as there is code in it.
file(GLOB rooms CONFIGURE_DEPENDS LIST_DIRECTORIES true RELATIVE ${CMAKE_SOURCE_DIR}
  native sdk base ui app game/* minigame/*)
list(PREPEND rooms engine) # its precompiled header serves all others

add_library(game SHARED)
foreach(room ${rooms})
  string(REPLACE "/" "_" lib ${room})
  file(GLOB_RECURSE files CONFIGURE_DEPENDS ${room}/*.cpp ${room}/*.h)
  list(REMOVE_ITEM files ${CMAKE_SOURCE_DIR}/app/main.cpp)
  if(NOT files)
    continue()
  endif()
  add_library(${lib} OBJECT ${files})
  join(${lib} ${files})
  target_link_libraries(${lib} PUBLIC Qt6::Quick Qt6::Multimedia Qt6::Network SQLite::SQLite3 ZLIB::ZLIB)
  if(lib STREQUAL engine)
    target_precompile_headers(engine PRIVATE <engine/pch.h>) # <>: a full path would keep ccache from other clones
  else()
    target_precompile_headers(${lib} REUSE_FROM engine)
  endif()
  target_link_libraries(game PUBLIC ${lib})
endforeach()

# native/services/Device.cpp reads the version of project() from a header. (A definition for that file alone wouldn't
# reach it, since the sources of a folder are compiled together.)
file(CONFIGURE OUTPUT ${CMAKE_BINARY_DIR}/version/Version.h
  CONTENT "#pragma once\ninline constexpr auto gameVersion = \"${PROJECT_VERSION}\";\n")
target_include_directories(native PRIVATE ${CMAKE_BINARY_DIR}/version)
