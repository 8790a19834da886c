#include "game/cards/jokers/JokerPanel.h"
#include "base/Localization.h"
#include "base/TimeManager.h"
#include "engine/scene/Stage.h"
#include "game/cards/module/CollectCardSystem.h"
#include "ui/panels/TextTipSystem.h"
#include "ui/panels/UISystem.h"

void JokerPanel::ShowJoker(const QString& name)
{
    joker->Show(name);
    m_end = album().JokeyCardEnd(name);
}

bool JokerPanel::IsOnOffer() const { return SeasonPanel::IsOnOffer() && album().JokeyCardEnd(joker->card()).isValid(); }

Steps JokerPanel::OnHideUI()
{
    const bool hasRunOff
        = m_end.isValid() && m_end <= TimeManager::ServerUtcNow() && album().IsRunning() && !IsOnOffer();
    // A panel in front of this one tells the player itself.
    if (hasRunOff && UISystem::Instance().IsFirstUI(UIPanelData->UIPrefabName))
        TextTipSystem::Instance().ShowTip(stage().canvasToWorld(stage().center()),
            Localization::Translate("Obj/CollectCards/JokerGone"), TextTipColorType::Yellow);
    co_await OfferPanel::OnHideUI();
}
