// Our other games as listed in content/settings/OurGames.json, and the popup that recommends them to players who come
// back after a while. Games that a server promotes: Activity_CrossPromotion.
#pragma once
#include "base/Saved.h"
#include "engine/wiring/Single.h"
#include "game/promotion/games/CrossPromotionGames.h"
#include "ui/panels/UIPanelDataBase.h"

struct ResumePromotionInfo { // all times in seconds
    bool show = false;
    int freshman_delay = 0; // no popup so soon after the first time that it could have come
    int pause_delay = 0;    // since the player left the game
    int interval = 0;       // from one popup to the next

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
    QList<CrossPromotionInfo> GetShowMoreGameAppInfo() const; // games with all three pictures
    const std::optional<CrossPromotionInfo>& TryGetCurrentAppInfo() const { return m_currentApp; } // this game itself

    // For the moment in which the player comes back. No feature calls it so far.
    void CheckCanShow();
    void SetResumePromotionActive(bool active) { m_isActive = active; } // false: CheckCanShow() shows nothing
    bool CanShowResumePromotion();                                      // the first call only starts the clock
    void ShowResumePromotionUI();
    // True even while the popup waits for a calm moment.
    bool IsShowingResumePromotion() const { return !m_popup.expired(); }
    QList<CrossPromotionInfo> GetShowResumePromotionAppInfo() const; // games with a card, in another order each time

private:
    const CrossPromotionList* List() const override { return m_document.app_info.isEmpty() ? nullptr : &m_document; }

    CrossPromotionDocument m_document;
    std::optional<CrossPromotionInfo> m_currentApp;
    bool m_isActive = true;
    std::weak_ptr<UIPanelDataBase> m_popup;
    Saved<qint64> m_firstEnter { "ResumePromotion_FirstEnter" }, m_lastPause { "ResumePromotion_LastPause" },
        m_lastShow { "ResumePromotion_LastShow" }; // in milliseconds since 1970
};
