#include "tests/support/Game.h"
#include "app/drive/Hand.h"
#include "engine/run/Clock.h"
#include "engine/wiring/Single.h"
#include "game/seasons/boards/FestivalSystem.h"
#include <QCoreApplication>
#include <QDir>

Game::Game()
{
    // Earlier than the dates that tests set: a clock that is turned back is a case of its own.
    setClocks("2026-01-05T08:00:00Z");
    using L = MergeLevelType;
    // The festivals that tests go to, whatever days the next ones get.
    FestivalSystem::firstDays = { { L::christmas, { 2026, 12, 20 } }, { L::newYear, { 2027, 1, 27 } },
        { L::lover, { 2027, 2, 11 } }, { L::halloween, { 2027, 10, 20 } }, { L::thanksgiving, { 2027, 11, 20 } } };
    stage().window.show();
    QCoreApplication::processEvents();
}

Game::~Game()
{
    loop().clear();
    renewSingles();
}

void Game::setClocks(const QString& time) { setClocks(timeFrom(time).toMSecsSinceEpoch()); }

void Game::setClocks(qint64 ms)
{
    clocks().device.set(ms);
    clocks().server.set(ms);
}

void Game::endGame()
{
    const qint64 device = clocks().device.now(), server = clocks().server.now();
    loop().clear();
    renewSingles();
    clocks().device.set(device);
    clocks().server.set(server);
}

QQuickItem* Game::fromText(const QByteArray& qml)
{
    catalogue(); // brings the folder of templates
    auto* component = new QQmlComponent(&stage().templates, &stage().templates);
    component->setData("import QtQuick\nimport Vantorel\nimport \".\"\n" + qml, QUrl("qrc:/templates/test.qml"));
    return instantiate(*component, stage().canvas);
}

void Game::press(QPointF canvas) { PressAt(canvas); }

void Game::moveTo(QPointF canvas)
{
    MoveTo(canvas);
    loop().tick(1 / 60.);
}

void Game::release(QPointF canvas) { ReleaseAt(canvas); }

void Game::click(QPointF canvas)
{
    press(canvas);
    release(canvas);
}

QPointF Game::centerOf(const QQuickItem* item) const
{
    return item->mapToItem(stage().canvas, item->boundingRect().center());
}

void Game::click(const QQuickItem* item) { click(centerOf(item)); }

void Game::tapOnAndOn(QPointF canvas, double aSecond)
{
    for (int taps = 0; taps < 10 * aSecond; ++taps) {
        click(canvas);
        run(1 / aSecond);
        picture(); // drawing lays out the rows
    }
}

void Game::drag(QPointF from, QPointF to, int moves) { Drag(from, to, moves); }

QImage Game::picture(const QString& name)
{
    const QImage image = Photograph();
    if (!name.isEmpty()) {
        const QString folder = QCoreApplication::applicationDirPath() + "/pictures";
        QDir().mkpath(folder);
        constexpr int quick = 80; // packs less, which saves more time than all the rest takes
        image.save(folder + "/" + name + ".png", nullptr, quick);
    }
    return image;
}
