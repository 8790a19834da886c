#include "game/menu/settings/UIPanel_ChangeName.h"
#include "base/Localization.h"
#include "engine/wiring/Single.h"
#include "game/shell/player/PlayerData.h"
#include "game/teams/LeagueManager.h"
#include "sdk/core/data/PlainName.h"

REGISTER(UIPanel_ChangeName)

using Localization::Translate;

Signal<>& UIPanel_ChangeName::changeName()
{
    struct Changed {
        Signal<> signal;
    };
    return single<Changed>().signal;
}

void UIPanel_ChangeName::OnInitUI()
{
    UIPanelBase::OnInitUI();
    intputPlayerName->SetLimit(Quelto::longestName);
    intputPlayerName->onDone = [this](const QString&) { OKBtnClock(); };
    btn_Fix->onClick = [this] { OKBtnClock(); };
}

Steps UIPanel_ChangeName::OnShowUI()
{
    text_Title->SetText(Translate("Obj/Set/NameButton/Title"));
    text_des->SetText(Translate("Obj/Set/NameButton/Text1"));
    intputPlayerName->SetHint(Translate("Obj/Set/NameButton/Text2"));
    intputPlayerName->SetText("");
    btn_Fix->SetText(Translate("Obj/Set/NameButton/Text3"));
    co_await UIPanelBase::OnShowUI();
}

void UIPanel_ChangeName::OKBtnClock()
{
    if (const QString name = intputPlayerName->text(); !name.isEmpty()) {
        PlayerData::Instance().SetPlayerName(name);
        changeName()();
        LeagueManager::Instance().UpdateDataAsync();
    }
    Close();
}
