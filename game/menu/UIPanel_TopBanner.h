// A strip on the home page that turns through what is worth knowing: how far the chapter is, then a letter, a full chest, an
// order that can be served. What it can tell is a list in the .cpp, a function for a feature.
#pragma once
#include "game/menu/UI_BannerItem.h"
#include <QMap>

class UIPanel_TopBanner : public Node {
    Q_OBJECT
    REF(UI_BannerItem, item)
public:
    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;

    void RefreshCurBannerList(); // by itself every second, and whenever "refreshBanner" is told

private:
    void CountDown();
    void ChangeIndex();
    void Cover(bool covered);
    void PlaceAdvert(); // or take it away

    QMap<int, Banner> m_curBannerList; // by their places in the table
    static constexpr int none = -1;
    int m_curIndex = none;
    int m_secondsLeft = 0;
    bool m_isCovered = true, m_hasAdvert = false; // the menu still comes
};
