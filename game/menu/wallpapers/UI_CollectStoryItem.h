// A picture of the town on the wall: covered until it is won, then with its name and the way to wear it. The newest one
// hangs large and tells its story beside it.
#pragma once
#include "game/menu/wallpapers/Painting.h"
#include "game/menu/wallpapers/ShareSkinCamera.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiTag.h"
#include "ui/widgets/words/UiTitle.h"

class UI_CollectStoryItem : public Node {
    Q_OBJECT
    REF(UiClickable, btn_open)
    REF(Painting, img_skin)
    REF(QQuickItem, root_Lock) // the cloth
    REF(UiText, t_Title)
    REF(UiTag, go_New)
    REF(UiButton, btn_Use)
    REF(QQuickItem, go_InUse) // "in use", in place of btn_Use
    REF(UiTitle, t_InUse)
    REF_OPT(UiTitle, t_LockDesc)
    REF_OPT(UiText, t_Chapter)
    REF_OPT(UiText, t_desc)
    REF_OPT(UiButton, btn_Read)
    REF_OPT(UiButton, btn_Share)
    REF_OPT(ShareSkinCamera, shareCamera)
public:
    void SetData(const QString& name);
    const QString& SkinName() const { return m_skinID; }
    void DropCloth(); // called when the picture has just been won

    std::function<void()> onUse; // called when the home page begins to wear this picture

    void onCreated() override;

private:
    void BTNClickEvent_Open();
    void HangCloth(bool isThere);

    QString m_skinID;
    bool m_isUnlock = false;
    tw::PlayPtr m_fall; // the cloth while it falls
};
