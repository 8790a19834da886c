// The pictures of the town, won and still to come, on the walls of a gallery: the second tab of the collection book.
#pragma once
#include "engine/scene/RecyclingList.h"
#include "game/menu/wallpapers/UI_CollectStoryItem.h"

class SkinGallery : public Node {
    Q_OBJECT
    REF(UI_CollectStoryItem, newest) // it hangs large
    REF(QQuickItem, light)           // of the lamp above it
    REF(RecyclingList, wall)         // the others, three in a row
public:
    void Refresh(); // whenever it comes to be seen
    void RefreshLanguageText();
    static bool HasNews(); // a story that nobody has looked at

    void onCreated() override;

private:
    void Show();
    Steps Light();
    void FillRow(QQuickItem* cell, int row);
    void WearFrom(UI_CollectStoryItem* story);

    QStringList m_others;
};
