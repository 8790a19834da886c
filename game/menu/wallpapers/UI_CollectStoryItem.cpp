#include "game/menu/wallpapers/UI_CollectStoryItem.h"
#include "base/Localization.h"
#include "game/menu/wallpapers/ChooseSkinSystem.h"
#include "game/menu/wallpapers/UIPanelData_CollectStoryView.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(UI_CollectStoryItem)

using Localization::Translate;

void UI_CollectStoryItem::onCreated()
{
    btn_open->onClick = [this] { BTNClickEvent_Open(); };
    btn_Use->onClick = [this] {
        ChooseSkinSystem::Instance().SetSkinByName(m_skinID);
        if (onUse)
            onUse();
    };
    if (btn_Read)
        btn_Read->onClick = btn_open->onClick;
    if (btn_Share)
        btn_Share->onClick = [this] { shareCamera->Share(img_skin->picture(), btn_Share); };
}

void UI_CollectStoryItem::SetData(const QString& name)
{
    const auto& skins = ChooseSkinSystem::Instance();
    const bool isFalling = name == m_skinID && m_fall && m_fall->isAlive();
    m_skinID = name;
    m_isUnlock = skins.ReturnUnLockSkinList().contains(name);
    const bool isWorn = name == skins.curSkinName();
    img_skin->Show(m_isUnlock ? name : QString());
    if (!isFalling) {
        HangCloth(!m_isUnlock);
        go_New->setVisible(m_isUnlock && skins.IsNew(name));
    }
    btn_Use->setVisible(m_isUnlock && !isWorn);
    go_InUse->setVisible(m_isUnlock && isWorn);

    t_Title->SetText(m_isUnlock ? skins.GetSkinTitle(name) : "? ? ?");
    go_New->SetText(Translate("Obj/Wallpaper/New"));
    btn_Use->SetText(Translate("Obj/Wallpaper/Btn1"));
    t_InUse->SetText(Translate("Obj/Wallpaper/Btn3"));
    if (t_LockDesc)
        t_LockDesc->SetText(skins.GetLockDesc(name));
    if (t_Chapter) {
        t_Chapter->SetText(skins.GetSkinChapter(name));
        t_desc->SetText(skins.GetSkinDescStory(name));
        btn_Read->SetText(Translate("Obj/Wallpaper/Read"));
        btn_Share->SetText(Translate("Obj/Wallpaper/Share"));
    }
}

void UI_CollectStoryItem::HangCloth(bool isThere)
{
    tw::kill(root_Lock);
    root_Lock->setPosition({});
    root_Lock->setRotation(0);
    root_Lock->setOpacity(1);
    root_Lock->setVisible(isThere);
}

void UI_CollectStoryItem::DropCloth()
{
    HangCloth(true);
    const auto fall = tw::sequence();
    fall->insert(.7, tw::y(root_Lock, height() * .8, .6, QEasingCurve::InQuad));
    fall->insert(.7, tw::turn(root_Lock, 9, .6, QEasingCurve::InQuad));
    fall->insert(1.05, tw::fade(root_Lock, 0, .25));
    fall->call([this] { HangCloth(false); });
    m_fall = tw::play(fall, root_Lock);
}

void UI_CollectStoryItem::BTNClickEvent_Open()
{
    if (m_isUnlock)
        return UISystem::Instance().ShowUI(UIPanelData_CollectStoryView(m_skinID, img_skin));
    motion::refuse(btn_open);
    UiTip::Say(btn_open,
        m_skinID == ChooseSkinSystem::squareSkin
            ? Translate("Obj/Wallpaper/CoveredSquare")
            : Translate("Obj/Wallpaper/Covered", { ChooseSkinSystem::Instance().GetLockDesc(m_skinID) }));
}
