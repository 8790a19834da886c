// A web server for tests, in the test's own process: it answers as it is told, and remembers what it was asked.
#pragma once
#include <QTcpServer>
#include <functional>

class WebServer : public QTcpServer {
public:
    struct Asked {
        QByteArray method, path, body;         // the path with its query
        QHash<QByteArray, QByteArray> headers; // names in lower case
    };
    struct Answer {
        int status = 200;
        QByteArray body;
        QList<QByteArray> headers; // "ETag: \"5\""
        bool never = false;        // the server hangs
    };
    WebServer();
    QString address(const QString& path = "/") const; // http://127.0.0.1:PORT/…

    std::function<Answer(const Asked&)> answer = [](const Asked&) { return Answer { 404 }; };
    QList<Asked> asked;

private:
    void talk(QTcpSocket* socket);
};

// Lets frames pass until `isSo` gives true, or five real seconds are over: the network doesn't follow the game's clock.
bool waitFor(const std::function<bool()>& isSo);
