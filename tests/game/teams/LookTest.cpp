#include "game/teams/look/Portrait.h"
#include "game/teams/look/TeamFlag.h"
#include "tests/support/Game.h"

struct TeamLook : GameTest {};

TEST_F(TeamLook, ShowsNoPictureThatAStrangerNames)
{
    auto* wall = fromText(R"(Item {
        property alias flag: flag
        property alias face: face
        anchors.fill: parent
        ClubWall { x: 40; y: 200 }
        ClubRoof { x: 14; y: 40; width: 1052; height: 194; slope: 136; size: 68 }
        TeamFlag { id: flag; x: 52; y: 180 }
        TeamFlag { x: 300; y: 180; flag: "flag_4" }
        TeamFlag { x: 550; y: 180; width: 124; height: 158; flag: "flag_9" }
        Portrait { id: face; x: 40; y: 600; kind: Portrait.Framed; width: 138; height: 138 }
        Portrait { x: 240; y: 600; kind: Portrait.Framed; width: 138; height: 138; avatar: "Avatar3"; hasPass: true }
        Portrait { x: 440; y: 600; kind: Portrait.Round; width: 108; height: 108; avatar: "Avatar4" }
        Portrait { x: 600; y: 600; kind: Portrait.Round; width: 108; height: 108; avatar: "Avatar5"; hasPass: true }
        Portrait { x: 760; y: 600; kind: Portrait.Window; avatar: "Avatar6" }
        Portrait { x: 920; y: 600; kind: Portrait.Window; width: 66; height: 66 }
    })");
    auto* flag = wall->property("flag").value<TeamFlag*>();
    auto* face = wall->property("face").value<Portrait*>();
    for (const QString name : { "flag_99", "1fa99", "http://localhost:1/flag_1", "flag_1]", "" }) {
        flag->SetTeamFlag(name);
        face->Show(name);
        EXPECT_EQ(flag->flag(), QString()) << name.toStdString();
        EXPECT_EQ(face->avatar(), QString("Avatar1")) << name.toStdString();
    }
    run(.1);
    picture("team-look");
    flag->SetTeamFlag("flag_7");
    face->Show("Avatar_BP1", true);
    EXPECT_EQ(flag->flag(), QString("flag_7"));
    EXPECT_EQ(face->avatar(), QString("Avatar_BP1"));
}
