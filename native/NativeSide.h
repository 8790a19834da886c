// The phone's side as the game sees it: a method by name with typed arguments and a typed result. Answers that take
// time come back later, never inside the call, as a named callback with one text. They wait until the game hears them.
//
// What one frame saves lands together at its end, whenever the program is killed. So whoever takes something and gives
// something for it in one go needs no care.
#pragma once
#include <QString>
#include <QVariant>
#include <functional>

class NativeSide {
public:
    virtual ~NativeSide() = default;
    virtual QVariant CallStatic(const QString& method, const QVariantList& arguments) = 0;
    std::function<void(const QString& name, const QString& text)> callback;

    virtual bool SyncSaves() = 0; // after a purchase: what was saved survives a power cut too
    virtual void CloseSaves() {}  // what is saved now stands, and nothing that comes later

    // For who replaces the whole saved game. Only values whose key `stays` are left from before. What `write` sets lands
    // together; where it throws, nothing has changed. The game before it is kept until it is forgotten or comes back.
    using Stays = std::function<bool(const QString& key)>;
    virtual void ReplaceSaves(const Stays&, const std::function<void()>& write) { write(); }
    virtual void BringSavesBack() {}
    virtual void ForgetSavesBefore() {}
};

// The program sets it as its first deed. None: the game runs on neutral answers.
NativeSide* TheNativeSide();
void SetNativeSide(NativeSide* side);
