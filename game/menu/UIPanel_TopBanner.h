// A strip on the home page that turns through what is worth knowing: how far the chapter is, then a letter, a full
// chest, an order that can be served. What it can tell is a list in the .cpp, with a function for each feature.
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

    void RefreshCurBannerList(); // runs every second, and whenever "refreshBanner" is told
    bool ArePointsFlying() const { return std::lround(m_flying) > 0; } // the season's points, into their bar

private:
    void CountDown();
    void ChangeIndex();
    void Cover(bool covered);
    void RefreshPoints();
    void WelcomePoints();
    void PlaceAdvert(); // shows the phone's advert, or takes it away

    QMap<int, Banner> m_curBannerList; // by place in the table `notices`
    static constexpr int none = -1;
    int m_curIndex = none;
    int m_secondsLeft = 0;
    MergeLevelType m_season = MergeLevelType::none; // whose points the two below are
    int m_points = 0;    // with those that fly to the bar, but without those that the player hasn't seen come yet
    double m_flying = 0; // of these, on their way to the bar; each picture carries its share
    bool m_isCovered = true, m_hasAdvert = false; // covered at first, as the menu still comes
};
