#include "app/drive/Drive.h"
#include "app/drive/DriveCommand.h"
#include "app/start/Start.h"
#include "engine/run/Loop.h"
#include "engine/scene/Stage.h"
#include "native/LocalNative.h"
#include <QCoreApplication>
#include <cstdio>
#include <unistd.h>

void Drive::Listen()
{
    stage().window.installEventFilter(&m_curtain);
    m_input.emplace(STDIN_FILENO, QSocketNotifier::Read);
    QObject::connect(&*m_input, &QSocketNotifier::activated, [this] { Read(); });
}

Json Drive::Answer(const QString& line)
{
    const QString name = line.trimmed().section(' ', 0, 0);
    try {
        const auto command = DriveCommand::All().find(name);
        if (command == DriveCommand::All().end())
            throw DriveFault("unknown command '" + name + "', try help");
        DriveWords words(line.trimmed().mid(name.size()));
        QCoreApplication::processEvents(); // the window system may have something to say first
        if (std::exchange(m_settledIn, loop().frame) != loop().frame)
            DrawFrame(); // drawing settles lists and layouts
        if (name != "state")
            frames.command = line;
        const Json answer = command->second->run(*this, words);
        if (answer.object().empty()) // no answer: the command did something, so the next one draws first
            m_settledIn = {};
        return answer;
    } catch (const std::exception& fault) {
        return Json::Object { { "error", fault.what() } };
    }
}

void Drive::Read()
{
    m_input->setEnabled(false); // a command may let events through, and mustn't meet the next command
    char bytes[4096];
    const auto count = ::read(STDIN_FILENO, bytes, sizeof bytes);
    m_unread.append(bytes, std::max<qsizetype>(count, 0));
    for (qsizetype end; !ended && !IsBeginningAnew() && (end = m_unread.indexOf('\n')) >= 0;
         m_unread.remove(0, end + 1))
        Say(m_unread.left(end));
    if (IsBeginningAnew()) // the next commands are for the new game's Drive
        return;
    if (count <= 0 && !ended) {
        if (!m_unread.isEmpty())
            Say(m_unread);
        ended = true;
    }
    m_input->setEnabled(!ended);
    if (ended)
        QCoreApplication::quit();
}

void Drive::Say(const QString& line)
{
    const Json answer = Answer(line);
    native.store.land(); // whoever hears the answer may end the program at once, so all is saved first
    std::puts(answer.write().c_str());
    std::fflush(stdout);
}
