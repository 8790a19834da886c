/*
 * Puts the name and picture of the requested outfit into the tailor's window, then opens the
 * curtains once the panel is up. If the outfit isn't found, both stay as they were.
 */
#include "game/events/signin/UIPanel_DressNpcPreview.h"
#include "base/Localization.h"
#include "engine/drawing/Picture.h"
#include "game/events/signin/DressNpcAsset.h"
#include "game/events/signin/UIPanelData_DressNpcPreview.h"

REGISTER(UIPanel_DressNpcPreview)

Steps UIPanel_DressNpcPreview::OnShowUI()
{
    if (const auto* outfit = DressNpcAsset::Instance().Find(data<UIPanelData_DressNpcPreview>()->PreviewID)) {
        t_outfit->SetText(Localization::Translate(outfit->NameKey()));
        trans_Skin->setSource(outfit->str_DressNPCPageName_halfSprite());
    }
    co_await UIPanelBase::OnShowUI();
    window->Open();
}
