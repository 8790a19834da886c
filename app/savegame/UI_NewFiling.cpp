#include "app/savegame/UI_NewFiling.h"
#include "base/Localization.h"
#include "base/TimeManager.h"
#include "engine/wiring/Guard.h"

REGISTER(UI_NewFiling)

using Localization::Translate;

static QString dayOf(const QDateTime& date) // by the player's calendar
{
    if (!date.isValid())
        return "";
    const qint64 days = date.toLocalTime().date().daysTo(TimeManager::UtcNow().toLocalTime().date());
    return days < 1 ? Translate("Obj/Chain/CunDangToday")
        : days == 1 ? Translate("Obj/Chain/CunDangYesterday")
                    : Translate("Obj/Chain/CunDangDays", { QString::number(days) });
}

void UI_NewFiling::OnInitUI()
{
    UIPanelBase::OnInitUI();
    const auto choose = [this](auto UIPanelData_NewFiling::*choice) {
        return [=, this] {
            const auto go = std::exchange(data<UIPanelData_NewFiling>()->*choice, {});
            Close();
            if (go)
                guard("a saved game", go);
        };
    };
    btn_Cancel->onClick = choose(&UIPanelData_NewFiling::KeepLocalCB);
    btn_OK->onClick = choose(&UIPanelData_NewFiling::DownloadDataCB);
    t_Title->SetText(Translate("Obj/Chain/CunDangTitle"));
    t_PhoneTitle->SetText(Translate("Obj/Chain/CunDangPhone"));
    t_PhoneDate->SetText(Translate("Obj/Chain/CunDangPlayed"));
    t_CloudTitle->SetText(Translate("Obj/Chain/CunDangCloud"));
    btn_Cancel->SetText(Translate("Obj/Chain/CunDangKeep"));
    btn_OK->SetText(Translate("Obj/Chain/CunDangTake"));
}

Steps UI_NewFiling::OnShowUI()
{
    const auto* games = data<UIPanelData_NewFiling>();
    const auto level = [](int number) { return Translate("Obj/Item/Info/Level", { QString::number(number) }); };
    t_Describe->SetText(Translate(games->KeepLocalCB ? "Obj/Chain/CunDangSave" : "Obj/Chain/CunDangDescribe"));
    t_PhoneLevel->SetText(level(games->localLevel));
    t_CloudLevel->SetText(level(games->cloudLevel));
    t_CloudDate->SetText(dayOf(games->cloudDate));

    if (games->localLevel != games->cloudLevel) { // nobody gives up the better game by a quick tap
        const bool isPhoneAhead = games->localLevel > games->cloudLevel;
        (isPhoneAhead ? phoneCard : cloudCard)->SetRamp(palette().green);
        auto& call = isPhoneAhead ? btn_Cancel : btn_OK;
        call->SetRamp(palette().green);
        call->SetPulse(true);
    }
    scales->Weigh(games->localLevel, games->cloudLevel);
    co_await UIPanelBase::OnShowUI();
}
