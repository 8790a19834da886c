#include "base/Localization.h"
#include "base/FillText.h"
#include "base/LanguageManager.h"
#include "engine/data/Catalogue.h"
#include "engine/data/Json.h"
#include "engine/wiring/Single.h"
#include "sdk/bridge/Preferences.h"
#include <QCache>
#include <QHash>

namespace {
using Terms = QHash<QString, QString>;

QString addressOf(const QString& code) { return "texts/" + code + ".json"; }

Terms termsOf(const QString& code)
{
    Terms terms;
    if (Localization::HasTexts(code)) {
        const Json texts = Json::parse(catalogue().read(addressOf(code)));
        const bool isWide = code == "ja" || code.startsWith("zh");
        for (const auto& [key, text] : texts.object()) {
            auto& term = terms[QString::fromStdString(key)] = text.toQString().replace("/n", "\n");
            // Dots and dashes as wide as the letters, which our own font lacks. U+2060: no line begins with the dots.
            if (isWide)
                term.replace("…", "\u2060⋯").replace("——", "⸺");
        }
    }
    return terms;
}

struct Sentence {
    QString key;
    QStringList values;
};

struct Chosen {
    QString code = "en";
    const Terms english = termsOf("en");
    Terms terms = english;
    QCache<QString, Sentence> said { 5000 }; // the latest sentences, by their texts

    QString find(const QString& key) const { return terms.value(key, english.value(key, key)); }
    QString say(const QString& text, const Sentence& sentence)
    {
        said.insert(text, new Sentence(sentence));
        return text;
    }
};
}

bool Localization::HasTexts(const QString& code) { return catalogue().has(addressOf(code)); }

QString Localization::Translate(const QString& key)
{
    auto& chosen = single<Chosen>();
    return chosen.say(chosen.find(key), { key });
}

QString Localization::Translate(const QString& key, const QStringList& values)
{
    auto& chosen = single<Chosen>();
    const QString text = FillText(chosen.find(key), values);
    // A text that is nothing but one of its values keeps the sentence that it was said with before.
    return values.contains(text) ? text : chosen.say(text, { key, values });
}

QString LanguageManager::Anew(const QString& text)
{
    const Sentence* said = text.isEmpty() ? nullptr : single<Chosen>().said[text];
    if (!said)
        return text;
    auto [key, values] = *said;
    for (QString& value : values)
        if (value.size() < text.size()) // a longer one may hold the text itself, and this would never end
            value = Anew(value);
    return Localization::Translate(key, values);
}

QString Localization::CurrentCode() { return single<Chosen>().code; }

static const QString savedCode = "Localization_Language";

QString Localization::LastCode() { return Quelto::preferences().GetString(savedCode, {}); }

void Localization::SetCurrentCode(const QString& code)
{
    Quelto::preferences().SetString(savedCode, code);
    auto& chosen = single<Chosen>();
    chosen.code = code;
    chosen.terms = termsOf(code);
}

QString Localization::GetEnglish(const QString& key) { return single<Chosen>().english.value(key, key); }

void Localization::SpeakLike(const std::function<QString(QString)>& speaker)
{
    auto& terms = single<Chosen>().terms;
    terms = single<Chosen>().english;
    for (QString& text : terms)
        text = speaker(text);
}

const QList<Localization::Language>& Localization::Languages()
{
    static const QList<Language> languages {
        { "English", "en" },
        { "Español", "es" },
        { "Deutsch", "de" },
        { "Français", "fr" },
        { "Italiano", "it" },
        { "Português", "pt-BR" },
        { "한국어", "ko" },
        { "日本語", "ja" },
        { "Русский", "ru" },
        { "Indonesian", "id" },
        { "Türkçe", "tr" },
        { "Dutch", "nl" },
        { "Polish", "pl" },
        { "繁體中文", "zh-TW" },
        { "中文", "zh-CN" },
    };
    return languages;
}

QString Localization::ClosestCode(const QLocale& device)
{
    for (const auto& [name, code] : Languages()) {
        const QLocale ours(code);
        if (ours.language() == device.language() && ours.script() == device.script()) // Chinese has two scripts
            return code;
    }
    return {};
}
