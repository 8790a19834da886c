// For a class of which a scene holds one object at most, or which is made when somebody first needs it:
//
//   class Conductor : public Singleton<Conductor> { … };            runs beside the screen
//   class Board : public Singleton<Board, Node> { … };              an item, which a template may hold
//
// What no template ever holds needs none of this: single<T>() and service<T>() do.
#pragma once
#include "engine/run/Service.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Stage.h"

namespace Quelto {

template <class T, class Base = Service> class Singleton : public Base {
    static constexpr bool isItem = std::derived_from<Base, QQuickItem>;

public:
    Singleton() { living().all.push_back(this); }
    ~Singleton() override { leave(); }

    static bool Exists() { return Instance(); }
    static T* Instance() // never makes one
    {
        auto& known = living();
        if (!known.chosen && !known.all.empty())
            known.chosen = known.all.front();
        return static_cast<T*>(known.chosen);
    }
    static T* GetInstance()
    {
        if (!living().chosen && living().all.size() > 1)
            qCritical("[Singleton] Something went really wrong - there should never be more than 1 singleton! "
                      "Reopening the scene might fix it.");
        if (living().all.empty())
            make();
        return Instance();
    }
    void Dispose() // the next GetInstance() makes a new one
    {
        leave();
        if constexpr (isItem) {
            destroyItem(this);
        } else {
            this->setActive(false);
            this->deleteLater();
        }
    }

private:
    struct Living {
        std::vector<Singleton*> all; // the oldest first; no T before its constructor is through
        Singleton* chosen = nullptr;
        QObject made; // owns the objects that no scene holds
    };
    static Living& living() { return single<Living>(); }
    void leave()
    {
        std::erase(living().all, this);
        if (living().chosen == this)
            living().chosen = nullptr;
    }

    static void make()
    {
        auto* one = new T;
        one->setObjectName(QString("(singleton) ") + T::staticMetaObject.className());
        if constexpr (isItem) {
            one->setParent(stage().canvas);
            one->setParentItem(stage().canvas);
            one->componentComplete();
        } else {
            one->setParent(&living().made);
            one->create();
            one->setActive(true);
        }
    }
};

}
