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
};
