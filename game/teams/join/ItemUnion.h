// A team's house on the lane: its flag and name, who looks out, how many live there.
#pragma once
#include "game/teams/client/LeagueData.h"
#include "game/teams/look/ClubRoof.h"
#include "game/teams/look/ClubWall.h"
#include "game/teams/look/TeamFlag.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/words/UiTitle.h"

class ItemUnion : public Node {
    Q_OBJECT
    REF(TeamFlag, imgBanner)
    REF(UiTitle, txtTribalName)
    REF(UiText, txtNumber)
    REF(UiButton, btnView)
    REF(QQuickItem, windows) // holds a Portrait for each window
    REF(ClubRoof, roof)
    REF(ClubWall, wall)
public:
    using Node::Node;
    static constexpr double high = 200;
    void SetData(const LeagueData& team, int place); // `place` in the list decides the house's colours
};
