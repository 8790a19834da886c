// Opens and closes every screen and popup. Whoever wants one asks by its name and needs not know its class:
//
//   UISystem::Instance().ShowUI(UIPanelData_Note("…"));
//
// The panel in front covers those below: they stay open, and come back when it is gone. Whatever is opened and closed in
// whatever order, at the end the front panel is to be seen and takes the touches.
#pragma once
#include "engine/run/Service.h"
#include "ui/panels/UIPanelBase.h"

class UIPanel_TransitionAnimation;

struct UIShowOptions {
    using CallBack = std::function<void()>;

    bool CanSameAsLast = false; // also while the same request is on its way
    bool skipHide = false;      // covers no other panel
    CallBack startCB, endCB;    // neither is called where the panel can't be made
};

struct UIChangeOptions { // from one screen to another
    using CallBack = std::function<void()>;

    QString dress;   // a template that the curtain wears in place of the awning
    CallBack downCB; // nobody sees the old screen any more
    CallBack
        standsCB; // the new one stands, or the menu where it can't be made. What this opens comes behind the curtain, too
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
    // The front one, or one that is still to come.
    void HideUI(const QString& prefabName, const CallBack& startCB = {}, const CallBack& endCB = {});
    void HideAllUI(); // but the menu, the boards, the loading screen and what stays in sight

    // For what opens by itself: shown once nothing but the menu or the board is open, and no finger is down. A panel
    // that brings nothing but itself waits no more once the player has opened it himself.
    void AddToWaitShowList(const UIRequest& request);
    template <std::derived_from<UIPanelDataBase> Data> void AddToWaitShowList(Data request)
    {
        AddToWaitShowList(std::make_shared<Data>(std::move(request)));
    }
    void TryShowWaitShowUI();

    // Open panels by the name of their template, the front one first; null where there is none.
    template <class T = UIPanelBase> T* TryGetUI(const QString& prefabName) const // also those of the screen's frame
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
    template <class T = UIPanelBase> T* IsFirstUI(const QString& prefabName) const // only if it stands in front
    {
        return qobject_cast<T*>(IsFirst(prefabName) ? Front() : nullptr);
    }

    void PressBack(); // the phone's key

    bool HasInShowingUI() const; // a panel is on its way
    bool HasUIInShow() const;    // that, or more is open than the menu
    bool HasUI() const;          // that, or one waits
    bool HasWaiting() const { return !m_waiting.isEmpty(); }
    bool IsOnlyShowMainMenuUI() const;
    bool IsBaseUI(const QString& prefabName) const; // an open screen: the menu or a board
    bool IsBaseUIFirst() const;                     // one of them stands in front

    // An awning comes down over the screen and goes up again.
    void TransitionAnimationDown(const CallBack& finishCB = {});
    void TransitionAnimationUp(const CallBack& finishCB = {});
    UIPanel_TransitionAnimation* Curtain() const;
    // Behind it, that one takes the place of the menu and every board.
    void ChangeScreen(const UIRequest& screen, const UIChangeOptions& options = {});
    template <std::derived_from<UIPanelDataBase> Data>
    void ChangeScreen(Data screen, const UIChangeOptions& options = {})
    {
        ChangeScreen(std::make_shared<Data>(std::move(screen)), options);
    }
    void HideMergeUIAndShowMain(const UIChangeOptions& options = {}); // the menu does
    void ShowTopResource();                                           // the bar with energy, coins and gems
    void HideTopResource();

    QQuickItem* GetUIParent(UIShowLayer layer) const;
    // Part of the screen's frame: never made or destroyed.
    void AddResident(const QString& prefabName, UIPanelBase* panel);

private:
    struct Show { // from the request until the panel stands
        QString name, id;
        UIShowLayer layer;
        bool covers;         // only until the panel is there and does so itself
        bool isWanted;       // by a tap on a button, or it is a screen
        bool isOver = false; // it was hidden meanwhile
        QPointer<UIPanelBase> panel;
    };
    using ShowPtr = std::shared_ptr<Show>; // kept by its sequence alone, so that it ends however that ends

    Steps ShowSteps(UIRequest request, UIShowOptions options, ShowPtr show);
    static void Prepare(
        UIPanelBase& panel, const UIRequest& request, const Show& show); // nothing of it is to be seen yet
    void PutInFront(UIPanelBase& panel);
    Steps HideSteps(QPointer<UIPanelBase> panel, CallBack startCB, CallBack endCB);
    QList<ShowPtr> Shows() const;
    ShowPtr ShowOf(const QString& prefabName) const;
    QString NameOn(UIShowLayer layer) const; // of a panel that is open there, or still to come; empty: none
    void Settle();                           // after a panel has gone or stayed away without a word
    UIPanelBase* GetOrCreateUI(const UIPanelDataBase& request);
    void CycleOrDestoryUI(UIPanelBase* panel);
    void ForgetKept(); // they speak another language: the next ones are made anew
    void ReplaceFront(const UIPanelBase* by);
    static bool IsNeverCovered(const UIPanelBase* panel);
    UIPanelBase* TopBar() const; // null before the game has one
    bool HasScreen() const;      // the menu or a board stands, or comes
    Steps ToScreen(UIRequest screen, UIChangeOptions options);
    bool Stands() const; // nothing is on its way, nor still moves in
    bool Arrange();      // covers and uncovers; whether a panel has to leave first
    void FadeMasks();
    void CheckFreeze();

    static bool IsNameOnly(const UIPanelDataBase& request); // it brings nothing, and nobody waits for its end
    QList<UIPanelBase*> Open() const;                       // the front one first
    QList<UIPanelBase*> Open(const QStringList& prefabNames) const;
    UIPanelBase* Front() const { return Open().value(0); }
    bool IsFirst(const QString& prefabName) const;

    QPointer<QQuickItem> m_root;
    QList<QPointer<UIPanelBase>> m_open; // the front one last
    bool m_isMaskToCome = false;         // of one of them
    QList<std::weak_ptr<Show>> m_shows;
    QList<UIRequest> m_waiting;
    int m_repeats = 0;
    QHash<QString, QPointer<UIPanelBase>> m_residents;
    QHash<QString, QList<QPointer<UIPanelBase>>> m_kept; // hidden ones, by name, the oldest first
};
