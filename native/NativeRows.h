// Methods of the phone that are only noted, a row each, as the phone's own side declares them:
//
//   static const NativeRows reportRows {
//       "void trackScreen(String screenClass, String screenName)",
//       "boolean hasApp(String)",
//   };
//
// A call is a line of the report log and answers false, 0 or an empty text. A value without a name is private: it is
// not written down.
#pragma once
#include <initializer_list>

class NativeRows {
public:
    NativeRows(std::initializer_list<const char*> rows);
};
