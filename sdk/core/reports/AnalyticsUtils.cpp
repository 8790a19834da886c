#include "sdk/core/reports/AnalyticsUtils.h"
#include "engine/data/Http.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/core/config/WebAddresses.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/saving/SaveUtils.h"

namespace Quelto {

// Errors of the phone's side end here.
template <class F> static void quietly(F report)
{
    try {
        report(BraxoSdk::Instance());
    } catch (...) {
    }
}

static QString textOf(const QVariant& value) // 0.1f is "0.1", a million has no exponent
{
    switch (value.typeId()) {
    case QMetaType::Float:
        return SaveUtils::FloatText(value.toFloat());
    case QMetaType::Double:
        return ConvertExtensions::Text(value.toDouble());
    case QMetaType::Bool:
        return ConvertExtensions::Text(value.toBool());
    default:
        return value.toString();
    }
}

static QString withoutCommas(QString text) { return text.replace(',', '-'); }

void AnalyticsUtils::TrackEvent(const QString& type, const Texts& dictionary)
{
    if (!type.isEmpty())
        quietly([&](auto& sdk) { sdk.TrackEvent(type.trimmed(), ConvertKeyValueData(dictionary)); });
}

void AnalyticsUtils::TrackEvent(const QString& type, const QString& str)
{
    if (!type.isEmpty() && !str.isNull())
        BraxoSdk::Instance().TrackEvent(type, str);
}

void AnalyticsUtils::TrackEvent(const QString& category, const QString& action, const QString& label, int value)
{
    BraxoSdk::Instance().TrackEvent(category, action, label, value);
}

void AnalyticsUtils::TrackEventWithTypes(const QString& eventName, const Values& dic)
{
    Texts texts;
    for (const auto& [key, value] : dic) {
        if (value.isNull())
            return; // a null value can't be sent, so the event isn't
        texts.append({ key, textOf(value) });
    }
    TrackEvent(eventName, texts);
}

void AnalyticsUtils::TrackMainLine(const QString& label, int value)
{
    quietly([&](auto& sdk) { sdk.TrackMainLine(label, value); });
}

void AnalyticsUtils::RecordCoreAction(const QString& label, int inc)
{
    quietly([&](auto& sdk) { sdk.RecordCoreAction(label, inc); });
}

void AnalyticsUtils::CommitCoreAction(const QString& label)
{
    quietly([&](auto& sdk) { sdk.CommitCoreAction(label); });
}

void AnalyticsUtils::TrackActivityStart(const QString& label, const QString& catalog)
{
    quietly([&](auto& sdk) { sdk.TrackActivityStart(label, catalog); });
}

void AnalyticsUtils::TrackActivityStep(const QString& label, int step)
{
    quietly([&](auto& sdk) { sdk.TrackActivityStep(label, step); });
}

void AnalyticsUtils::TrackActivityEnd(const QString& label)
{
    quietly([&](auto& sdk) { sdk.TrackActivityEnd(label); });
}

void AnalyticsUtils::TrackActivityEvent(const QString& label, const QString& catalog, float value, bool iap)
{
    if (!iap || value > 0)
        quietly([&](auto& sdk) { sdk.TrackActivityEvent(label, catalog, value, iap); });
}

void AnalyticsUtils::SpendVirtualCurrency(
    const QString& name, const QString& itemid, int value, int currentValue, const QString& catalog)
{
    quietly([&](auto& sdk) { sdk.SpendVirtualCurrency(name, itemid, value, currentValue, catalog); });
}

void AnalyticsUtils::EarnVirtualCurrency(const QString& name, const QString& itemid, int value, int currentValue)
{
    quietly([&](auto& sdk) { sdk.EarnVirtualCurrency(name, itemid, value, currentValue); });
}

void AnalyticsUtils::TrackScreenStart(const QString& levelName)
{
    quietly([&](auto& sdk) { sdk.TrackScreenStart(levelName); });
}

void AnalyticsUtils::TrackScreenEnd(const QString& levelName)
{
    quietly([&](auto& sdk) { sdk.TrackScreenEnd(levelName); });
}

void AnalyticsUtils::TrackRetentionStep(int stepId, const QString& stepName)
{
    quietly([&](auto& sdk) { sdk.TrackRetentionStep(stepId, stepName); });
}

void AnalyticsUtils::InAppMessage_aim_impression(const QString& label)
{
    TrackEvent("aim_impression", Texts { { "label", label } });
}

void AnalyticsUtils::InAppMessage_aim_clicked(const QString& label)
{
    TrackEvent("aim_clicked", Texts { { "label", label } });
}

void AnalyticsUtils::SendRateFeedback(const QString& json)
{
    if (!json.isEmpty())
        sendRequest({ .url = WebAddresses::Instance().rateFeedback,
                        .method = HttpRequest::Post,
                        .body = json.toUtf8(),
                        .contentType = "application/json",
                        .timeout = 0 },
            nullptr, [](const HttpAnswer&) {});
}

QString AnalyticsUtils::ConvertKeyValueData(const Texts& dictionary)
{
    QString data = ""; // never null, which the phone would get as null
    for (const auto& [key, value] : dictionary)
        if (!value.isEmpty())
            data += key + ',' + withoutCommas(value) + ',';
    return data;
}

static char typeLetter(const QVariant& value)
{
    switch (value.typeId()) {
    case QMetaType::Int:
        return 'i';
    case QMetaType::Float:
        return 'f';
    case QMetaType::Double:
        return 'd';
    case QMetaType::LongLong:
        return 'l';
    default:
        return 's';
    }
}

QString AnalyticsUtils::ConvertKeyValueDataV2(const Values& dic)
{
    QStringList data;
    for (const auto& [key, value] : dic)
        if (!key.isEmpty() && !value.isNull())
            data << withoutCommas(key) << QChar(typeLetter(value)) << withoutCommas(textOf(value));
    return data.join(',');
}

}
