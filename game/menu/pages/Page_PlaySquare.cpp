// What the month's pass brings to the home page: its banner, and the town square.
#include "base/AudioManager.h"
#include "engine/data/Catalogue.h"
#include "engine/run/Loop.h"
#include "engine/run/Tween.h"
#include "engine/scene/Scene.h"
#include "game/menu/pages/Page_Play.h"
#include "game/menu/wallpapers/ChooseSkinSystem.h"
#include "game/offers/OfferPushChain.h"
#include "game/seasons/pass/BattlePassSystem.h"
#include "game/seasons/pass/DressUpManager.h"
#include "ui/panels/UISystem.h"
#include <QScopeGuard>

// Makes the template that the month names, unless it is there already. Without a name, nothing is there.
template <class T> static void putUp(QPointer<T>& item, const QString& name, QQuickItem* where)
{
    if (item ? item->objectName() == name : name.isEmpty())
        return;
    destroyItem(item);
    item = name.isEmpty() ? nullptr : qobject_cast<T*>(catalogue().make(name, where));
    if (item)
        item->setObjectName(name);
}

static const BattlePassData* month() { return BattlePassSystem::Instance().GetBPAssetData(); }

void Page_Play::RefreshPass()
{
    putUp(m_banner, month() ? month()->Str_MainBanner : QString(), trans_BP);
    if (m_banner)
        m_banner->RefreshState();
    RefreshBackground(); // the square comes and goes with the pass
}

void Page_Play::ShowSquare(bool isWorn)
{
    putUp(m_square, isWorn && month() ? month()->Str_DressUp : QString(), go_dressUp);
}

Steps Page_Play::ShowBackGroundChangeAnim()
{
    constexpr double seconds = 2, untilPainted = .25; // painting the square takes some frames
    const auto open = [window = trans_dressUpMask.get(), square = go_dressUp.get()](double share) {
        window->setProperty("open", share);
        square->setOpacity(share > 0);
    };
    open(0);
    SetUnveiling(true);
    const auto comesBack = qScopeGuard([page = QPointer(this)] {
        if (page)
            page->SetUnveiling(false);
    });
    DressUpManager::Instance().SetShown();
    ChooseSkinSystem::Instance().WearSquare();
    AudioManager::PlayEffect(&AudioClipSO::complete);
    const auto growth = tw::play(tw::value(seconds - untilPainted, open, QEasingCurve::InOutCubic), trans_dressUpMask);
    growth->delay = untilPainted;
    for (; growth->isAlive(); co_await WaitFrame {})
        stage().ignoreFingers(.1);
    eff_dressUpShow->play(60);
}

// ---- A new piece

void Page_Play::Unveil(int piece)
{
    if (!isActive() || !m_square) // the player finds the piece there on the next visit
        return;
    m_newPieces << piece;
    if (!m_isUnveiling)
        loop().startSteps(this, [this] { return ForceDressUpAnim(); });
}

void Page_Play::SetUnveiling(bool on)
{
    m_isUnveiling = on;
    emit unveilingChanged();
    mainActiveMask->setEnabled(!on);
}

static void askHowItIs() // once, when the player has seen the first new piece
{
    Saved<bool> hasAsked { "SaveKey_EvaluatePop" };
    if (hasAsked)
        return;
    hasAsked = true;
    UISystem::Instance().AddToWaitShowList(UIPanelDataBase("UIPanel_Evaluate", UIShowLayer::Popup));
    OfferPushChain::Instance().Rest(); // no offers for a while
}

// The buttons fade and the square comes closer, until the player has seen all new pieces.
Steps Page_Play::ForceDressUpAnim()
{
    constexpr double near = 1.1;
    SetUnveiling(true);
    const auto comesBack = qScopeGuard([page = QPointer(this)] {
        if (!page)
            return;
        page->SetUnveiling(false);
        tw::play(tw::fade(page->mainActiveMask, 1, .3), page->mainActiveMask);
        tw::play(tw::scale(page->go_dressUp, 1, .7), page->go_dressUp);
    });
    tw::play(tw::fade(mainActiveMask, 0, .3), mainActiveMask);
    tw::play(tw::scale(go_dressUp, near, .7), go_dressUp);
    while (m_square && !m_newPieces.isEmpty()) {
        m_lastSeen = 0;
        const int piece = m_newPieces.takeFirst();
        m_square->Unveil(piece, [this, piece] { m_lastSeen = piece; });
        co_await WaitUntil { [this, piece] { return !m_square || m_lastSeen == piece; } };
    }
    askHowItIs();
}
