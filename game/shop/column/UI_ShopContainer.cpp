#include "game/shop/column/UI_ShopContainer.h"
#include "base/AssetSystem.h"
#include "base/LanguageManager.h"
#include "engine/run/Loop.h"
#include "engine/scene/Stage.h"
#include "engine/wiring/Guard.h"
#include "game/ads/AdManager.h"
#include "game/board/model/BoardOrders.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/shop/goods/ShopSystem.h"
#include "game/shop/offerwall/UI_Shop_OfferWall.h"
#include "game/shop/shelves/UI_Shop_GemsOrCoins.h"

REGISTER(UI_ShopContainer)

constexpr double gap = 36; // between two sections
// Two sections of one template each.
constexpr auto gems = "UI_Shop_GemsOrCoins/gems", coins = "UI_Shop_GemsOrCoins/coins";
constexpr auto wallBelowGems = "UI_Shop_OfferWall/wallBelowGems", wallBelowCoins = "UI_Shop_OfferWall/wallBelowCoins";

static bool isEventPlayed() // false once the event is over: its goods are of no use then
{
    const auto board = MergeLevelManager::Instance().CurrentLevelType();
    const auto* event = BoardOrders::Of(board);
    return board != MergeLevelType::none && board != MergeLevelType::mainLine && (!event || event->CanEnter(board));
}

// The sections' templates, from top to bottom.
static QStringList sections()
{
    if (isEventPlayed())
        return { "UI_Shop_Dungeon", "UI_Shop_AD", "UI_Shop_MonthCard", "UI_Shop_Daily", "UI_Shop_Discount", gems,
            wallBelowGems, coins, wallBelowCoins };
    return { "UI_Shop_AD", "UI_Shop_MonthCard", "UI_Shop_Offer", "UI_Shop_Daily", "UI_Shop_MainLineTask",
        "UI_Shop_Personal", "UI_Shop_Packages", gems, wallBelowGems, coins, wallBelowCoins };
}

static QString sectionOf(CurrencyID shelf)
{
    switch (shelf) {
    case CurrencyID::Coins:
        return coins;
    case CurrencyID::Gems:
        return gems;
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
    connect(scroll, SIGNAL(dragStarted()), this, SLOT(Forget()));
    ShopSystem::Instance().refreshShopAction.listen(this, &UI_ShopContainer::RefreshShopUI);
    LanguageManager::OnLanguageChangeFinishEvent().listen(this, &UI_ShopContainer::RefreshShopUI);
    AdManager::Instance().playAdEvent.listen(this, &UI_ShopContainer::RefreshShopUI); // adverts may be used up now

    auto& wallet = Currencies::Instance();
    wallet.shortOf.listen(this, [&, this](CurrencyID currency) {
        if (isActive())
            m_wish = { currency, wallet.Amount(currency), Place() };
    });
    for (const auto currency : { CurrencyID::Coins, CurrencyID::Gems })
        HearCurrency(currency, this, [&, this] {
            if (m_wish && wallet.Amount(m_wish->currency) > m_wish->amount)
                GlideTo(std::exchange(m_wish, {})->place);
        });
}

ShopSection* UI_ShopContainer::Section(const QString& name)
{
    if (m_made.contains(name))
        return m_made[name];
    const QString prefab = name.section('/', 0, 0);
    const auto& assets = AssetSystem::Instance();
    auto* item
        = assets.ContainsKey(prefab) ? assets.Instantiate(prefab, content) : nullptr; // null: the section is left out
    auto* section = qobject_cast<ShopSection*>(item);
    m_made[name] = section;
    if (!section)
        return nullptr;
    section->setObjectName(name.section('/', -1));
    section->setVisible(false);
    connect(section, &QQuickItem::heightChanged, this, &UI_ShopContainer::Stack);
    if (auto* shelf = qobject_cast<UI_Shop_GemsOrCoins*>(section))
        shelf->isForCoins = name == coins;
    if (auto* wall = qobject_cast<UI_Shop_OfferWall*>(section))
        wall->place = name == wallBelowCoins ? OfferWall::BelowCoins : OfferWall::BelowGems;
    return section;
}

Steps UI_ShopContainer::Prepare()
{
    for (const QString& name : sections()) {
        Section(name);
        co_await WaitFrame {};
    }
    m_isChanged = false;
    QList<ShopSection*> shown;
    for (const QString& name : sections()) {
        if (!m_isStale) // the player has opened the shop meanwhile, which has filled it
            co_return;
        Refresh(name, shown);
        co_await WaitFrame {};
    }
    m_isStale = m_isChanged;
    Show(shown);
}

void UI_ShopContainer::RefreshShopUI() { m_isStale = m_isChanged = true; }

void UI_ShopContainer::onTick(double)
{
    if (m_isStale && !stage().isFingerOn(scroll) && !scroll->property("moving").toBool())
        Fill();
}

void UI_ShopContainer::Fill()
{
    m_isStale = false;
    QList<ShopSection*> shown;
    for (const QString& name : sections())
        Refresh(name, shown);
    Show(shown);
}

void UI_ShopContainer::Refresh(const QString& name, QList<ShopSection*>& shown)
{
    if (auto* section = Section(name))
        guard(section->className(), "RefreshUIData", [&] {
            if (section->RefreshUIData())
                shown << section;
        });
}

void UI_ShopContainer::Show(const QList<ShopSection*>& sections)
{
    m_shown = sections;
    Stack();
}

// When sections come, go or grow, what the player reads stays where it is.
void UI_ShopContainer::Stack()
{
    const double top = Place() + Margin("topMargin");
    std::optional<double> shift;
    if (top <= 0)
        shift = 0; // the player is at the top, and shall see what is new there
    bool hasMoved = false;
    double end = -gap;
    for (auto* section : m_shown) {
        const double by = end + gap - section->y();
        if (section->isVisible() && section->y() + section->height() > top) {
            shift = shift.value_or(by);
            hasMoved |= by != shift;
        }
        section->setPosition({ (content->width() - section->width()) / 2, end + gap });
        end = section->y() + section->height();
    }
    content->setHeight(std::max(0., end));
    if (hasMoved)
        SwallowTaps(.3);
    if (loop().unscaledTime < m_locatedUntil)
        PutAt(PlaceOf(m_located));
    else if (shift.value_or(0) != 0)
        PutAt(Place() + *shift);
    ShowSections();
}

void UI_ShopContainer::ShowSections()
{
    constexpr double spare = 200; // how far outside the view sections are ready to be seen
    const double top = Place() - spare, end = Place() + scroll->height() + spare;
    for (ShopSection* section : m_made)
        if (section)
            section->setVisible(
                m_shown.contains(section) && section->y() < end && section->y() + section->height() > top);
}

void UI_ShopContainer::PutAt(double place)
{
    const double start = -Margin("topMargin"), end = content->height() + Margin("bottomMargin") - scroll->height();
    QMetaObject::invokeMethod(scroll, "cancelFlick");
    scroll->setProperty("contentY", m_glided = std::clamp(place, start, std::max(start, end)));
}

double UI_ShopContainer::PlaceOf(CurrencyID shelf) const
{
    const auto* section = m_made.value(sectionOf(shelf)).data();
    if (!m_shown.contains(section))
        return -Margin("topMargin");
    if (shelf == CurrencyID::NONE)
        return section->y() - Margin("topMargin");
    if (const auto* wall = m_made.value(wallBelowGems).data(); shelf == CurrencyID::Gems && m_shown.contains(wall))
        section = wall; // who is short of gems also sees where to earn some
    return section->y() + section->height() + Margin("bottomMargin") - scroll->height(); // the whole section is seen
}

void UI_ShopContainer::Locate(CurrencyID shelf, bool isGliding)
{
    if (m_isStale)
        Fill();
    if (!isGliding) {
        Forget();
        m_located = shelf;
        m_locatedUntil = loop().unscaledTime + .2; // some sections only know their height once they are drawn
        return PutAt(PlaceOf(shelf));
    }
    GlideTo(PlaceOf(shelf));
}

void UI_ShopContainer::GlideTo(double to)
{
    CatchGlide();
    SwallowTaps(.3);
    const auto step = [=, this, from = Place()](double share) { PutAt(std::lerp(from, to, share)); };
    m_glide = tw::play(tw::value(.3, step), this);
}

void UI_ShopContainer::Forget()
{
    m_wish.reset();
    CatchGlide();
}

void UI_ShopContainer::CatchGlide() // without this, the Flickable would go back to where the finger came down
{
    if (!m_glide || !m_glide->isAlive())
        return;
    m_glide->kill();
    PutAt(m_glided);
}
