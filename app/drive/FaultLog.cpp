/*
 * Puts a handler before Qt's own, which stores faults in the innermost living FaultLog and passes
 * every message on. Logs may nest, each restoring the one around it, so they must end in reverse
 * order.
 */
#include "app/drive/FaultLog.h"
#include <QCoreApplication>
#include <QThread>

static FaultLog* listening = nullptr;
static QtMessageHandler print = nullptr;

static void note(QtMsgType type, const QMessageLogContext& context, const QString& text)
{
    const bool isFault = type != QtDebugMsg && type != QtInfoMsg;
    // The list has no lock, so only the main thread may add to it.
    if (isFault && listening && listening->lines.size() < 1000 && QThread::currentThread() == qApp->thread())
        listening->lines << text;
    print(type, context, text);
}

FaultLog::FaultLog() : m_outer(std::exchange(listening, this)), m_before(qInstallMessageHandler(note))
{
    // Inside another log the handler before is note itself; kept as print, it would call itself
    // without end.
    if (m_before != note)
        print = m_before;
}

FaultLog::~FaultLog()
{
    listening = m_outer;
    qInstallMessageHandler(m_before);
}
