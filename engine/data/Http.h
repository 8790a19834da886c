// Requests to web servers. The answer comes with a later frame, never inside the call; none once the host is gone.
#pragma once
#include <QByteArray>
#include <QHash>
#include <QString>
#include <functional>

struct HttpRequest {
    QString url; // http or https; anything else is a fault
    enum Method { Get, Head, Post } method = Get;
    QByteArray body, contentType; // of a Post
    double timeout = 30;          // seconds of the frame loop's unscaled time, for all of it; 0: none
    qint64 largest = 64'000'000;  // bytes; a longer answer is a fault
};

struct HttpAnswer {
    QString fault; // "no answer within 20 s"; empty: the server answered, whatever its status
    int status = 0;
    QByteArray body;
    QHash<QByteArray, QByteArray> headers; // names in lower case
    bool isGood() const { return fault.isEmpty() && status >= 200 && status < 300; }
    QString whyNot() const { return fault.isEmpty() ? QString("status %1").arg(status) : fault; } // of one that isn't
};

void sendRequest(const HttpRequest& request, QObject* host, std::function<void(const HttpAnswer&)> answered);

void openNetwork(); // else the first request does it, and holds up its frame
