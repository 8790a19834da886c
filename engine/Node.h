// The two bases of everything that lives on the screen. A Node is an item of its own (a panel, a widget); a Behaviour
// stands inside an item and acts on it. Both get the hooks below from the frame loop.
#pragma once
#include <QPointer>
#include <QQmlParserStatus>
#include <QQuickItem>

// References that a template must fill (REF) or may fill (REF_OPT). They read as null once the object is gone.
#define REF(T, name)                                                                                                   \
    Q_PROPERTY(T* name MEMBER name REQUIRED FINAL)                                                                     \
public:                                                                                                                \
    QPointer<T> name;
#define REF_OPT(T, name)                                                                                               \
    Q_PROPERTY(T* name MEMBER name FINAL)                                                                              \
public:                                                                                                                \
    QPointer<T> name;

// Makes a class known to the templates. Stands once in its .cpp: REGISTER(UIPanel_Shop)
#define REGISTER(T) static const TypeRegistration registered_##T([] { qmlRegisterType<T>("Vantorel", 1, 0, #T); });

struct TypeRegistration {
    explicit TypeRegistration(void (*add)());
    static void runAll(); // once, right after QGuiApplication
};

class Hooks {
public:
    Hooks() = default;
    virtual ~Hooks();
    Q_DISABLE_COPY_MOVE(Hooks)

    virtual void onCreated() {}    // the template is complete, every reference is there
    virtual void onEnabled() {}    // it and all its parents are visible, in a window
    virtual void onStart() {}      // once, before the first tick
    virtual void onFixed() {}      // every 0.02 s of game time
    virtual void onTick(double) {} // every frame, with the game time that passed
    virtual void onLate(double) {} // every frame, after tweens and sequences
    virtual void onDisabled() {}
    virtual void onDestroyed() {}

    bool isActive() const { return m_active; }

protected:
    void setActive(bool on);

private:
    friend class Loop;
    friend void destroyItem(QQuickItem*);
    bool m_active = false, m_started = false, m_listed = false;
};

class Node : public QQuickItem, public Hooks {
    Q_OBJECT
public:
    explicit Node(QQuickItem* parent = nullptr) : QQuickItem(parent) {}
    void componentComplete() override;
    void itemChange(ItemChange change, const ItemChangeData& data) override;

private:
    void refreshActive();
    bool m_broken = false; // a reference is missing: no hook ever runs
};

class Behaviour : public QObject, public QQmlParserStatus, public Hooks {
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
public:
    QQuickItem* item() const { return qobject_cast<QQuickItem*>(parent()); }
    void classBegin() override {}
    void componentComplete() override;
};
