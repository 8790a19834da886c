/*
 * Turns the number of an event and a list of values into two texts, a category and a content, and
 * hands them to the callback given to Init. The settings say what fills each text: values passed
 * with the event, or functions registered by name, which are asked anew for each event. Without a
 * callback nothing is tracked.
 */
#include "minigame/package/reports/TrackEventManager.h"
#include "base/FillText.h"
#include "engine/data/Catalogue.h"
#include "engine/wiring/Single.h"

namespace Match {

TrackEventManager& TrackEventManager::Instance() { return single<TrackEventManager>(); }

Json TrackEventManager::GetData() { return Json::parse(catalogue().read("settings/Match_TrackEventConfigDatas.json")); }

void TrackEventManager::Init(Execute callback, const Json& events)
{
    mExecuteCallBack_ = std::move(callback);
    mTrackEventConfigDatas_ = events;
}

void TrackEventManager::RegisterBindParameterCallBack(const QString& name, std::function<QString()> value)
{
    // A second function under the same name replaces the first.
    mRegisteredBindParameterCallBackDic_[name] = std::move(value);
}

bool TrackEventManager::UnRegisterBindParameterCallBack(const QString& name)
{
    return mRegisteredBindParameterCallBackDic_.remove(name);
}

void TrackEventManager::TrackEvent(int index, QStringList values)
{
    const auto& events = mTrackEventConfigDatas_["mDatas_"].array();
    if (index < 0 || index >= int(events.size()) || !mExecuteCallBack_)
        return;
    const Json& event = events[index];
    // The category has to come first, as both texts draw on the same `values`. If it takes one
    // value, the content begins with the second.
    const QString category = TextOf(event["mCategoryStr_"], event["mCategoryParametersList_"], values);
    const QString content = TextOf(event["mContentStr_"], event["mContentParametersList_"], values);
    mExecuteCallBack_(category, content);
}

// Takes from `values` what the text needs: the next text goes on behind that.
QString TrackEventManager::TextOf(const Json& text, const Json& parameters, QStringList& values) const
{
    // A text without parameters is used as it stands and takes nothing from `values`.
    if (text.toText().empty() || parameters.array().empty())
        return text.toQString();
    QStringList places;
    for (const Json& parameter : parameters.array()) {
        const QString bound = parameter["mCodeBindName_"].toQString();
        // When the values run out, an empty text fills the place, so that the parameters behind it
        // keep their positions.
        if (parameter.find("mCodeFillName_"))
            places << (values.isEmpty() ? QString() : values.takeFirst());
        else if (const auto value = mRegisteredBindParameterCallBackDic_.value(bound)) // others take no place
            places << value();
    }
    return FillText(text.toQString(), places);
}

}
