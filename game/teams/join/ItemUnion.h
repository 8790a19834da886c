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
    REF(QQuickItem, windows) // a Portrait each
    REF(ClubRoof, roof)
    REF(ClubWall, wall)
public:
    using Node::Node;
    static constexpr double high = 200;
    void SetData(const LeagueData& team, int place); // which tells its colours
};
