#include "game/menu/pages/DungeonItem.h"
#include "base/Localization.h"
#include "game/seasons/boards/DungeonSystem.h"

REGISTER(DungeonItem)

using Localization::Translate;

void DungeonItem::Show(MergeLevelType board)
{
    const auto& expeditions = DungeonSystem::Instance();
    const auto state = expeditions.StateOf(board);
    const QString level = QString::number(DungeonDefinition::Find(board)->unlockChapter);
    Fill(board, expeditions.Prizes(board),
        state == DungeonState::locked ? Translate("Obj/Chain/EctypeDescribe2", { level }) : QString());
    btn_enter->SetDisabled(state == DungeonState::finished);
    if (state == DungeonState::finished)
        btn_enter->SetText(Translate("Obj/Chain/EctypeDescribe11"));
}

QString DungeonItem::Description() const
{
    return Translate(DungeonDefinition::Find(m_board)->faces[DungeonSystem::Instance().StateOf(m_board)].description);
}
