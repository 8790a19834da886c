/*
 * Runs the program as a child process and talks with it in lines: a command goes to its input, and
 * one line of JSON comes back for it. send() doesn't wait for that line, so a test may queue many
 * commands, but it must take their answers in order before it calls command() or refused(), which
 * would otherwise read an older one. A start uses the clock, server and ahead values set before it
 * and the same data folder, so kill() and start() go on with the same saved game.
 */
#include "tests/journeys/Player.h"
#include <QCoreApplication>
#include <QDir>
#include <gtest/gtest.h>

void Player::start()
{
    m_program.setProcessChannelMode(QProcess::ForwardedErrorChannel);
    // The first word becomes the program to run. With the checker "valgrind" that is valgrind, and
    // the path of the real program becomes its first argument; without a checker it is the real
    // program itself.
    QStringList words = m_checker;
    words << QCoreApplication::applicationDirPath() + "/vantorel"
          << "--drive"
          << "--data" << m_data->path() << "--clock" << clock;
    words << m_options;
    if (!server.isEmpty())
        words << "--server" << server;
    const QString program = words.takeFirst();
    m_program.start(program, words);
    ASSERT_TRUE(m_program.waitForStarted(patience));
    waited = 0;
    if (ahead)
        setClock(now());
}

void Player::setClock(const QDateTime& now)
{
    clock = now.toString(Qt::ISODate);
    // now() adds the waited seconds to the clock, so seconds from before the change would be
    // counted on top of the new time.
    waited = 0;
    // The phone's own time goes first, the real one second: with ahead at 3600 and 10:00 as the
    // real time, the phone shows 11:00.
    command("clock " + now.addSecs(ahead).toString(Qt::ISODate) + ' ' + clock);
}

void Player::kill()
{
    // True means that the program ended while nobody asked for it. After quit() the end is already
    // known and this gives false, so the kill() in the destructor adds no failure.
    if (m_program.waitForFinished(0))
        ADD_FAILURE() << "the program had ended by itself, with " << m_program.exitCode();
    m_program.kill();
    m_program.waitForFinished(patience);
}

void Player::changePhone()
{
    kill();
    m_data = std::make_unique<QTemporaryDir>();
}

void Player::quit()
{
    send("quit");
    hangUp();
}

void Player::terminate()
{
    m_program.terminate();
    expectEnd();
}

void Player::hangUp()
{
    m_program.closeWriteChannel();
    expectEnd();
}

void Player::expectEnd()
{
    EXPECT_TRUE(m_program.waitForFinished(patience));
    EXPECT_EQ(m_program.exitStatus(), QProcess::NormalExit);
    EXPECT_EQ(m_program.exitCode(), 0);
}

double Player::memory(const QString& kind) const
{
    QFile status(QString("/proc/%1/status").arg(m_program.processId()));
    EXPECT_TRUE(status.open(QIODevice::ReadOnly));
    const QString all = status.readAll();
    return all.section(kind + ':', 1).section("kB", 0, 0).toDouble() / 1024;
}

void Player::note(const QString& what) const
{
    static const bool isWanted = qEnvironmentVariableIsSet("DIARY");
    if (isWanted)
        std::printf("%7.1f %s\n", waited, qPrintable(what));
}

Json Player::answer()
{
    while (!m_program.canReadLine())
        if (!m_program.waitForReadyRead(patience))
            return {};
    return Json::parse(m_program.readLine().toStdString());
}

Json Player::command(const QString& line)
{
    send(line);
    const Json said = answer();
    note(line);
    EXPECT_TRUE(said.isObject() && !said.find("error")) << qPrintable(line) << ": " << said.write();
    return said;
}

QString Player::refused(const QString& line)
{
    send(line);
    const QString error = answer()["error"].toQString();
    if (error.isEmpty())
        note(line);
    return error;
}

static bool shows(const Json& state, std::string_view name)
{
    return std::ranges::any_of(state["items"].array(),
        [&](const Json& item) { return item["path"].toText().find(name) != std::string::npos; });
}

bool Player::sees(std::string_view name) { return shows(state(), name); }

void Player::comeHome(bool isTaught)
{
    if (isTaught)
        for (const char* lesson : { "Tutorial_YurnGuide", "Tutorial_YurnStarChest1", "Tutorial_YurnLevelChest1" })
            ask("mmSetBoolValue", { lesson, true });
    // At most 100 looks, half a second apart. If the menu never shows, this returns without a
    // failure, and the test's next step has to notice it.
    for (int tries = 0; tries < 100; ++tries) {
        const Json now = state();
        const bool hasCome = !shows(now, "UIPanel_Loading") && !shows(now, "curtain");
        if (hasCome && shows(now, "UI_MainMenu"))
            return;
        if (shows(now, "IntroFilm"))
            touch("IntroFilm"); // a tap ends the film
        else if (hasCome && shows(now, "UIPanel_Merge"))
            touch("UIPanel_Merge/home");
        wait(.5);
    }
}

void Player::picture(const QString& name)
{
    const QDir folder(QCoreApplication::applicationDirPath() + "/pictures");
    folder.mkpath(".");
    command("picture " + folder.filePath(name + ".png"));
}

Json Player::ask(const QString& method, Json::Array arguments)
{
    return command("ask " + method + ' ' + QString::fromStdString(Json(std::move(arguments)).write()))["answer"];
}
