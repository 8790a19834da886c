// A game on a phone that saves, and that can begin anew with what was saved. There is a second phone on the same cloud:
//
//   struct Copy : SavedGameTest {};
//   TEST_F(Copy, IsThereOnANewPhone)
//   {
//       …                            the game plays and writes to the cloud
//       pickUp(1);                   the game ends here, and begins on the other phone
//       pickUp(0);                   the game goes on here as it was left
//       otherPhone().CallStatic(…)   the other phone does something without a game: sign in there first
//       phone().cloud.Set("documents", user + "/messages", …)   as the server would; see native/CloudStore.h
//       phone().settings.Set("cloudCalls", Json::parse(R"({"readFirestore player_data":"fail"})")) see native/Cloud.cpp
//       kill();                      what the phone hasn't saved is lost; what the cloud has done is not
//   }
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
    void kill() // begins anew without what hasn't landed yet
    {
        QTemporaryDir left;
        for (const QString& file : QDir(folder().path()).entryList(QDir::Files))
            QFile::copy(folder().filePath(file), left.filePath(file));
        end();
        m_phone.reset();
        folder().swap(left);
        begin();
    }

    void pickUp(int which) // 0 or 1
    {
        end();
        m_phone.reset();
        m_held = which;
        begin();
    }
    LocalNative& otherPhone()
    {
        if (!m_other)
            m_other.emplace(m_folders[1 - m_held].path(), m_cloud.path())
                .settings.Set("town", "none");
        return *m_other;
    }

    QByteArray reports() const // one line each: errors, events, …
    {
        QFile file(m_folders[m_held].filePath("reports.log"));
        return file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
    }

private:
    QTemporaryDir& folder() { return m_folders[m_held]; }
    void end() // the phone's side stays: the game saves while it ends
    {
        m_other.reset();
        endGame();
    }
    void begin()
    {
        m_phone.reset(); // only one phone can use the file at a time
        m_phone.emplace(folder().path(), m_cloud.path());
        m_phone->settings.Set("town", "none"); // the townsfolk's teams would join in
        SetNativeSide(&*m_phone);
        single<Quelto::BraxoSdk_Android>().CreateBridge();
    }

    QTemporaryDir m_folders[2], m_cloud;
    int m_held = 0;
    std::optional<LocalNative> m_phone, m_other;
};
