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
    for (qsizetype i = values.size(); i--;) // from the last one: a value may hold braces itself
        text.replace('{' + QString::number(i) + '}', values[i]);
    return text;
}

QString Localization::CurrentCode() { return single<Chosen>().code; }

void Localization::SetCurrentCode(const QString& code)
{
    auto& chosen = single<Chosen>();
    chosen.code = code;
    chosen.terms = termsOf(code);
}
