/*
 * Sends scores and rank requests as form posts and brings the answers back through callbacks.
 * SetScore, GetRankAsync and the header's GetRank all end in Post, which tells a good answer from
 * a failed one; what the body says is judged by the caller's own callback.
 */
#include "sdk/cloud/social/RankSystem.h"
#include "engine/data/Http.h"
#include "sdk/core/reports/QueltoHttpHelper.h"

namespace Quelto {

RankSystem& RankSystem::Instance() { return single<RankSystem>(); }

void RankSystem::SetScore(const QString& url, const Json& params, std::function<void(bool)> completed, Told error)
{
    const auto read = [=](const QString& text) {
        // A good answer can still carry a refusal, which goes to error: completed is only ever
        // called with true.
        const bool isSet = SocialClient::IsOk(Json::parse(text.toUtf8()));
        if (isSet && completed)
            completed(true);
        else if (!isSet && error)
            error("result false");
    };
    Post(url, params, read, error);
}

void RankSystem::GetRankAsync(const QString& url, const QString& paramsJson, Told completedCallBack, Told errorCallBack)
{
    // Parameters that aren't a JSON object send nothing and call neither callback.
    if (const Json params = Json::parse(paramsJson.toUtf8()); params.isObject())
        Post(url, params, std::move(completedCallBack), std::move(errorCallBack));
}

void RankSystem::Post(const QString& postUrl, const Json& keyValuePairs, Told completedCallBack, Told errorCallBack)
{
    if (postUrl.isEmpty())
        return;
    QueltoHttpHelper::Fields form;
    for (const auto& [name, value] : keyValuePairs.object())
        form.emplaceBack(QString::fromStdString(name), ConvertExtensions::Text(value));
    // Copies both callbacks, as the answer can come after Post has returned.
    const auto answered = [=](const HttpAnswer& answer) {
        if (answer.isGood() && completedCallBack)
            completedCallBack(QString::fromUtf8(answer.body));
        else if (!answer.isGood() && errorCallBack)
            errorCallBack(answer.whyNot());
    };
    QueltoHttpHelper::Instance().PostForm(postUrl, form, answered);
}

}
