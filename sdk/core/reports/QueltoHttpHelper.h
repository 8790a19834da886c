// Plain requests to web services, four at a time. Whatever goes wrong, the callback gets a null text.
#pragma once
#include "engine/Steps.h"
#include <QMap>
#include <QObject>

namespace Quelto {
class QueltoHttpHelper : public QObject {
public:
    using Texts = QMap<QString, QString>;
    using Answered = std::function<void(const QString& text)>;

    static QueltoHttpHelper& Instance();
    static QByteArray Form(const Texts& texts); // a=1&b=2

    // Posts `param` as a form, with the bytes as its file; without `param` it just gets the page.
    void MakeRequest(const QString& url, Answered callback, const Texts& param = {}, const QByteArray& binaryData = {},
        int timeoutSecond = 30);
    Steps GetRequest(QString url, Texts get, Answered callback); // not counted, and waits as long as it takes

    int GetCurTotalRequestCount() const { return totalRequestCount; }
    void UseRequestCount() { ++totalRequestCount; }
    void RecycleRequestCount() { totalRequestCount = std::max(0, totalRequestCount - 1); }

private:
    int totalRequestCount = 0;
};
}
