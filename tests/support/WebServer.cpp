#include "tests/support/WebServer.h"
#include "engine/run/Loop.h"
#include <QCoreApplication>
#include <QElapsedTimer>
#include <QTcpSocket>

WebServer::WebServer()
{
    listen(QHostAddress::LocalHost);
    connect(this, &QTcpServer::newConnection, this, [this] {
        while (auto* socket = nextPendingConnection())
            connect(socket, &QTcpSocket::readyRead, this, [this, socket] { talk(socket); });
    });
}

QString WebServer::address(const QString& path) const
{
    return QString("http://127.0.0.1:%1%2").arg(serverPort()).arg(path);
}

void WebServer::talk(QTcpSocket* socket)
{
    const QByteArray text = socket->peek(socket->bytesAvailable());
    const auto end = text.indexOf("\r\n\r\n");
    if (end < 0)
        return;
    auto lines = text.left(end).split('\n');
    const auto first = lines.takeFirst().split(' ');
    Asked question { first.value(0), first.value(1) };
    for (const auto& line : lines)
        question.headers[line.left(line.indexOf(':')).toLower()] = line.mid(line.indexOf(':') + 1).trimmed();
    const auto length = question.headers.value("content-length").toLongLong();
    if (text.size() < end + 4 + length)
        return;
    question.body = text.mid(end + 4, length);
    socket->readAll();
    asked << question;

    const Answer said = answer(question);
    if (said.never)
        return;
    QByteArray head = "HTTP/1.1 " + QByteArray::number(said.status)
        + " x\r\nConnection: close\r\nContent-Length: " + QByteArray::number(said.body.size()) + "\r\n";
    for (const auto& header : said.headers)
        head += header + "\r\n";
    socket->write(head + "\r\n" + (question.method == "HEAD" ? QByteArray() : said.body));
    socket->disconnectFromHost();
}

bool waitFor(const std::function<bool()>& isSo)
{
    QElapsedTimer since;
    since.start();
    for (double before = 0, now = 0; !isSo() && now < 5; before = now) {
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents | QEventLoop::AllEvents, 5);
        now = since.nsecsElapsed() / 1e9;
        loop().tick(now - before); // the time that it really took, or a busy machine would run into time limits
    }
    return isSo();
}
