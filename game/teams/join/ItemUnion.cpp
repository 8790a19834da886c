#include "game/teams/join/ItemUnion.h"
#include "base/Localization.h"
#include "game/teams/look/Portrait.h"

REGISTER(ItemUnion)

void ItemUnion::SetData(const LeagueData& team, int place)
{
    const auto& c = palette();
    const std::pair<QColor, QColor> paints[] { { c.clubRoof, c.sunLow }, { c.berry.base, c.steel.light },
        { c.teal.base, c.coral.light.lighter(106) }, { c.honey.base, c.hill }, { c.steel.base, c.rose.light },
        { c.clubRoof, c.clubWall } };
    const auto& [tile, board] = paints[place % std::size(paints)];
    roof->SetTile(tile);
    wall->SetWall(board);

    imgBanner->SetTeamFlag(team.LeagueFlag);
    txtTribalName->SetText(team.LeagueName);
    txtNumber->SetText(QString("%1/%2").arg(team.MembersCount).arg(LeagueData::largest));
    btnView->SetText(Localization::Translate("Obj/Team/Leader/View"));
    int seat = 0;
    for (auto* item : windows->childItems())
        if (auto* window = qobject_cast<Portrait*>(item)) {
            window->SetWall(board);
            window->setVisible(seat < team.MembersCount);
            if (seat < team.Members_InOrder.size())
                window->Show(team.Members_InOrder[seat].PlayerAvatar);
            else
                window->SetAvatar({}); // the server counts this member, but hasn't said who it is
            ++seat;
        }
}
