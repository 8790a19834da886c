/*
 * Opens the page on each tap, and pays the reward on the first one. The saved flag Followed
 * decides both whether the prizes are in sight and whether Follow pays, so the panel doesn't
 * promise what Follow won't give.
 */
#include "game/menu/panels/UIPanel_FollowFaceBook.h"
#include "base/Localization.h"
#include "base/Saved.h"
#include "game/shell/GameManager.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/core/config/WebAddresses.h"

REGISTER(UIPanel_FollowFaceBook)

namespace {
struct Followed : Saved<bool> {
    Followed() : Saved("SaveKey_OncePop_FaceBookFollow") {}
    using Saved::operator=;
};
}

static const Rewards rewardList { { "energy", 50 } };

bool UIPanel_FollowFaceBook::HasReward() { return !single<Followed>(); }

void UIPanel_FollowFaceBook::Follow()
{
    const bool isFirst = HasReward();
    if (isFirst) {
        // The flag is set before the reward is given, so another call of Follow finds HasReward
        // false and just opens the page.
        single<Followed>() = true;
        GameManager::Instance().GiveRewardItem(rewardList, "seekFB");
    }
    Quelto::BraxoSdk::Instance().OpenUrl(Quelto::WebAddresses::Instance().followPage);
}

void UIPanel_FollowFaceBook::OnInitUI()
{
    using Localization::Translate;
    UIPanelBase::OnInitUI();
    text_title->SetText(Translate("Follow/Title"));
    text_content->SetText(Translate("Follow/Text"));
    btn_seek->SetText(Translate("Obj/Banner/Btn/Text"));
    prizeRoot->setVisible(HasReward());
    prizes->Show(rewardList, { .hasInfo = true, .hasPlate = true });
    btn_seek->onClick = [this] {
        Follow();
        Close();
    };
}
