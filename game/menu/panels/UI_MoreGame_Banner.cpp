/*
 * Shows one game at a time and can be given another at any moment. SetPack stores the name that
 * both the button and the late answer of the picture loader rely on.
 */
#include "game/menu/panels/UI_MoreGame_Banner.h"
#include "base/Localization.h"
#include "game/promotion/games/Activity_CrossPromotion.h"

REGISTER(UI_MoreGame_Banner)

void UI_MoreGame_Banner::onCreated()
{
    btn->SetText(Localization::Translate("Obj/Chain/QuitGameDescribe1"));
    btn->onClick = [this] { Activity_CrossPromotion::Instance().GetMoreGameApp(m_packID, m_trackLabel); };
}

void UI_MoreGame_Banner::SetPack(const QString& packID, const QString& trackLabel)
{
    setVisible(!packID.isEmpty());
    m_packID = packID;
    m_trackLabel = trackLabel;
    text_name->SetText(Activity_CrossPromotion::Instance().NameOf(packID));
    // Otherwise the last game's picture would stay under the new name until the new one has
    // loaded.
    banner->setProperty("source", "");
    Activity_CrossPromotion::Instance().LoadPicture(
        packID, Activity_CrossPromotion::Art::Banner, this, [this, packID](const QString& picture) {
            // A picture may arrive after the banner has moved on to another game; then it is
            // dropped.
            if (packID == m_packID)
                banner->setProperty("source", picture);
        });
}
