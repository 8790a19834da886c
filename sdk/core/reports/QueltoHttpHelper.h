// Plain requests to web services, four at a time. No feature uses them yet.
// Whatever goes wrong, the callback gets a null text.
#pragma once
#include "engine/run/Steps.h"
#include <QMap>
#include <QObject>

struct HttpAnswer;

namespace Quelto {
class QueltoHttpHelper : public QObject {
public:
    using Texts = QMap<QString, QString>;
    using Fields = QList<std::pair<QString, QString>>; // sent in this order
    using Answered = std::function<void(const QString& text)>;

    static QueltoHttpHelper& Instance();

    // Posts `param` as a form, with the bytes as its file; without `param` it just gets the page.
    void MakeRequest(const QString& url, Answered callback, const Texts& param = {}, const QByteArray& binaryData = {},
        int timeoutSecond = 30);
    // These two are not counted, and wait as long as it takes. The second one tells what went wrong.
    Steps GetRequest(QString url, Texts get, Answered callback);
    void PostForm(const QString& url, const Fields& fields, std::function<void(const HttpAnswer&)> callback);

    int GetCurTotalRequestCount() const { return totalRequestCount; }
    void UseRequestCount() { ++totalRequestCount; }
    void RecycleRequestCount() { totalRequestCount = std::max(0, totalRequestCount - 1); }

private:
    int totalRequestCount = 0;
};
}
