/*
 * Shows the star levels on one scrolling vine, with the player's progress and a price bar for the
 * group in the middle of the view. On opening it starts from the saved experience and level count,
 * and ShowGains plays what has been added since: first the bar, then the vine, until EndGrowth
 * saves the new count and lets the buttons appear. Meanwhile `m_isGrowing` keeps the buttons
 * hidden and holds back GoOn. Scrolling calls Follow, which hands a change of group to ShowGroup;
 * `m_group` is 0 until a group is placed.
 */
#include "game/offers/funds/UIPanel_LevelGrowthFund.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "game/offers/funds/GrowthFundManager.h"
#include "game/offers/funds/Item_LevelGrowthFund.h"
#include "game/shell/player/MergeLevelDefinition.h"
#include "game/shell/player/PlayerData.h"
#include "sdk/core/run/EventManager.h"
#include "ui/tutorial/UI_TutorManager.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_LevelGrowthFund)

using Localization::Translate;
using Quelto::EventManager;

constexpr double starRow = 250, flowers = 130; // flowers: room below the last row for those of the window box
constexpr int above = 3;                       // levels that stay in view above the next one
static constexpr const char* changed = "LevelGFRedTipRefresh";

static const GrowthFund& starFund() { return funds().LevelFund(); }
static const auto& rows() { return starFund().Steps(); }
// A level that isn't found gives the number of rows, one past the last.
static int rowOf(int level) { return int(std::ranges::find(rows(), level, &RewardLadder::Step::key) - rows().begin()); }
static int passedLevels()
{
    const int experience = PlayerData::Instance().Experience;
    // A level counts as soon as its total is reached: with totals of 10, 30 and 60, an experience
    // of 30 passes 2 levels.
    return int(std::ranges::count_if(MergeLevelDefinition::All(), [=](auto& row) { return row.AllExp <= experience; }));
}

void UIPanel_LevelGrowthFund::OnInitUI()
{
    UIPanelBase::OnInitUI();
    scrollManager->count = [this] { return int(rows().size()); };
    scrollManager->sizeAt = [this](int row) { return row + 1 < rows().size() ? starRow : starRow + flowers; };
    scrollManager->bind = [this](QQuickItem* item, int row) {
        auto* cell = static_cast<Item_LevelGrowthFund*>(item);
        cell->onBuy = [this](int level) {
            ShowGroup(*starFund().GroupOf(level)); // the frame and the price show what is about to be bought
            btn_buyGroup->onClick();
        };
        cell->SetData(rows()[row], row);
        // Grow sets whether buttons hide but refreshes only when that flips, so Refresh follows
        // for the new level.
        cell->Grow(m_reached, m_isGrowing);
        cell->Refresh();
    };
    // Connected by name at run time, so Follow has to stay a slot under this name.
    connect(scrollManager->view, SIGNAL(contentYChanged()), this, SLOT(Follow()));
    // The mask shows before ShowGains has made the growth, so there may be nothing to end yet.
    go_animMask->onPress = [this](QPointF) {
        if (m_growth)
            m_growth->kill(true);
    };
}

Steps UIPanel_LevelGrowthFund::OnShowUI()
{
    t_title->SetText(Translate("PlayerLevelPass/Title"));
    t_free->SetText(Translate("GrowthFund/Free"));
    t_vip->SetText(Translate("GrowthFund/Gold"));
    t_levelBuyTitle->SetText(Translate("GrowthFund/AllGold"));
    t_bought->SetText(Translate("GrowthFund/Yours"));
    EventManager::RegisterEvent(changed, this, &UIPanel_LevelGrowthFund::Refresh);

    const int passed = passedLevels();
    save_AnimExp = std::min<int>(save_AnimExp, PlayerData::Instance().Experience); // another account may have less
    save_AnimIndex = std::min<int>(save_AnimIndex, passed);
    m_reached = save_AnimIndex;
    m_isGrowing = m_reached < passed;
    go_animMask->setVisible(m_isGrowing);
    SetProgressText(save_AnimExp);
    scrollManager->reload();
    const int claimable = m_isGrowing ? 0 : GrowthFundManager::Instance().LevelHasReward();
    // With 8 levels in bloom the view starts at row 5, so that rows 5 to 7 stand above the next
    // bud.
    scrollManager->jump(claimable ? rowOf(claimable) : std::max(0, int(m_reached) - above));
    // The jump may have moved the frame already through Follow; 0 makes the call below place it at
    // once, without a glide. No group may therefore be numbered 0.
    m_group = 0;
    Follow();

    co_await UIPanelBase::OnShowUI();
    ShowGains();
}

Steps UIPanel_LevelGrowthFund::OnHideUI()
{
    EventManager::UnregisterEvent(changed, this, &UIPanel_LevelGrowthFund::Refresh);
    if (const auto growth = std::exchange(m_growth, {}))
        growth->kill(); // the next visit shows the growth from its start
    co_await UIPanelBase::OnHideUI();
}

void UIPanel_LevelGrowthFund::SetProgressText(int experience)
{
    const auto* level = MergeLevelDefinition::OfExperience(experience);
    if (!level)
        return;
    // AllExp is the total at the level's end. With AllExp 300, CountExp 120 and an experience of
    // 250 the level starts at 180, so 70 is gained and 50 missing.
    const int has = std::min(experience - (level->AllExp - level->CountExp), level->CountExp);
    const bool isLast = level->level == MergeLevelDefinition::maxLevel();
    t_level->SetText(Translate("GrowthFund/StarLevel", { QString::number(level->level) }));
    t_missing->SetText(
        isLast ? QString() : Translate("GrowthFund/Missing", { QString::number(level->CountExp - has) }));
    t_levelProgress->SetText(QString("%1 / %2").arg(has).arg(level->CountExp));
    t_levelProgress->JumpTo(double(has) / level->CountExp);
}

// ---- The group in view

void UIPanel_LevelGrowthFund::Follow()
{
    // The middle of the view, less the room for the flowers, decides: position 480 and height 1130
    // give 980, which is in row 3.
    const int row = scrollManager->rowAt(scrollManager->position() + (scrollManager->height() - flowers) / 2);
    const auto* group = row < rows().size() ? starFund().GroupOf(rows()[row].key) : nullptr;
    if (group && group->group != m_group)
        ShowGroup(*group);
}

void UIPanel_LevelGrowthFund::ShowGroup(const GrowthFundGroupInfo& group)
{
    const bool isFirst = !std::exchange(m_group, group.group);
    const int first = group.defList.first(), last = group.defList.last();
    // A group must fill neighbouring rows: 4 levels from row 5 on give a top of 1250 and a height
    // of 1000.
    const double top = rowOf(first) * starRow, height = group.defList.size() * starRow;
    const double from = trellis->y(), before = trellis->height();
    const auto glide = [=, this](double share) {
        trellis->setY(from + (top - from) * share);
        trellis->setHeight(before + (height - before) * share);
    };
    tw::kill(trellis);
    if (isFirst)
        glide(1);
    else {
        motion::play(tw::value(.25, glide, QEasingCurve::OutCubic), trellis);
        // The price changes with the group; a tap meant for the old one must not buy this one.
        buyBar->SwallowTaps(.3);
    }
    t_levels->SetText(Translate("GrowthFund/StarLevels", { QString::number(first), QString::number(last) }));
    RefreshShowGroupInfo();
}

void UIPanel_LevelGrowthFund::RefreshShowGroupInfo()
{
    const bool isBought = starFund().IsBought(m_group);
    btn_buyGroup->setVisible(!isBought && starFund().Pack(m_group).IsValid());
    go_bought->setVisible(isBought);
    if (!isBought)
        btn_buyGroup->Sell(starFund().Pack(m_group));
}

void UIPanel_LevelGrowthFund::Refresh()
{
    RefreshShowGroupInfo();
    if (!m_isGrowing)
        GrowTo(passedLevels());
    for (auto* cell : scrollManager->cells<Item_LevelGrowthFund>())
        cell->Refresh();
    loop().after(.4, this, [this] { GoOn(); }); // the prize has left its leaf by then
}

void UIPanel_LevelGrowthFund::GoOn()
{
    constexpr double seconds = .5;
    const auto isReady = [](int row) { return starFund().IsReady(rows()[row].key); };
    // Leaves move under the finger while the list scrolls, so taps are dropped until .3 seconds
    // after it.
    if (!m_isGrowing && scrollManager->seek(isReady, seconds, flowers))
        leaves->SwallowTaps(seconds + .3);
}

// ---- What the player has gained since the last visit

void UIPanel_LevelGrowthFund::GrowTo(double reached)
{
    m_reached = reached;
    for (auto* cell : scrollManager->cells<Item_LevelGrowthFund>())
        cell->Grow(reached, m_isGrowing);
}

void UIPanel_LevelGrowthFund::ShowGains()
{
    const int to = PlayerData::Instance().Experience, from = save_AnimExp;
    const auto story = tw::sequence();
    // Experience is saved as soon as the bar has counted up, so if the panel closes during the
    // growth, the next visit replays only the vine.
    if (from < to)
        story->interval(.5)
            .append(tw::value(
                .5, [=, this](double share) { SetProgressText(from + int((to - from) * share)); },
                QEasingCurve::Linear))
            .call([=, this] { save_AnimExp = to; });
    if (m_isGrowing) {
        const int before = save_AnimIndex, after = passedLevels();
        // Half a second for each level, at most 2: 3 levels take 1.5 seconds, 4 or more take 2.
        const double seconds = std::min(2., .5 * (after - before));
        const auto grow = [=, this](double share) { GrowTo(before + (after - before) * share); };
        story->call([=, this] { scrollManager->jump(std::max(0, after - above), seconds, QEasingCurve::Linear); })
            .append(tw::value(seconds, grow, QEasingCurve::Linear))
            .call([=, this] { EndGrowth(after); });
    }
    m_growth = motion::play(story, this);
}

void UIPanel_LevelGrowthFund::EndGrowth(int reached)
{
    save_AnimIndex = reached;
    // Must be false before GrowTo, or the cells would keep their buttons hidden and ShowAllBtn
    // would have nothing to show.
    m_isGrowing = false;
    go_animMask->setVisible(false);
    scrollManager->jump(std::max(0, reached - above)); // the scrolling may have been cut short
    GrowTo(reached);
    for (auto* cell : scrollManager->cells<Item_LevelGrowthFund>())
        cell->ShowAllBtn();
    leaves->SwallowTaps(.5); // a player who taps to end the growth has to see first that golden leaves cost money
    if (PlayerData::Instance().CurExpLevel() == 2)
        UI_TutorManager::Instance().TeachOnce("YurnLevelReward2");
}
