/*
 * Takes the player's words and sends them, along with the stars from the panel's data, as one JSON
 * text to the analytics. The button closes the panel in either case; without words nothing is sent
 * and no thanks appear.
 */
#include "game/menu/panels/UIPanel_Suggest.h"
#include "base/Localization.h"
#include "engine/data/Json.h"
#include "sdk/core/config/WebAddresses.h"
#include "sdk/core/reports/AnalyticsUtils.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(UIPanel_Suggest)

void UIPanel_Suggest::OnInitUI()
{
    using Localization::Translate;
    UIPanelBase::OnInitUI();
    data<UIPanelData_Suggest>();
    t_Title->SetText(Translate("Obj/RateUs/Text3"));
    // The translation holds the line break as two characters, a backslash and an n, which become a
    // real one here.
    t_Desc->SetText(Translate("Obj/RateUs/Text2").replace("\\n", "\n"));
    t_Suggest->SetHint(Translate("Suggest/Hint"));
    btn_Rate->SetText(Translate("Obj/Chain/SetLoinFailure4"));
    btn_Rate->onClick = [this] { RateBtnClick(); };
}

void UIPanel_Suggest::RateBtnClick()
{
    if (const QString words = t_Suggest->text(); !words.isEmpty()) {
        Quelto::AnalyticsUtils::SendRateFeedback(QString::fromStdString(Json(
            Json::Object { { "app_name", Quelto::WebAddresses::Instance().rateGame },
                { "rate", data<UIPanelData_Suggest>()->stars },
                { "feedback", words } }).write()));
        UiTip::Say(btn_Rate, Localization::Translate("Suggest/Thanks"));
    }
    Close();
}
