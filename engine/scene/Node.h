// The two bases of everything that lives on the screen. A Node is an item of its own (a panel, a widget); a Behaviour
// stands inside an item and acts on it. Both get the hooks below from the frame loop.
#pragma once
#include <QPointer>
#include <QQmlParserStatus>
#include <QQuickItem>

// References that a template must fill (REF) or may fill (REF_OPT). They read as null once the object is gone. The name
// begins with a small letter, or no template can fill it.
#define REF(T, name)                               \
    Q_PROPERTY(T* name MEMBER name REQUIRED FINAL) \
public:                                            \
    QPointer<T> name;
#define REF_OPT(T, name)                  \
    Q_PROPERTY(T* name MEMBER name FINAL) \
public:                                   \
    QPointer<T> name;

// Makes a class known to the templates. Stands once in its .cpp: REGISTER(UIPanel_Shop)
#define REGISTER(T) static const TypeRegistration registered_##T([] { qmlRegisterType<T>("Vantorel", 1, 0, #T); });

struct TypeRegistration {
    explicit TypeRegistration(void (*add)());
    static void runAll(); // once, right after QGuiApplication
};

class QQmlComponent;

class Hooks {
public:
    explicit Hooks(QObject* self) : m_self(self) {}
    virtual ~Hooks();
    Q_DISABLE_COPY_MOVE(Hooks)

    virtual void onCreated() {}    // the template is complete, every reference is there
    virtual void onEnabled() {}    // the item and all its parents are visible, in a window
    virtual void onStart() {}      // once, before the first tick
    virtual void onFixed() {}      // every 0.02 s of game time
    virtual void onTick(double) {} // every frame, with the game time that passed
    virtual void onLate(double) {} // every frame, after tweens and sequences
    virtual void onDisabled() {}
    virtual void onDestroyed() {} // called by destroyItem(); for what Qt deletes by itself, only the destructor runs

    bool isActive() const { return m_active; }
    const char* className() const { return m_class; }

protected:
    void create(); // a missing reference: one log line, and no hook ever runs
    void setActive(bool on);
    // Above 0: game code runs while Qt may be walking the children of an item to hide or show them.
    static inline int switching = 0;

private:
    friend class Loop;
    friend QQuickItem* instantiate(QQmlComponent&, QQuickItem*);
    friend void destroyItem(QQuickItem*);
    void destroy();

    static inline int missingReferences = 0; // of the template that is being made

    QObject* const m_self;
    const char* m_class = "";
    enum { Raw, Creating, Alive, Destroyed } m_life = Raw;
    bool m_active = false, m_started = false;
    size_t m_place = 0; // in the loop's list, while active
};

class Node : public QQuickItem, public Hooks {
    Q_OBJECT
public:
    explicit Node(QQuickItem* parent = nullptr) : QQuickItem(parent), Hooks(this) {}
    void componentComplete() override; // templates call it; C++ that makes a Node by hand does so itself
    void itemChange(ItemChange change, const ItemChangeData& data) override;
};

class Behaviour : public QObject, public QQmlParserStatus, public Hooks {
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
public:
    explicit Behaviour(QObject* parent = nullptr) : QObject(parent), Hooks(this) {}
    QQuickItem* item() const { return qobject_cast<QQuickItem*>(parent()); }
    void classBegin() override {}
    void componentComplete() override;
};
