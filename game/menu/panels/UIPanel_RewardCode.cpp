/*
 * Sends the typed code to the cloud and turns the answer into a reward or a message. The button
 * and the field both lead to Submit, which takes one code at a time. A success is paid and closes
 * the panel; a refusal goes through reasonOf to Say, but only while the answer is still awaited.
 */
#include "game/menu/panels/UIPanel_RewardCode.h"
#include "base/Localization.h"
#include "game/items/RewardText.h"
#include "game/shell/GameManager.h"
#include "sdk/cloud/RewardCodeSystem.h"
#include "ui/panels/UIPanel_LoginTip.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/controls/AwaitAnswer.h"

REGISTER(UIPanel_RewardCode)

using Localization::Translate;
using Quelto::RewardCodeResult;

static const char* reasonOf(RewardCodeResult result)
{
    switch (result) {
    case RewardCodeResult::Fail_Claimed:
        return "Obj/Redemption_Code/NotTip4";
    case RewardCodeResult::Fail_MaxLimit:
        return "Obj/Redemption_Code/NotTip3";
    case RewardCodeResult::Fail_Expired:
        return "Obj/Redemption_Code/NotTip1";
    case RewardCodeResult::Fail_Not_Started:
        return "Obj/Redemption_Code/NotTip2";
    case RewardCodeResult::Error:
        return "Code/NoAnswer";
    case RewardCodeResult::OtherGame:
        return "Obj/Account/WhichTown";
    // Results without a text of their own share this general one.
    default:
        return "Obj/Redemption_Code/NotTip";
    }
}

// This panel comes back after the answer, so that the player can correct the code.
void UIPanel_RewardCode::Say(const char* reason) const
{
    UIPanelData_LoginTip answer(Translate("Code/Refused"), Translate(reason), Translate("Obj/Chain/SetLoinFailure4"));
    // On the layer of this panel, whatever layer it was opened on.
    answer.layer = UIPanelData->layer;
    UISystem::Instance().ShowUI(std::move(answer));
}

void UIPanel_RewardCode::OnInitUI()
{
    UIPanelBase::OnInitUI();
    txt_title->SetText(Translate("Code/Title"));
    txt_desc->SetText(Translate("Code/Text"));
    btn_ok->SetText(Translate("Code/Button"));
    btn_ok->onClick = [this] { Submit(); };
    _inputField->onDone = [this](auto&) { Submit(); };
}

void UIPanel_RewardCode::Submit()
{
    // The check of waiting() matters for the field: its onDone doesn't pass through the button, so
    // it could send the code a second time.
    if (_inputField->text().isEmpty() || btn_ok->waiting())
        return;
    const auto isFirst = AwaitAnswer(btn_ok.get(), [this] { Say("Code/NoAnswer"); });
    Quelto::RewardCodeSystem::Instance().CollectRewardCodeAsync(
        _inputField->text(), [isFirst, panel = QPointer(this)](auto result, auto& gift) {
            // isFirst() tells whether this answer still counts for the player. It is asked even if
            // the panel is gone, and a refusal that comes too late is dropped without a word.
            const bool isAwaited = isFirst() && panel;
            if (result == RewardCodeResult::Success) { // paid even if nobody waits for the answer any more
                // A popup, since the settings hide the counters: otherwise nobody would see what came.
                GameManager::Instance().GiveRewardItem(
                    RewardText::FromPacks(gift), "CDKey", RewardPopup { .isAddWait = !isAwaited });
                // Depends on the panel alone, not on isAwaited: a late success closes it too.
                if (panel)
                    panel->Close();
            } else if (isAwaited)
                panel->Say(reasonOf(result));
        });
}
