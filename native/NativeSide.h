// The phone's side as the game sees it: a method by name with typed arguments and a typed result. Answers that take
// time come back later, never inside the call, as a named callback with one text. They wait until the game hears them.
//
// What one frame saves lands together at its end, whenever the program is killed. So it is safe to take something and
// give something for it within one frame.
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
    virtual void CloseSaves() {}  // what is saved so far stays; what is saved later is lost

    // Replaces the whole saved game. Of the old one, only values whose key `stays` remain. What `write` sets lands
    // together; if it throws, nothing has changed. The old game is kept until ForgetSavesBefore, or until
    // BringSavesBack restores it.
    using Stays = std::function<bool(const QString& key)>;
    virtual void ReplaceSaves(const Stays&, const std::function<void()>& write) { write(); }
    virtual void BringSavesBack() {}
    virtual void ForgetSavesBefore() {}
};

// The program sets the phone's side first of all. Null: the game runs on neutral answers.
NativeSide* TheNativeSide();
void SetNativeSide(NativeSide* side);
