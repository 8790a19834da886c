// The pictures of the town, won and still to come, on the walls of a gallery: the second tab of the collection book.
#pragma once
#include "engine/Node.h"

class SkinGallery : public Node {
    Q_OBJECT
public:
    void Refresh(); // whenever it comes to be seen
    void RefreshLanguageText();
    static bool HasNews(); // a story that nobody has looked at
};
