#include "game/teams/join/UnionManager.h"
#include "game/teams/join/ItemUnion.h"

REGISTER(UnionManager)

void UnionManager::onCreated()
{
    count = [this] { return int(m_teams.size()); };
    sizeAt = [](int) { return ItemUnion::high; };
    bind = [this](QQuickItem* cell, int row) {
        auto* house = static_cast<ItemUnion*>(cell);
        house->SetData(m_teams[row], row);
        house->btnView->onClick = [=, this, team = m_teams[row]] { viewAction(team, house->btnView); };
    };
    RecyclingList::onCreated();
}

void UnionManager::InitData(const QList<LeagueData>& teams)
{
    m_teams = teams;
    reload();
    int place = 0;
    for (auto* house : cells<ItemUnion>()) {
        house->setOpacity(0);
        house->setScale(.8);
        auto story = tw::sequence();
        story->insert(.06 * place++, tw::fade(house, 1, .1)).join(tw::scale(house, 1, .25, QEasingCurve::OutBack));
        tw::play(story, house);
    }
}
