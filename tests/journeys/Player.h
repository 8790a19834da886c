// Plays the real program, as a child process that can be killed at any moment and started again on the same data.
//
//   Player player;
//   player.touch("UIPanel_Shop/close"); player.wait(1); player.kill(); player.start();
//
// A command that the program refuses, or an end of the program that nobody asked for, fails the test.
#pragma once
#include "engine/data/Json.h"
#include <QDateTime>
#include <QProcess>
#include <QTemporaryDir>

class Player {
public:
    static constexpr int patience = 600'000; // ms; only a program that hangs takes so long, even on a busy machine

    // `checker` runs the program, like valgrind.
    explicit Player(const QStringList& checker = {}, const QStringList& options = {})
        : m_checker(checker), m_options(options)
    {
        start();
    }
    ~Player() { kill(); }

    void start();
    void kill();                            // at once, as a phone does
    void changePhone();                     // the next start is on a new phone, with nothing on it
    void quit();                            // ends the program as the player does, and expects a clean end
    void terminate();                       // as a system that shuts down does, with a clean end
    void hangUp();                          // closes the program's input, and expects a clean end
    QString clock = "2026-03-01T10:00:00Z"; // when the next start begins
    qint64 ahead = 0;                       // seconds by which the phone's own clock is wrong
    void setClock(const QDateTime& now);    // changes the time while the program runs
    QString server;                         // where the next start looks for newer content

    Json command(const QString& line);    // gives the program's answer
    QString refused(const QString& line); // what the program says against a faulty command
    void send(const QString& line) { m_program.write(line.toUtf8() + '\n'); }
    Json answer(); // the next answer to what was sent; null: the program has ended

    // Goes from the start to the menu, past the film and the first board. isTaught: the first lessons are known.
    void comeHome(bool isTaught = true);
    void touch(const QString& place) { command("touch " + place); }
    void wait(double seconds)
    {
        command("wait " + QString::number(seconds * patienceLeft));
        waited += std::max(seconds * patienceLeft, 1 / 60.); // one frame at least
    }
    double waited = 0;       // seconds since the last start
    double patienceLeft = 1; // less than 1: touches the next thing while the last one still moves
    QDateTime now() const    // the program's time, if its clock is right
    {
        return QDateTime::fromString(clock, Qt::ISODate).addMSecs(qint64(1000 * waited));
    }
    void picture(const QString& name); // build/pictures/<name>.png
    Json state() { return command("state"); }
    bool sees(std::string_view name);                       // part of an item's path
    Json ask(const QString& method, Json::Array arguments); // calls the phone's side

    QString file(const QString& name) const { return m_data->filePath(name); } // in the program's data folder
    double memory(const QString& kind = "RssAnon") const; // MB of the program's own; "RssFile": shared with others
    void note(const QString& what) const;                 // with DIARY=1 in the environment all that happens is printed

private:
    void expectEnd();

    const QStringList m_checker, m_options;
    std::unique_ptr<QTemporaryDir> m_data = std::make_unique<QTemporaryDir>();
    QProcess m_program;
};
