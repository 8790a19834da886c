#include "base/Localization.h"
#include "engine/Catalogue.h"
#include "engine/Json.h"
#include "engine/Single.h"
#include <QHash>

namespace {
using Terms = QHash<QString, QString>;

Terms termsOf(const QString& code)
{
    Terms terms;
    const QString address = "texts/" + code + ".json";
    if (catalogue().has(address)) {
        const Json texts = Json::parse(catalogue().read(address));
        for (const auto& [key, text] : texts.object())
            terms.insert(QString::fromStdString(key), text.toQString().replace("/n", "\n"));
    }
    return terms;
}

struct Chosen {
    QString code = "en";
    const Terms english = termsOf("en");
    Terms terms = english;
};
}

QString Localization::Translate(const QString& key)
{
    const auto& chosen = single<Chosen>();
    return chosen.terms.value(key, chosen.english.value(key, key));
}

QString Localization::Translate(const QString& key, const QStringList& values)
{
    QString text = Translate(key);
    for (qsizetype at = text.indexOf('{'); at >= 0; at = text.indexOf('{', at)) {
        const int which = text.mid(at + 2, 1) == "}" ? text[at + 1].digitValue() : -1;
        const QString value = which < 0 ? "{" : values.value(which);
        text.replace(at, which < 0 ? 1 : 3, value);
        at += value.size(); // what a player calls himself is never taken for a place
    }
    return text;
}

QString Localization::CurrentCode() { return single<Chosen>().code; }

void Localization::SetCurrentCode(const QString& code)
{
    auto& chosen = single<Chosen>();
    chosen.code = code;
    chosen.terms = termsOf(code);
}
