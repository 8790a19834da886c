// What the game reports of itself. A report never disturbs the game: whatever goes wrong on the way is dropped.
//
//   AnalyticsUtils::TrackEvent("level_end", { { "level", "5" }, { "stars", "3" } });
#pragma once
#include <QList>
#include <QString>
#include <QVariant>

namespace Quelto {

class AnalyticsUtils {
public:
    using Texts = QList<std::pair<QString, QString>>; // in the order in which they are sent
    using Values = QList<std::pair<QString, QVariant>>;

    static void TrackEvent(const QString& type, const Texts& dictionary);
    static void TrackEvent(const QString& type, const QString& str = ""); // sends both texts as they are
    static void TrackEvent(const QString& category, const QString& action, const QString& label, int value);
    static void TrackEventWithTypes(const QString& eventName, const Values& dic = {});

    static void TrackMainLine(const QString& label, int value);
    static void RecordCoreAction(const QString& label, int inc);
    static void CommitCoreAction(const QString& label);
    static void TrackActivityStart(const QString& label, const QString& catalog = "");
    static void TrackActivityStep(const QString& label, int step);
    static void TrackActivityEnd(const QString& label);
    static void TrackActivityEvent(const QString& label, const QString& catalog, float value, bool iap);
    static void SpendVirtualCurrency(
        const QString& name, const QString& itemid, int value, int currentValue, const QString& catalog = "");
    static void EarnVirtualCurrency(const QString& name, const QString& itemid, int value, int currentValue);
    static void TrackScreenStart(const QString& levelName);
    static void TrackScreenEnd(const QString& levelName);
    static void TrackRetentionStep(int stepId, const QString& stepName);

    static void InAppMessage_aim_impression(const QString& label);
    static void InAppMessage_aim_clicked(const QString& label);

    static void SendRateFeedback(const QString& json); // to a web service; its answer doesn't matter

    // How an event's data travels. "label,win," and, with types, "count,i,3,label,s,win". Commas in values become "-".
    static QString ConvertKeyValueData(const Texts& dictionary);
    static QString ConvertKeyValueDataV2(const Values& dic);
};

}
