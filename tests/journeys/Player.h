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
    static constexpr int patience = 600'000; // ms; only a program that hangs needs so long, however busy the machine

    explicit Player(const QStringList& checker = {}, const QStringList& options = {}) // runs it: valgrind, say
        : m_checker(checker), m_options(options)
    {
        start();
    }
    ~Player() { kill(); }

    void start();
    void kill();                            // at once, as a phone does
    void changePhone();                     // the next start is on a new one, with nothing on it
    void quit();                            // as the player does: expects a clean end
    void terminate();                       // as a system that shuts down does: expects the same
    void hangUp();                          // the end of its commands: expects the same
    QString clock = "2026-03-01T10:00:00Z"; // when the next start begins
    qint64 ahead = 0;                       // seconds by which the phone's own clock is wrong
    void setClock(const QDateTime& now);    // while the program runs
    QString server;                         // and where it looks for newer content

    Json command(const QString& line);    // its answer
    QString refused(const QString& line); // what the program says against a faulty command
    void send(const QString& line) { m_program.write(line.toUtf8() + '\n'); }
    Json answer(); // to what was sent; null: the program has ended

    // From the start to the menu: past film, first board and the lessons on the way.
    void comeHome(bool isTaught = true);
    void touch(const QString& place) { command("touch " + place); }
    void wait(double seconds)
    {
        command("wait " + QString::number(seconds * patienceLeft));
        waited += std::max(seconds * patienceLeft, 1 / 60.); // one frame at least
    }
    double waited = 0;       // since the last start
    double patienceLeft = 1; // less: he touches the next thing while the last one still moves
    QDateTime now() const    // where its clock is right
    {
        return QDateTime::fromString(clock, Qt::ISODate).addMSecs(qint64(1000 * waited));
    }
    void picture(const QString& name); // build/pictures/<name>.png
    Json state() { return command("state"); }
    bool sees(std::string_view name);                       // an item of that name, or below it
    Json ask(const QString& method, Json::Array arguments); // the phone's side

    QString file(const QString& name) const { return m_data->filePath(name); } // among the saved ones
    double memory(const QString& kind = "RssAnon") const; // what the program has for itself, in MB; RssFile: shared
    void note(const QString& what) const;                 // with DIARY=1 in the environment all that happens is printed

private:
    void expectEnd();

    const QStringList m_checker, m_options;
    std::unique_ptr<QTemporaryDir> m_data = std::make_unique<QTemporaryDir>();
    QProcess m_program;
};
