/*
 * Fills the panel's title and text, and ties each of its five buttons to a web page. Captions and
 * addresses are both set once, when the panel is set up.
 */
#include "game/menu/panels/UIPanel_Community.h"
#include "base/Localization.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/core/config/WebAddresses.h"

REGISTER(UIPanel_Community)

using Localization::Translate;

void UIPanel_Community::OnInitUI()
{
    UIPanelBase::OnInitUI();
    tmp_title->SetText(Translate("Community/Title"));
    text_content->SetText(Translate("Community/Text"));
    const auto& pages = Quelto::WebAddresses::Instance();
    const auto lead = [](UiButton* button, const char* name, const QString& page) {
        button->SetText(Translate(name));
        // The address is captured by value, because the click comes long after this helper has
        // returned.
        button->onClick = [page] { Quelto::BraxoSdk::Instance().OpenUrl(page); };
    };
    lead(btn_facebook, "Community/Postcards", pages.followPage);
    lead(btn_Instagram, "Community/Photos", pages.photoPage);
    lead(btn_Youtube, "Community/Songs", pages.songPage);
    lead(btn_TikTok, "Community/Dances", pages.dancePage);
    lead(btn_Twitter, "Community/News", pages.newsPage);
}
