# Every folder of the house that holds code. A new room needs one line here and nothing else.
set(rooms engine native sdk base ui game/items game/shell game/ads game/board game/shop game/mainline game/menu app)

add_library(game SHARED)
foreach(room ${rooms})
  string(REPLACE "/" "_" lib ${room})
  file(GLOB_RECURSE files CONFIGURE_DEPENDS ${room}/*.cpp ${room}/*.h)
  list(REMOVE_ITEM files ${CMAKE_SOURCE_DIR}/app/main.cpp)
  add_library(${lib} OBJECT ${files})
  target_link_libraries(${lib} PUBLIC Qt6::Quick Qt6::Multimedia Qt6::Network SQLite::SQLite3 ZLIB::ZLIB)
  if(lib STREQUAL engine)
    target_precompile_headers(engine PRIVATE <engine/pch.h>) # by its full path, no other clone could use the cached one
  else()
    target_precompile_headers(${lib} REUSE_FROM engine)
  endif()
  target_link_libraries(game PUBLIC ${lib})
endforeach()
