#include "game/mainline/panels/lessons/UIPanel_Tutorial_Merge.h"
#include "base/Localization.h"
#include "game/mainline/panels/lessons/UIPanelData_Tutorial.h"

REGISTER(UIPanel_Tutorial_Merge)

void UIPanel_Tutorial_Merge::OnInitUI()
{
    using Localization::Translate;
    UIPanelBase::OnInitUI();
    const bool isStore = data<UIPanelData_Tutorial>()->tutorialType == TutorialType::store;
    const int page = isStore ? 1 : 0;
    for (int i = 0; i < tutorRoot.size(); ++i)
        tutorRoot[i]->setVisible(i == page);
    for (const char* line : { "1", "2", "3" })
        m_lines << Translate(QString("Obj/Teach/Basic/") + (isStore ? "Store" : "Merge") + line);
    emit filled();
    t_Title->SetText(Translate("Obj/Teach/Basic/Title"));
    btn_Close->SetText(Translate("Obj/Teach/Basic/Btn"));
    btn_Close->onClick = [this] { Close(); };
}
