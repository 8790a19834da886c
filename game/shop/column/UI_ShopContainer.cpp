#include "game/shop/column/UI_ShopContainer.h"
#include "base/AssetSystem.h"
#include "engine/Guard.h"
#include "engine/Stage.h"
#include "game/ads/AdManager.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/shop/goods/ShopSystem.h"

REGISTER(UI_ShopContainer)

constexpr double gap = 36; // between two sections

static bool isEventPlayed()
{
    const auto board = MergeLevelManager::Instance().CurrentLevelType();
    return board != MergeLevelType::none && board != MergeLevelType::mainLine;
}

// Templates, from top to bottom.
static QStringList sections() // TODO(offers): UI_Shop_MonthCard, below UI_Shop_AD
{
    if (isEventPlayed())
        return { "UI_Shop_Dungeon", "UI_Shop_Daily", "UI_Shop_Discount", "UI_Shop_Gems", "UI_Shop_Coins" };
    return { "UI_Shop_AD", "UI_Shop_Offer", "UI_Shop_Daily", "UI_Shop_MainLineTask", "UI_Shop_Personal",
        "UI_Shop_Packages", "UI_Shop_Gems", "UI_Shop_Coins" };
}

static QString sectionOf(CurrencyID shelf)
{
    switch (shelf) {
    case CurrencyID::Coins:
        return "UI_Shop_Coins";
    case CurrencyID::Gems:
        return "UI_Shop_Gems";
    case CurrencyID::NONE:
        return "UI_Shop_MainLineTask";
    default:
        return "UI_Shop_Daily";
    }
}

void UI_ShopContainer::onCreated()
{
    connect(scroll, SIGNAL(contentYChanged()), this, SLOT(ShowSections()));
    connect(scroll, &QQuickItem::heightChanged, this, &UI_ShopContainer::ShowSections);
    connect(scroll, SIGNAL(dragStarted()), this, SLOT(CatchGlide()));
    ShopSystem::Instance().refreshShopAction.listen(this, &UI_ShopContainer::RefreshShopUI);
    AdManager::Instance().playAdEvent.listen(this, &UI_ShopContainer::RefreshShopUI); // there may be none left
}

ShopSection* UI_ShopContainer::Section(const QString& name)
{
    if (!m_made.contains(name)) {
        auto* item
            = AssetSystem::Instance().ContainsKey(name) ? AssetSystem::Instance().Instantiate(name, this) : nullptr;
        auto* section = qobject_cast<ShopSection*>(item);
        m_made[name] = section;
        if (section) {
            section->setVisible(false);
            connect(section, &QQuickItem::heightChanged, this, &UI_ShopContainer::Stack);
        }
    }
    return m_made[name];
}

Steps UI_ShopContainer::Prepare()
{
    for (const QString& name : sections()) {
        Section(name);
        co_await WaitFrame {};
    }
    if (m_isStale)
        Fill();
}

void UI_ShopContainer::RefreshShopUI() { m_isStale = true; }

void UI_ShopContainer::onTick(double seconds)
{
    const bool isStill = !stage().isFingerOn(scroll) && !scroll->property("moving").toBool();
    if (!isStill)
        return;
    m_second += seconds;
    if (m_second >= 1) {
        m_second = 0;
        if (ShopSystem::Instance().TryRefreshAllData())
            RefreshShopUI();
    }
    if (m_isStale)
        Fill();
}

void UI_ShopContainer::Fill()
{
    m_isStale = false;
    QList<ShopSection*> shown;
    for (const QString& name : sections())
        if (auto* section = Section(name))
            guard(section->className(), "RefreshUIData", [&] {
                if (section->RefreshUIData())
                    shown << section;
            });
    m_shown = shown;
    Stack();
}

void UI_ShopContainer::Stack()
{
    // What the player reads stays where it is, whatever comes or goes above it.
    const double top = Place() + Margin("topMargin");
    const auto isRead
        = [=](auto* section) { return top > 0 && section->isVisible() && section->y() + section->height() > top; };
    const auto read = std::ranges::find_if(m_shown, isRead);
    const double before = read == m_shown.end() ? 0 : (*read)->y();

    double end = -gap;
    for (auto* section : m_shown) {
        section->setY(end + gap);
        end = section->y() + section->height();
    }
    setHeight(std::max(0., end));
    if (read != m_shown.end() && (*read)->y() != before)
        PutAt(Place() + (*read)->y() - before);
    ShowSections();
}

void UI_ShopContainer::ShowSections()
{
    constexpr double spare = 200; // they stand ready so far outside
    const double top = Place() - spare, end = Place() + scroll->height() + spare;
    for (ShopSection* section : m_made)
        if (section)
            section->setVisible(
                m_shown.contains(section) && section->y() < end && section->y() + section->height() > top);
}

void UI_ShopContainer::PutAt(double place)
{
    const double start = -Margin("topMargin"), end = height() + Margin("bottomMargin") - scroll->height();
    QMetaObject::invokeMethod(scroll, "cancelFlick");
    scroll->setProperty("contentY", m_glided = std::clamp(place, start, std::max(start, end)));
}

void UI_ShopContainer::Locate(CurrencyID shelf, bool isGliding)
{
    CatchGlide();
    if (m_isStale)
        Fill();
    const auto* section = m_made.value(sectionOf(shelf)).data();
    double to = 0;
    if (m_shown.contains(section)) // its foot at the foot of what can be seen; orders begin at the top
        to = shelf == CurrencyID::NONE ? section->y() - Margin("topMargin")
                                       : section->y() + section->height() + Margin("bottomMargin") - scroll->height();
    if (!isGliding)
        return PutAt(to);
    SwallowTaps(.3);
    m_glide
        = tw::play(tw::value(.3, [=, this, from = Place()](double share) { PutAt(std::lerp(from, to, share)); }), this);
}

void UI_ShopContainer::CatchGlide() // the Flickable goes back to where the finger came down, unless it is told now
{
    if (!m_glide || !m_glide->isAlive())
        return;
    m_glide->kill();
    PutAt(m_glided);
}
