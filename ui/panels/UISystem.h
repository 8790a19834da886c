// Opens and closes every screen and popup. Whoever wants one asks by its name and needs not know its class:
//
//   UISystem::Instance().ShowUI(UIPanelData_Note("…"));
//
// The panel in front covers those below: they stay open, and come back when it is gone. Whatever is opened and closed
// in whatever order, at the end the front panel is to be seen and takes the touches.
#pragma once
#include "engine/run/Service.h"
#include "ui/panels/UIPanelBase.h"

class UIPanel_TransitionAnimation;

struct UIShowOptions {
    using CallBack = std::function<void()>;

    bool CanSameAsLast = false; // opens even while the same request is being shown
    bool skipHide = false;      // covers no other panel
    CallBack startCB, endCB;    // neither is called where the panel can't be made
};

struct UIChangeOptions { // how ChangeScreen goes from one screen to another
    using CallBack = std::function<void()>;

    QString dress;   // a template that the curtain wears in place of the awning
    CallBack downCB; // called when the curtain hides the old screen
    // Called when the new screen stands, or the menu if that screen can't be made. Panels that standsCB opens come
    // behind the curtain, too.
    CallBack standsCB;
};

class UISystem : public Service {
    Q_OBJECT
public:
    using CallBack = std::function<void()>;

    static UISystem& Instance();
    void onCreated() override;
    void onLate(double) override;

    void ShowUI(const UIRequest& request, const UIShowOptions& options = {});
    template <std::derived_from<UIPanelDataBase> Data> void ShowUI(Data request, const UIShowOptions& options = {})
    {
        ShowUI(std::make_shared<Data>(std::move(request)), options);
    }
    void HideUI(UIPanelBase* panel, const CallBack& startCB = {}, const CallBack& endCB = {});
    // Hides the front panel of that name, or one that is still to come.
    void HideUI(const QString& prefabName, const CallBack& startCB = {}, const CallBack& endCB = {});
    void HideAllUI(); // all but the menu, the boards, the loading screen and what stays in sight

    // For panels that open by themselves: shown once nothing but the menu or the board is open, and no finger is down.
    // A request that is no more than a name is dropped once the player has opened that panel.
    void AddToWaitShowList(const UIRequest& request);
    template <std::derived_from<UIPanelDataBase> Data> void AddToWaitShowList(Data request)
    {
        AddToWaitShowList(std::make_shared<Data>(std::move(request)));
    }
    void TryShowWaitShowUI();

    // Open panels by the name of their template, the front one first; null where there is none.
    template <class T = UIPanelBase> T* TryGetUI(const QString& prefabName) const // finds AddResident() panels, too
    {
        auto* panel = qobject_cast<T*>(m_residents.value(prefabName).get());
        return panel ? panel : TryGetUIOnlyOpen<T>(prefabName);
    }
    template <class T = UIPanelBase> T* TryGetUIOnlyOpen(const QString& prefabName) const
    {
        return TryGetUIList<T>({ prefabName }).value(0);
    }
    template <class T = UIPanelBase> QList<T*> TryGetUIList(const QStringList& prefabNames) const
    {
        QList<T*> found;
        for (auto* panel : Open(prefabNames))
            if (auto* fitting = qobject_cast<T*>(panel))
                found << fitting;
        return found;
    }
    template <class T = UIPanelBase> T* IsFirstUI(const QString& prefabName) const // null: another panel is in front
    {
        return qobject_cast<T*>(IsFirst(prefabName) ? Front() : nullptr);
    }

    void PressBack(); // called for the phone's back key

    bool HasInShowingUI() const; // a panel is on its way
    bool HasUIInShow() const;    // a panel is on its way, or more is open than the menu
    bool HasUI() const;          // HasUIInShow(), or a panel waits
    bool HasWaiting() const { return !m_waiting.isEmpty(); }
    bool IsOnlyShowMainMenuUI() const;
    bool IsBaseUI(const QString& prefabName) const; // an open screen: the menu or a board
    bool IsBaseUIFirst() const;                     // the menu or a board stands in front
    bool HasScreen() const;                         // the menu or a board stands, or comes

    // An awning comes down over the screen and goes up again.
    void TransitionAnimationDown(const CallBack& finishCB = {});
    void TransitionAnimationUp(const CallBack& finishCB = {});
    UIPanel_TransitionAnimation* Curtain() const;
    // Behind the curtain, `screen` takes the place of the menu and every board.
    void ChangeScreen(const UIRequest& screen, const UIChangeOptions& options = {});
    template <std::derived_from<UIPanelDataBase> Data>
    void ChangeScreen(Data screen, const UIChangeOptions& options = {})
    {
        ChangeScreen(std::make_shared<Data>(std::move(screen)), options);
    }
    void HideMergeUIAndShowMain(const UIChangeOptions& options = {}); // ChangeScreen() to the menu
    void ShowTopResource();                                           // the bar with energy, coins and gems
    void HideTopResource();

    QQuickItem* GetUIParent(UIShowLayer layer) const;
    // For panels that are part of the screen's frame: UISystem never makes or destroys them.
    void AddResident(const QString& prefabName, UIPanelBase* panel);

private:
    struct Show { // from the request until the panel stands
        QString name, id;
        UIShowLayer layer;
        bool covers;         // covers the panels below until the new one is there and does so itself
        bool isWanted;       // a tap on a button has asked for the panel, or it is a screen
        bool isOver = false; // the panel stands, or was hidden meanwhile
        QPointer<UIPanelBase> panel;
    };
    using ShowPtr = std::shared_ptr<Show>; // held by ShowSteps alone, so that it ends with those steps in any case

    Steps ShowSteps(UIRequest request, UIShowOptions options, ShowPtr show);
    // Gives the panel its request, and keeps it invisible for now.
    static void Prepare(UIPanelBase& panel, const UIRequest& request, const Show& show);
    void PutInFront(UIPanelBase& panel);
    Steps HideSteps(QPointer<UIPanelBase> panel, CallBack startCB, CallBack endCB);
    QList<ShowPtr> Shows() const;
    ShowPtr ShowOf(const QString& prefabName) const;
    QString NameOn(UIShowLayer layer) const; // the panel that is open there, or still to come; empty: none
    void Settle();                           // called when a panel was destroyed, or can't be made
    UIPanelBase* GetOrCreateUI(const UIPanelDataBase& request);
    void CycleOrDestoryUI(UIPanelBase* panel);
    void ForgetKept(); // for a new language: hidden panels still speak the old one
    void ReplaceFront(const UIPanelBase* by);
    static bool IsNeverCovered(const UIPanelBase* panel);
    UIPanelBase* TopBar() const; // null before the game has one
    Steps ToScreen(UIRequest screen, UIChangeOptions options);
    bool Stands() const; // no panel is on its way, or still moves in
    bool Arrange();      // covers and uncovers panels; true: one has to leave first
    void FadeMasks();
    void CheckFreeze();

    static bool IsNameOnly(const UIPanelDataBase& request); // no data, and no callbacks
    QList<UIPanelBase*> Open() const;                       // the front one first
    QList<UIPanelBase*> Open(const QStringList& prefabNames) const;
    UIPanelBase* Front() const { return Open().value(0); }
    bool IsFirst(const QString& prefabName) const;

    QPointer<QQuickItem> m_root;
    QList<QPointer<UIPanelBase>> m_open; // the front one last
    bool m_isMaskToCome = false;         // a panel's dark isn't painted yet
    QList<std::weak_ptr<Show>> m_shows;
    QList<UIRequest> m_waiting;
    int m_repeats = 0;
    QHash<QString, QPointer<UIPanelBase>> m_residents;
    QHash<QString, QList<QPointer<UIPanelBase>>> m_kept; // hidden panels for the next time, by name, the oldest first
};
