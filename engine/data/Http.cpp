/*
 * Runs one web request per call of sendRequest and hands the answer to a callback from steps on
 * the frame loop. The shared Talk carries reply and answer: the steps wait until the reply has
 * finished or time is up, read() turns a finished one into an HttpAnswer, and the callback gets
 * that. When the last holder lets Talk go, an unfinished transfer is aborted.
 */
#include "engine/data/Http.h"
#include "engine/run/Loop.h"
#include "engine/wiring/Single.h"
#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <QSslConfiguration>

static QNetworkReply* send(const HttpRequest& request)
{
    auto& network = single<QNetworkAccessManager>();
    QNetworkRequest what { QUrl(request.url) };
    if (!request.contentType.isEmpty())
        what.setHeader(QNetworkRequest::ContentTypeHeader, request.contentType);
    switch (request.method) {
    case HttpRequest::Head:
        return network.head(what);
    case HttpRequest::Post:
        return network.post(what, request.body);
    default:
        return network.get(what);
    }
}

static HttpAnswer read(QNetworkReply& reply)
{
    HttpAnswer answer;
    answer.status = reply.attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
    // Of the replies that get here, only those over the size limit were aborted; one that ran out
    // of time is never read. Qt calls a 404 an error too, but it is an answer, so its fault stays
    // empty.
    if (reply.error() == QNetworkReply::OperationCanceledError)
        answer.fault = "the answer is too long";
    else if (reply.error() && answer.status < 400) // no answer at all, or one that broke off
        answer.fault = reply.errorString();
    answer.body = reply.readAll();
    for (const auto& [name, value] : reply.rawHeaderPairs())
        answer.headers[name.toLower()] = value;
    return answer;
}

void openNetwork() { QSslConfiguration::defaultConfiguration(); } // reads the certificates that the system trusts

void sendRequest(const HttpRequest& request, QObject* host, std::function<void(const HttpAnswer&)> answered)
{
    struct Talk {
        QPointer<QNetworkReply> reply;
        HttpAnswer answer;
        ~Talk()
        {
            if (reply) {
                // abort() emits finished() at once; disconnected first, the reply tells nobody
                // while Talk is going away.
                reply->disconnect();
                reply->abort();
                reply->deleteLater();
            }
        }
    };
    const auto talk = std::make_shared<Talk>();
    const QString scheme = QUrl(request.url).scheme();
    if (scheme == "http" || scheme == "https")
        talk->reply = send(request);
    else
        talk->answer.fault = "no web address: " + request.url;
    if (talk->reply)
        QObject::connect(talk->reply, &QNetworkReply::readyRead, talk->reply,
            [reply = talk->reply.data(), largest = request.largest] {
                // Nothing is read before the end, so this is the length of all that has come so
                // far.
                if (reply->bytesAvailable() > largest)
                    reply->abort();
            });

    // Taken before the steps start, so their first frame of waiting counts towards the timeout.
    const double begin = loop().unscaledTime;
    const auto run = loop().startSteps(host, [=]() -> Steps {
        Talk& now = *talk;
        const double end = request.timeout > 0 ? begin + request.timeout : HUGE_VAL;
        co_await WaitFrame {};
        if (now.reply) {
            co_await WaitUntil { [&now, end] { return now.reply->isFinished() || loop().unscaledTime > end; } };
            if (now.reply->isFinished())
                now.answer = read(*now.reply);
            else
                now.answer.fault = QString("no answer within %1 s").arg(request.timeout);
        }
        answered(now.answer);
    });
    run->outlivesHiding = true;
}
