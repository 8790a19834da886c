// A strip on the home page that turns through what is worth knowing: a letter, a full chest, an order that can be served.
// While there is nothing, it shows the chapter. What it can tell is a table at the head of the .cpp, a row for a feature.
#pragma once
#include "game/menu/UI_BannerItem.h"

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
    void ShowAdvert(bool on);

    QList<int> m_curBannerList; // rows of the table; -1: the chapter
    int m_curIndex = -2;        // none yet
    int m_secondsLeft = 0;
    bool m_isCovered = true, m_hasAdvert = false; // the menu still comes
};
