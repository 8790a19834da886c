#include "tests/support/Game.h"
#include "engine/Single.h"
#include <QCoreApplication>
#include <QDir>
#include <QMouseEvent>

static QStringList* listener = nullptr;
static QtMessageHandler before = nullptr;

static void listen(QtMsgType type, const QMessageLogContext& context, const QString& text)
{
    if (listener && type != QtDebugMsg && type != QtInfoMsg)
        *listener << text;
    before(type, context, text);
}

GameTest::GameTest()
{
    listener = &logged;
    before = qInstallMessageHandler(listen);
    stage().window.show();
    QCoreApplication::processEvents();
}

GameTest::~GameTest()
{
    loop().clear();
    renewSingles();
    qInstallMessageHandler(nullptr);
    listener = nullptr;
}

QQuickItem* GameTest::fromText(const QByteArray& qml)
{
    auto* component = new QQmlComponent(&stage().templates, &stage().templates);
    component->setData("import QtQuick\nimport Vantorel\n" + qml, QUrl("qrc:/templates/test.qml"));
    return instantiate(*component, stage().canvas);
}

static void send(QEvent::Type type, QPointF canvas)
{
    auto& window = stage().window;
    const QPointF point = stage().canvas->mapToScene(canvas);
    const auto button = type == QEvent::MouseMove ? Qt::NoButton : Qt::LeftButton;
    const auto held = type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton;
    QMouseEvent event(type, point, window.mapToGlobal(point), button, held, Qt::NoModifier);
    event.setTimestamp(quint64(loop().unscaledTime * 1000) + 1);
    QCoreApplication::sendEvent(&window, &event);
}

void GameTest::press(QPointF canvas) { send(QEvent::MouseButtonPress, canvas); }

void GameTest::moveTo(QPointF canvas)
{
    send(QEvent::MouseMove, canvas);
    loop().tick(1 / 60.);
}

void GameTest::release(QPointF canvas) { send(QEvent::MouseButtonRelease, canvas); }

void GameTest::click(QPointF canvas)
{
    press(canvas);
    release(canvas);
}

QPointF GameTest::centerOf(const QQuickItem* item) const
{
    return item->mapToItem(stage().canvas, item->boundingRect().center());
}

void GameTest::click(const QQuickItem* item) { click(centerOf(item)); }

void GameTest::drag(QPointF from, QPointF to, int moves)
{
    press(from);
    for (int i = 1; i <= moves; ++i)
        moveTo(from + (to - from) * i / moves);
    release(to);
}

QImage GameTest::picture(const QString& name)
{
    stage().window.grabWindow(); // layers are missing from the first one
    const QImage image = stage().window.grabWindow();
    if (!name.isEmpty()) {
        const QString folder = QCoreApplication::applicationDirPath() + "/pictures";
        QDir().mkpath(folder);
        image.save(folder + "/" + name + ".png");
    }
    return image;
}
