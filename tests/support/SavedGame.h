// A game on a phone that saves, and that can begin anew with what was saved.
#pragma once
#include "native/LocalNative.h"
#include "sdk/bridge/BraxoSdk_Android.h"
#include "tests/support/Game.h"
#include <QDir>
#include <QTemporaryDir>

struct SavedGameTest : GameTest {
    SavedGameTest() { begin(); }
    ~SavedGameTest() override
    {
        end();
        SetNativeSide(nullptr);
    }

    void restart()
    {
        end();
        begin();
    }

    LocalNative& phone() { return *m_phone; }
    void kill() // and begin anew: what hasn't landed is lost
    {
        QTemporaryDir left;
        for (const QString& file : QDir(m_folder.path()).entryList(QDir::Files))
            QFile::copy(m_folder.filePath(file), left.filePath(file));
        end();
        m_phone.reset();
        m_folder.swap(left);
        begin();
    }

    QByteArray reports() const // one line each: errors, events, …
    {
        QFile file(m_folder.filePath("reports.log"));
        return file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
    }

private:
    static void end() // while the phone's side is still there for what is saved last
    {
        loop().clear();
        renewSingles();
    }
    void begin()
    {
        m_phone.reset(); // one at a time has the file
        m_phone.emplace(m_folder.path());
        SetNativeSide(&*m_phone);
        single<Quelto::BraxoSdk_Android>().CreateBridge();
    }

    QTemporaryDir m_folder;
    std::optional<LocalNative> m_phone;
};
