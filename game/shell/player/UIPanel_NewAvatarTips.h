// A new portrait, and the question whether to wear it.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/layout/IconRoot.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

struct UIPanelData_NewAvatarTips : UIPanelDataBase {
    explicit UIPanelData_NewAvatarTips(const QString& avatarName)
        : UIPanelDataBase("UIPanel_NewAvatarTips", UIShowLayer::Popup), m_avatarName(avatarName)
    {
    }
    QString m_avatarName;
};

class UIPanel_NewAvatarTips : public UIPanelBase {
    Q_OBJECT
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
