// What every test plays with: one window, touches on the canvas, and a fresh game for each test. It begins on a Monday
// in January, whatever the calendar says.
//
//   struct Shop : GameTest {};
//   TEST_F(Shop, ClosesByTouch) { auto* panel = open("UIPanel_Shop"); click(findItem(panel, "close")); run(1); … }
//
// A bench has no fixture: it makes a Game of its own.
#pragma once
#include "app/drive/FaultLog.h"
#include "engine/data/Catalogue.h"
#include "engine/run/Loop.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Stage.h"
#include <QImage>
#include <gtest/gtest.h>

// A failed check shows the text itself, not a list of its letters.
inline void PrintTo(const QString& text, std::ostream* to) { *to << '"' << text.toStdString() << '"'; }

class Game {
public:
    Game();
    ~Game();

    QQuickItem* open(const QString& templateAddress) { return catalogue().make(templateAddress, stage().canvas); }
    template <class T> T* open(const QString& address) { return qobject_cast<T*>(open(address)); }
    QQuickItem* fromText(const QByteArray& qml); // a template written in the test, with the three usual imports

    void press(QPointF canvas);
    void moveTo(QPointF canvas); // takes a frame
    void release(QPointF canvas);
    void click(QPointF canvas);
    void click(const QQuickItem* item);              // at its centre
    void tapOnAndOn(QPointF canvas, double aSecond); // so many taps a second, for ten seconds
    void drag(QPointF from, QPointF to, int moves = 10);
    QPointF centerOf(const QQuickItem* item) const; // on the canvas
    void run(double seconds) { loop().run(seconds); }
    static void setClocks(const QString& time); // the phone's and the server's, like 2026-03-01T10:00:00Z
    static void setClocks(qint64 ms);

    QImage picture(const QString& name = {}); // what the window shows; with a name, saved as build/pictures/<name>.png

protected:
    static void endGame(); // as if the program had ended: what is in memory goes, and the clocks go on

private:
    FaultLog m_log;

public:
    QStringList& logged = m_log.lines; // every warning since the test began
};

class GameTest : public testing::Test, protected Game {};
