// The phone's side as the game sees it: a method by name with typed arguments and a typed result. Answers that take
// time come back later, never inside the call, as a named callback with one text.
#pragma once
#include <QString>
#include <QVariant>
#include <functional>

class NativeSide {
public:
    virtual ~NativeSide() = default;
    virtual QVariant CallStatic(const QString& method, const QVariantList& arguments) = 0;
    std::function<void(const QString& name, const QString& text)> callback;

    // What `save` writes through CallStatic lands whole or not at all; false: nothing of it did. No pair of methods,
    // because a batch that is begun and never ended would swallow every later save.
    virtual bool SaveTogether(const std::function<void()>& save) = 0;
    virtual bool SyncSaves() = 0; // after a purchase: what was saved survives a power cut too
};

// The program sets it as its first deed. None: the game runs on neutral answers.
NativeSide* TheNativeSide();
void SetNativeSide(NativeSide* side);
