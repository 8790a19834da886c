// Reports what happens in the tile game, in words that stand in content/settings/Match_TrackEventConfigDatas.json. No
// feature uses it yet.
//
//   tracker.Init([](auto& category, auto& content) { AnalyticsUtils::TrackEvent(category, content); });
//   tracker.RegisterBindParameterCallBack("lives", [] { return QString::number(GameManager::Instance().Power()); });
//   tracker.TrackEvent(0, { "12" });
//
// An event has two texts, "mCategoryStr_" and "mContentStr_", with places {0}, {1}, … in them. The list beside each,
// "mCategoryParametersList_" and "mContentParametersList_", says what comes there: { "mCodeFillName_": … } is the next of
// the values that TrackEvent() brings, { "mCodeBindName_": "lives" } what was registered by that name.
#pragma once
#include "engine/data/Json.h"
#include <QHash>
#include <QStringList>
#include <functional>

namespace Match {

class TrackEventManager {
public:
    using Execute = std::function<void(const QString& category, const QString& content)>;

    static TrackEventManager& Instance();
    static Json GetData();

    void Init(Execute callback, const Json& events = GetData());
    void RegisterTrackEventExecuteCallBack(Execute callback) { mExecuteCallBack_ = std::move(callback); }
    void RegisterBindParameterCallBack(const QString& name, std::function<QString()> value);
    bool UnRegisterBindParameterCallBack(const QString& name); // false: there was none

    void TrackEvent(int index, QStringList values = {}); // `index`: the event's place in "mDatas_"

private:
    QString TextOf(const Json& text, const Json& parameters, QStringList& values) const;

    Execute mExecuteCallBack_;
    QHash<QString, std::function<QString()>> mRegisteredBindParameterCallBackDic_;
    Json mTrackEventConfigDatas_;
};

}
