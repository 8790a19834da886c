#include "sdk/core/reports/QueltoHttpHelper.h"
#include "engine/data/Http.h"
#include "engine/run/Loop.h"
#include "engine/wiring/Single.h"
#include <QUrl>

namespace Quelto {
using Texts = QueltoHttpHelper::Texts;
static constexpr auto formType = "application/x-www-form-urlencoded";

static QByteArray joined(const auto& texts) // a=1&b=2
{
    QByteArrayList pairs;
    for (const auto& [name, text] : texts)
        pairs << QUrl::toPercentEncoding(name) + '=' + QUrl::toPercentEncoding(text);
    return pairs.join('&');
}

static QByteArray quoted(QString name) // in a form with a file only these three are escaped
{
    return name.replace('"', "%22").replace('\r', "%0D").replace('\n', "%0A").toUtf8();
}

static QByteArray withFile(const Texts& texts, const QByteArray& file, const QByteArray& boundary)
{
    const QByteArray begin = "--" + boundary + "\r\nContent-Disposition: form-data; name=\"";
    QByteArray body;
    for (auto i = texts.begin(); i != texts.end(); ++i)
        body += begin + quoted(i.key()) + "\"\r\n\r\n" + i.value().toUtf8() + "\r\n";
    return body + begin + "file\"; filename=\"file.dat\"\r\nContent-Type: application/octet-stream\r\n\r\n" + file
        + "\r\n--" + boundary + "--\r\n";
}

static void addForm(HttpRequest& request, Texts texts, const QByteArray& file)
{
    texts.removeIf([](const auto& entry) { return entry.key().isEmpty() || entry.value().isEmpty(); });
    request.method = HttpRequest::Post;
    request.body = joined(texts.asKeyValueRange());
    request.contentType = formType;
    if (file.isNull())
        return;
    QByteArray boundary = "vantorel"; // must not occur in the parts that it separates
    while (file.contains(boundary) || texts.values().join('\n').toUtf8().contains(boundary))
        boundary += QByteArray::number(boundary.size());
    request.body = withFile(texts, file, boundary);
    request.contentType = "multipart/form-data; boundary=" + boundary;
}

static Steps fetch(HttpRequest request, QObject* host, std::shared_ptr<HttpAnswer> answer)
{
    const auto isDone = std::make_shared<bool>(false); // the steps may end before the answer comes
    sendRequest(request, host, [answer, isDone](const HttpAnswer& got) {
        *answer = got;
        *isDone = true;
    });
    co_await WaitUntil { [&isDone] { return *isDone; } };
}

static QString textOf(const HttpAnswer& answer)
{
    return answer.body.isEmpty() ? QString("") : QString::fromUtf8(answer.body);
}

QueltoHttpHelper& QueltoHttpHelper::Instance() { return single<QueltoHttpHelper>(); }

void QueltoHttpHelper::MakeRequest(
    const QString& url, Answered callback, const Texts& param, const QByteArray& binaryData, int timeoutSecond)
{
    if (!callback)
        callback = [](auto&) {};
    if (url.isEmpty())
        return callback({});
    HttpRequest request { .url = url, .timeout = double(timeoutSecond) };
    if (!param.isEmpty())
        addForm(request, param, binaryData);

    loop().startSteps(this, [=, this]() -> Steps {
        while (totalRequestCount > 3)
            co_await WaitFrame {};
        const auto answer = std::make_shared<HttpAnswer>();
        {
            struct Slot { // counts the request, until its end or a fault
                QueltoHttpHelper& helper;
                explicit Slot(QueltoHttpHelper& helper) : helper(helper) { helper.UseRequestCount(); }
                ~Slot() { helper.RecycleRequestCount(); }
            } const slot(*this);
            co_await fetch(request, this, answer);
            co_await WaitFrame {};
        }
        callback(answer->fault.isEmpty() && answer->status == 200 ? textOf(*answer) : QString());
    });
}

Steps QueltoHttpHelper::GetRequest(QString url, Texts get, Answered callback)
{
    if (!get.isEmpty())
        url += '?' + QString::fromLatin1(joined(get.asKeyValueRange()));
    const HttpRequest request { .url = url, .timeout = 0 };
    const auto answer = std::make_shared<HttpAnswer>();
    co_await fetch(request, this, answer);
    if (callback)
        callback(answer->isGood() ? textOf(*answer) : QString());
}

void QueltoHttpHelper::PostForm(
    const QString& url, const Fields& fields, std::function<void(const HttpAnswer&)> callback)
{
    sendRequest(
        { .url = url, .method = HttpRequest::Post, .body = joined(fields), .contentType = formType, .timeout = 0 },
        this, std::move(callback));
}
}
