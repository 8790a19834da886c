// A new portrait, and the question whether to wear it.
#pragma once
#include "ui/panels/UIPanelBase.h"

class IconRoot;
class UiButton;
class UiRibbon;
class UiText;

struct UIPanelData_NewAvatarTips : UIPanelDataBase {
    explicit UIPanelData_NewAvatarTips(const QString& avatarName)
        : UIPanelDataBase("UIPanel_NewAvatarTips", UIShowLayer::Popup), m_avatarName(avatarName)
    {
    }
    QString m_avatarName;
};

class UIPanel_NewAvatarTips : public UIPanelBase {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/widgets/IconRoot.h")
    Q_MOC_INCLUDE("ui/widgets/UiButton.h")
    Q_MOC_INCLUDE("ui/widgets/UiRibbon.h")
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
    REF(UiRibbon, t_title)
    REF(UiText, t_desc)
    REF(IconRoot, trans_icon)
    REF(UiButton, btn_changeAvatar)
    REF(UiButton, btn_cancel)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

private:
    void ChangeAvatar();
};
