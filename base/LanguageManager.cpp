#include "base/LanguageManager.h"
#include "engine/drawing/Fonts.h"
#include "engine/wiring/Single.h"

Signal<>& LanguageManager::OnLanguageChangeFinishEvent()
{
    struct Finished {
        Signal<> signal;
    };
    return single<Finished>().signal;
}

void LanguageManager::SelectStartupLanguage(const QLocale& device)
{
    const QString last = Localization::LastCode();
    CheckDownloadOrSetDefault(last.isEmpty() ? Localization::ClosestCode(device) : last);
    CheckFontFallBack();
}

void LanguageManager::CheckDownloadOrSetDefault(const QString& code)
{
    Localization::SetCurrentCode(code.isEmpty() ? "en" : code);
}

void LanguageManager::CheckFontFallBack() { fonts().setLanguage(CurrentLangaugeCode()); }

QStringList LanguageManager::GetLanguageToDisplay()
{
    QStringList names;
    for (const auto& language : Localization::Languages())
        names << language.name;
    return names;
}

QString LanguageManager::GetCurrentLanguageName()
{
    const QString current = CurrentLangaugeCode();
    for (const auto& [name, code] : Localization::Languages())
        if (code == current)
            return name;
    qCritical("Could not find current language in LocalizedLanguageNameToCode dictionary for language code: %s",
        qPrintable(current));
    return current;
}

void LanguageManager::SetNewLanguage(const QString& name)
{
    const QString wanted = QString(name).remove('\r');
    for (const auto& language : Localization::Languages())
        if (language.name == wanted) {
            if (language.code != CurrentLangaugeCode())
                Localization::SetCurrentCode(language.code);
            CheckFontFallBack();
            OnLanguageChangeFinishEvent()();
            return;
        }
}
