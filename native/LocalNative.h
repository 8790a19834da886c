// The stand-in for the phone on a desktop. Real software, not a mock: it keeps its state over restarts in one folder.
//   store.sqlite    saved values
//   settings.json   what a developer may change: remote values and answers; read again when it changes
//   reports.log     everything the game reported, one JSON line each
#pragma once
#include "engine/Store.h"
#include "native/NativeSide.h"

class LocalNative : public NativeSide {
public:
    explicit LocalNative(const QString& folder);
    QVariant CallStatic(const QString& method, const QVariantList& arguments) override;
    void SendCallback(const QString& name, const QString& text); // arrives with the next frame

private:
    Store m_store;
};
