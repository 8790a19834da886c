// Requests to web servers. The answer comes with a later frame, never inside the call; none once the host is gone.
#pragma once
#include <QByteArray>
#include <QHash>
#include <QString>
#include <functional>

struct HttpRequest {
    QString url; // http or https; anything else is a fault
    enum Method { Get, Head, Post } method = Get;
    QByteArray body, contentType; // for a Post
    double timeout = 30;          // seconds of the frame loop's unscaled time for the whole answer; 0: no limit
    qint64 largest = 64'000'000;  // bytes; a longer answer is a fault
};

struct HttpAnswer {
    QString fault; // "no answer within 20 s"; empty: the server answered, whatever its status
    int status = 0;
    QByteArray body;
    QHash<QByteArray, QByteArray> headers; // names in lower case
    bool isGood() const { return fault.isEmpty() && status >= 200 && status < 300; }
    QString whyNot() const { return fault.isEmpty() ? QString("status %1").arg(status) : fault; } // for a bad answer
};

void sendRequest(const HttpRequest& request, QObject* host, std::function<void(const HttpAnswer&)> answered);

void openNetwork(); // called ahead, or the first request would do this, and hold up its frame
