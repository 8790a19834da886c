// The pictures of the town, won and still to come, on the walls of a gallery: the second tab of the collection book.
#pragma once
#include "engine/scene/RecyclingList.h"
#include "game/menu/wallpapers/UI_CollectStoryItem.h"

class SkinGallery : public Node {
    Q_OBJECT
    REF(UI_CollectStoryItem, newest) // the newest picture, which hangs large
    REF(QQuickItem, light)           // the light of the lamp above the newest picture
    REF(RecyclingList, wall)         // the other pictures, three in a row
public:
    void Refresh(); // called whenever the player opens the gallery
    void RefreshLanguageText();
    static bool HasNews(); // the player has won a picture and not looked at it yet

    void onCreated() override;

private:
    void Show();
    Steps Light();
    void FillRow(QQuickItem* cell, int row);
    void WearFrom(UI_CollectStoryItem* story);

    QStringList m_others;
};
