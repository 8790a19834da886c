// Our other games as this one knows them by itself, from content/settings/OurGames.json, and the popup that recommends
// them to whoever comes back after a while. Those that a server promotes: Activity_CrossPromotion.
#pragma once
#include "base/Saved.h"
#include "engine/wiring/Single.h"
#include "game/promotion/games/CrossPromotionGames.h"
#include "ui/panels/UIPanelDataBase.h"

struct ResumePromotionInfo { // all times in seconds
    bool show = false;
    int freshman_delay = 0; // nobody sees it before, from the first time that it could have come
    int pause_delay = 0;    // since the player left the game
    int interval = 0;       // from one to the next

    void Members(auto& member)
    {
        member("show", show);
        member("freshman_delay", freshman_delay);
        member("pause_delay", pause_delay);
        member("interval", interval);
    }
};

struct CrossPromotionDocument : CrossPromotionList {
    ResumePromotionInfo resume_promotion;

    void Members(auto& member)
    {
        CrossPromotionList::Members(member);
        member("resume_promotion", resume_promotion);
    }
};

class CrossPromotionSystem : public CrossPromotionGames {
public:
    static CrossPromotionSystem& Instance();
    void InitSystem();
    void Parse(const QString& document);
    QList<CrossPromotionInfo> GetShowMoreGameAppInfo() const; // those with all three pictures
    const std::optional<CrossPromotionInfo>& TryGetCurrentAppInfo() const { return m_currentApp; } // this game itself

    // For the moment in which the player comes back. So far nobody asks.
    void CheckCanShow();
    void SetResumePromotionActive(bool active) { m_isActive = active; } // while it isn't, CheckCanShow() shows none
    bool CanShowResumePromotion();                                      // the first question only starts the clock
    void ShowResumePromotionUI();
    bool IsShowingResumePromotion() const { return !m_popup.expired(); } // or it waits for a calm moment
    QList<CrossPromotionInfo> GetShowResumePromotionAppInfo() const; // those with a card, in another order each time

private:
    const CrossPromotionList* List() const override { return m_document.app_info.isEmpty() ? nullptr : &m_document; }

    CrossPromotionDocument m_document;
    std::optional<CrossPromotionInfo> m_currentApp;
    bool m_isActive = true;
    std::weak_ptr<UIPanelDataBase> m_popup;
    Saved<qint64> m_firstEnter { "ResumePromotion_FirstEnter" }, m_lastPause { "ResumePromotion_LastPause" },
        m_lastShow { "ResumePromotion_LastShow" }; // in milliseconds since 1970
};
