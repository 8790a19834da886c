#include "game/menu/settings/UIPanel_ChooseLanguage.h"
#include "base/LanguageManager.h"
#include "engine/run/Loop.h"
#include "engine/scene/Scene.h"
#include "sdk/core/run/EventManager.h"

REGISTER(UIPanel_ChooseLanguage)

QList<UiButton*> UIPanel_ChooseLanguage::btn_Language() const { return childrenOf<UiButton>(languages); }

void UIPanel_ChooseLanguage::OnInitUI()
{
    UIPanelBase::OnInitUI();
    for (const auto& [name, code] : Localization::Languages())
        if (Localization::HasTexts(code))
            languageList << name;
    emit found();
    for (auto* button : btn_Language())
        button->onClick = [this, name = button->text()] { ChooseLanguageClick(name); };
    text_des->setVisible(languageList.size() < 2);
    RefrshText();
}

void UIPanel_ChooseLanguage::ChooseLanguageClick(const QString& name)
{
    LanguageManager::SetNewLanguage(name);
    RefrshText();
    // First the button has time to light up: writing all screens anew takes a while. No host: it happens even if this
    // panel has closed.
    loop().after(.5, nullptr, [] { Quelto::EventManager::ExecuteEvent("RefreshEvent_LanguageChanged"); });
}

void UIPanel_ChooseLanguage::RefrshText()
{
    text_Title->SetText(Localization::Translate("Obj/Set/Button/Text6"));
    text_des->SetText(Localization::Translate("Obj/Set/Language/Soon"));
    SetButtonState();
}

void UIPanel_ChooseLanguage::SetButtonState()
{
    const QString chosen = LanguageManager::CurrentLangaugeCode(),
                  code = Localization::HasTexts(chosen) ? chosen : "en";
    for (const auto& language : Localization::Languages())
        for (auto* button : btn_Language())
            if (button->text() == language.name) {
                const bool isSpoken = language.code == code;
                button->SetRamp(isSpoken ? palette().honey : palette().cream);
                button->SetIcon(isSpoken ? "tick" : "");
            }
}
