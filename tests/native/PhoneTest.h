// A phone of its own for each test, and everything that it called back.
#pragma once
#include "native/LocalNative.h"
#include "tests/support/Game.h"
#include <QTemporaryDir>

struct PhoneTest : GameTest {
    QTemporaryDir folder;
    std::optional<LocalNative> phone { folder.path() };
    QStringList heard; // like "onPaymentCanceled 5"

    PhoneTest() { set("town", "none"); }

    QVariant call(const char* method, const QVariantList& arguments = {})
    {
        return phone->CallStatic(method, arguments);
    }
    void restart() // the file has one owner at a time
    {
        phone.reset();
        phone.emplace(folder.path());
        set("town", "none");
    }
    void listen()
    {
        phone->callback = [this](const QString& name, const QString& text) { heard << (name + ' ' + text).trimmed(); };
    }
    void set(const char* setting, Json value)
    {
        EXPECT_TRUE(phone->settings.Set(setting, std::move(value))) << setting;
    }

    QStringList answers(double seconds = .1) // what came since the last time
    {
        if (!phone->callback)
            listen();
        run(seconds);
        return std::exchange(heard, {});
    }
    QStringList answersTo(const char* method, const QVariantList& arguments = {})
    {
        call(method, arguments);
        EXPECT_EQ(heard, QStringList()) << method << " answered inside the call";
        return answers();
    }
    QByteArray read(const QString& name)
    {
        QFile file(folder.filePath(name));
        return file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
    }
};
