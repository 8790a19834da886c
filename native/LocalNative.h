// The stand-in for the phone on a desktop. Real software, not a mock: it keeps its state over restarts in one folder.
//   store.sqlite    saved values, and what the phone keeps itself: purchases, who is signed in
//   cloud.sqlite    the cloud, unless it has a folder of its own, which several phones may share: see CloudStore.h
//   settings.json   what a developer may change while the game runs
//   reports.log     everything the game reported, one JSON line each; the lines before them in reports.old.log
// Its methods come in families, one file each in native/services/: see NativeFamily.h.
#pragma once
#include "engine/data/Json.h"
#include "engine/data/Store.h"
#include "native/CloudStore.h"
#include "native/NativeSettings.h"
#include "native/NativeSide.h"
#include "native/PhoneScreen.h"
#include <QHash>
#include <QObject>
#include <QQueue>
#include <QSet>

class LocalNative : public NativeSide {
public:
    explicit LocalNative(const QString& folder, const QString& cloudFolder = {}); // both folders must exist
    QVariant CallStatic(const QString& method, const QVariantList& arguments) override;
    bool SyncSaves() override { return store.sync(); }
    void CloseSaves() override
    {
        store.land();
        m_closed.emplace(store);
    }
    void ReplaceSaves(const Stays& stays, const std::function<void()>& write) override;
    void BringSavesBack() override;
    void ForgetSavesBefore() override;

    void SendCallback(const QString& name, const QString& text); // arrives with the next frame, in the order sent
    void Report(const QString& kind, const Json& values);

    Store store;
    CloudStore cloud;
    NativeSettings settings;
    PhoneScreen* screen = nullptr; // null: nobody is looking
    Signal<> started;              // the game is up and hears callbacks
    QObject host;                  // sequences and delayed answers of the phone end with it

    using Call = std::function<bool(const QVariantList& given, QVariant& answer)>; // false: `given` doesn't fit
    static void AddFamily(std::vector<NativeSetting> settings, std::function<void(LocalNative&)> addMethods);
    void AddMethod(const QString& name, Call call) { m_methods[name].push_back(std::move(call)); }

private:
    std::optional<Store::Batch> m_closed; // since CloseSaves; never committed, so what is saved later is lost
    const QString m_reports;
    QHash<QString, std::vector<Call>> m_methods;
    QSet<QString> m_unknown; // methods that were asked for in vain, each logged once
    QQueue<std::pair<QString, QString>> m_callbacks;
    bool m_reportFailed = false; // complained of once
};
