// The base of every screen and popup. UISystem makes it from the template of its name, shows it and hides it:
//
//   UIPanel_Note {
//       mainGroup: frame
//       maskGroup: mask
//       uiType: UIPanelBase.Popup
//       UiMask { id: mask }
//       Item { id: frame … }
//   }
//
// A panel overrides the three On…UI operations and calls those of the base inside:
//
//   void UIPanel_Note::OnInitUI() { UIPanelBase::OnInitUI(); okay->onClick = [this] { Close(); }; }
//   Steps UIPanel_Note::OnShowUI() { text->SetText(data<UIPanelData_Note>()->text); co_await UIPanelBase::OnShowUI(); }
#pragma once
#include "engine/run/Steps.h"
#include "ui/panels/UIPanelDataBase.h"
#include "ui/widgets/controls/TapShield.h"

class TouchItem;
class UI_Base;

class UIPanelBase : public TapShield {
    Q_OBJECT
    REF(QQuickItem, mainGroup)     // what the panel shows; a tap on "close" in it closes the panel
    REF_OPT(QQuickItem, maskGroup) // the dark behind the panel; a tap on its child "Mask" closes the panel
    Q_PROPERTY(UIType uiType MEMBER uiType)
    Q_PROPERTY(bool needCycle MEMBER NeedCycle)
    Q_PROPERTY(bool autoChangeMaskAlphaWhenCovered MEMBER AutoChangeMaskAlphaWhenCovered)
    Q_PROPERTY(bool opensQuietly MEMBER opensQuietly)
    Q_PROPERTY(bool isUndisturbed MEMBER isUndisturbed)
    Q_PROPERTY(bool staysInSight MEMBER staysInSight)
    Q_PROPERTY(bool isDetour MEMBER isDetour)
public:
    // A new panel closes the popup or tip in front, unless the new one is a tip. It never closes a BASE panel.
    enum UIType { BASE, Popup, Tip };
    Q_ENUM(UIType)

    UIType uiType = BASE;
    bool NeedCycle = false;                     // a hidden panel is kept for the next time
    bool AutoChangeMaskAlphaWhenCovered = true; // the panel's dark goes while another one's is there
    bool opensQuietly = false;                  // the panel has an opening sound of its own
    bool isUndisturbed = false;                 // a screen with a game against the clock: what opens by itself waits
    bool staysInSight = false;                  // no other panel covers or closes this one
    bool isDetour = false;                      // closes no other panel: the player comes back to the popup in front

    virtual void OnInitUI(); // called once, with the first request
    virtual Steps OnShowUI();
    virtual Steps OnHideUI();
    virtual void OnBackKey() {} // called for the phone's back key while the panel is in front

    bool IsCovered() const { return m_isCovered; } // by another panel
    void Close();
    void SetBgCloseBtnEnable(bool enable);

    UIRequest UIPanelData; // the request that the panel shows
    // UIPanelData as the kind of request that this panel needs. Never null: a panel that was asked for by its name
    // alone closes here.
    template <class Data> Data* data()
    {
        if (auto* own = dynamic_cast<Data*>(UIPanelData.get()))
            return own;
        Refuse();
    }

protected:
    // Both start the motions of all UI_Base in the panel.
    virtual double ShowTween();                          // gives the seconds that the longest takes
    virtual Steps HideTween();                           // ends with the longest
    bool CoversOthers() const { return m_coversOthers; } // false: panels below stay in sight

private:
    friend class UISystem;
    enum State { Idle, Coming, Shown, Going };

    [[noreturn]] void Refuse();
    void SetState(State state);
    void SetCovered(bool covered); // covered by another panel, this one stays open and shows nothing
    void SetMainGroupAlpha(bool show);
    void SetMaskGroupAlpha(bool show, bool withTween);
    bool IsMaskToCome();
    double RunActions(double (UI_Base::*run)(bool));
    Steps HideTemp();
    void ResetScale(); // a motion may have left the panel smaller
    void StopSteps();

    bool IsAboutToClose() const; // a finger is on the panel's cross, or on the dark behind it
    bool SetStill(bool still);   // draws the panel as one picture; true: it has just become one

    State m_state = Idle;
    bool m_isLeft = false;   // the finger that is on the dark may close the panel
    double m_movesUntil = 0; // by the loop's unscaledTime
    bool m_isWanted = true;  // the player asked for the panel: it takes touches at once
    bool m_isInit = false, m_isCovered = false, m_coversOthers = true;
    quint64 m_maskAsked = 0; // the frame in which the dark was first needed
    bool m_isMaskThere = false;
    QSizeF m_stillSize; // the panel's size while it is drawn as one picture; empty: it isn't
    QPointer<TouchItem> m_cross, m_bgCloseBtn;
    RunPtr m_steps;
};
