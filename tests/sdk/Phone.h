// A phone's side that writes down what it is asked, and answers what the test says.
#pragma once
#include "native/NativeSide.h"
#include "sdk/bridge/BraxoSdk_Android.h"
#include "tests/support/Game.h"

struct AskedPhone : NativeSide {
    QVariant CallStatic(const QString& method, const QVariantList& arguments) override
    {
        QStringList texts;
        for (const QVariant& argument : arguments)
            texts << Text(argument);
        // Written down before the failure, so a call that throws is in the list too.
        asked << method + "(" + texts.join(", ") + ")";
        if (fails)
            throw std::runtime_error("the phone is wet");
        // One answer for whichever method is called, until the test sets another.
        return answer;
    }
    bool SyncSaves() override { return true; }

    // As it would stand in Java: 'a', 1, 1L, 1.5f, true, null.
    static QString Text(const QVariant& value)
    {
        // The suffixes keep argument types apart: passing a long where Java expects an int would
        // otherwise look the same in the list.
        switch (value.typeId()) {
        case QMetaType::QString:
            return value.toString().isNull() ? "null" : "'" + value.toString() + "'";
        case QMetaType::Int:
        case QMetaType::Bool:
            return value.toString();
        case QMetaType::LongLong:
            return value.toString() + "L";
        case QMetaType::Float:
            return value.toString() + "f";
        case QMetaType::Double:
            return value.toString() + "d";
        default:
            return value.typeName();
        }
    }

    QStringList asked;
    QVariant answer;
    bool fails = false;
};

struct PhoneTest : GameTest {
    PhoneTest() { SetNativeSide(&phone); }
    // `phone` is a member and dies right after this, so it must no longer be set as the native
    // side.
    ~PhoneTest() { SetNativeSide(nullptr); }
    void connect()
    {
        single<Quelto::BraxoSdk_Android>().CreateBridge();
        // Drops whatever creating the bridge asked for, so that tests count from zero.
        phone.asked.clear();
    }

    AskedPhone phone;
};
