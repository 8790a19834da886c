#include "app/start/GameTables.h"
#include "engine/wiring/Upstairs.h"
#include "game/items/CardSeason.h"
#include "game/items/MergeItemChain.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/player/UIPanel_NewAvatarTips.h"
#include "game/shell/prizes/Item_GiftBag.h"
#include "game/shell/prizes/Item_Show.h"
#include "game/shell/prizes/PrizeRow.h"
#include "game/shell/prizes/SimpleItem.h"
#include "game/shell/prizes/UINovicePackageItem.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shell/tips/InfoBubble.h"
#include "game/shell/tips/ItemBook.h"
#include "game/shell/tips/ItemShop.h"
#include "game/shell/tips/ItemTips.h"
#include "game/shell/tips/ShowItemInfo.h"
#include "game/shell/tips/UIPanel_ShowDescTip.h"
#include "game/shell/tips/UIPanel_ShowText.h"
#include "game/shell/tips/UIPanel_ShowTip.h"
#include "game/shell/tips/UI_ShowTip_Item.h"
#include "sdk/core/config/ConfigService.h"
#include "tests/support/SavedGame.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/layout/IconRoot.h"
#include "ui/widgets/surfaces/UiCell.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiTitle.h"

struct Tips : SavedGameTest {
    Tips() { loadTables(); }

    void loadTables(const QString& tables = {}) // `tables` as a server sends them; empty: the built-in ones
    {
        if (!tables.isEmpty()) {
            restart();
            Quelto::SaveUtils::SetLong("net_config_lastversion", 99);
            Quelto::SaveUtils::SetString("net_config_99", R"({"version": 99, "remoteUrl": "", )" + tables + "}");
        }
        Quelto::ConfigService::Initialize(true);
        loop().startSteps(nullptr, LoadAllConfig);
        run(.5);
    }
    static const MergeItemDefinition& item(const QString& key) { return *MergeItemDefinition::Find(key); }
    static UISystem& panels() { return UISystem::Instance(); }
    template <class T>
    static T* make(const QString& name, QPointF place = { 460, 1000 }) // makes an item on the screen below the panels
    {
        auto* made = catalogue().make(name, panels().GetUIParent(UIShowLayer::Normal));
        made->setPosition(place);
        return qobject_cast<T*>(made);
    }

    // The button that stands over an item.
    static ShowItemInfo* button(const QString& key, QPointF place = { 460, 1000 })
    {
        auto* cell = make<SimpleItem>("SimpleItem", place);
        cell->RefreshItem({ key, 1 }, { .hasInfo = true, .hasCount = false });
        return cell->m_info;
    }
    template <class T> static QList<T*> in(QQuickItem* root)
    {
        QList<T*> found;
        for (auto* child : root->childItems())
            if (auto* one = qobject_cast<T*>(child))
                found << one;
        return found;
    }
};

// Every kind of item is explained by its own tip, opened by touch.
TEST_F(Tips, EachKindOfItemTellsWhatThereIsToTell)
{
    struct Case {
        const char *key, *panel, *title;
        bool isChain;
        int contents, origins;
        const char* picture = "";
    };
    FlyTargets::Instance().board = MergeLevelType::branch_SpurLine5;
    for (const auto& [key, panel, title, isChain, contents, origins, name] : {
             Case { "Desserts_3", "UIPanel_ShowTip", "Desserts", true, 0, 2, "tip-goods" },
             Case { "EXP_2", "UIPanel_ShowTip", "Experience", true, 0, 1, "tip-exp" },
             Case { "MagicWand", "UIPanel_ShowTip", "Magic Wand", false, 0, 0, "tip-wand" },
             Case { "Blender_6", "UIPanel_ShowCountTip", "Sweet Kitchen", true, 6, 1, "tip-producer" },
             Case { "MorningRooster_1", "UIPanel_ShowCountTip", "Morning Rooster", false, 1, 0 },
             Case { "Candy_Boxed", "UIPanel_ShowCountTip", "Boxed Sweets", false, 3, 0, "tip-boxed" },
             Case { "MoonClock_1", "UIPanel_ShowOutputTip", "Moon Clock", false, 4, 0, "tip-guest" },
             Case { "Energy_2", "UIPanel_ShowSpecialTip", "Energy", true, 0, 0, "tip-special" },
             Case { "SubEXP_2", "UIPanel_ShowRareTip", "Season Badges", true, 0, 2, "tip-rare" },
         }) {
        SCOPED_TRACE(key);
        auto* info = button(key);
        EXPECT_EQ(info->icon_Lightning && info->icon_Lightning->isVisible(), item(key).NeedEnergy);
        click(info);
        run(1);
        auto* tip = panels().IsFirstUI<UIPanel_ShowTip>(panel);
        ASSERT_TRUE(tip);
        EXPECT_EQ(tip->lbl_Title->text(), title);
        EXPECT_EQ(in<UI_ShowTip_Item>(tip->m_ChainRoot).size(), isChain ? item(key).ChainObj->ChainSize() : 0);
        EXPECT_EQ(in<UI_ShowTip_Item>(tip->m_ContainRoot).size(), contents);
        EXPECT_EQ(in<UI_ShowTip_Item>(tip->m_SpawnBgGrid).size(), origins);
        picture(name);
        click(findItem(tip, "close"));
        run(1);
        EXPECT_FALSE(panels().HasUI());
        destroyItem(info->parentItem());
    }
    EXPECT_EQ(logged, QStringList());
}

// These items are for sale before the player has used one.
TEST_F(Tips, BoostersAndCurrenciesTellWhatTheyDo)
{
    for (const auto& [key, does] : { std::pair("TimeBooster_1", "Skips a quarter of an hour."),
             { "Energy_2", "12 energy, still fizzing. Tap it!" } }) {
        ShowItemTip(item(key));
        run(1);
        auto* tip = panels().IsFirstUI<UIPanel_ShowTip>("UIPanel_ShowSpecialTip");
        ASSERT_TRUE(tip);
        EXPECT_EQ(tip->m_LblDiscribe->text(), does);
        tip->Close();
        run(1);
    }
}

// The tallest of all tips, on the shortest and the longest phone and on a tablet.
TEST_F(Tips, EveryScreenHoldsAWholeTip)
{
    const auto shape = [](QSize size) {
        stage().window.resize(size);
        QCoreApplication::processEvents();
    };
    for (const auto& [name, size] :
        { std::pair("9-16", QSize(540, 960)), { "9-195", { 540, 1170 } }, { "3-4", { 810, 1080 } } }) {
        shape(size);
        ShowItemTip(item("Blender_10"));
        run(1);
        picture(QString("tip-") + name);
        auto* tip = panels().TryGetUI<UIPanel_ShowTip>("UIPanel_ShowCountTip");
        EXPECT_TRUE(tip->boundingRect().contains(tip->mapRectFromItem(tip->mainGroup, tip->mainGroup->boundingRect())))
            << name;
        click(QPointF(20, 20)); // beside the tip
        run(1);
        EXPECT_FALSE(panels().HasUI());
    }
    shape({ 540, 1080 });
}

TEST_F(Tips, WhatNeedsOnlyWordsIsClosedByATouchBesideThem)
{
    click(button("GoldenHour_1"));
    run(1);
    picture("tip-description");
    auto* tip = panels().IsFirstUI<UIPanel_ShowDescTip>("UIPanel_ShowDescTip");
    ASSERT_TRUE(tip);
    click(tip->t_desc); // a tap on the tip's own paper closes nothing
    run(1);
    ASSERT_TRUE(panels().IsFirstUI<UIPanel_ShowDescTip>("UIPanel_ShowDescTip"));
    EXPECT_EQ(tip->t_title->text(), "Golden Hour");
    click(QPointF(20, 20));
    run(1);

    panels().ShowUI(UIPanelData_ShowText("Bring the baker his recipes before the day is over.", UIShowLayer::Popup));
    run(1);
    picture("tip-text");
    click(stage().center());
    run(1);
    EXPECT_TRUE(panels().IsFirstUI<UIPanel_ShowText>("UIPanel_ShowText"));
    click(QPointF(20, 20));
    run(1);
    EXPECT_FALSE(panels().HasUI());
}

TEST_F(Tips, ATipOpensFromATipAndTheFourthClosesTheThird)
{
    loadTables(R"("MergeObjectConfig": [{"PrefabName": "Desserts_1", "Origin": "Desserts_2"},
        {"PrefabName": "Desserts_2", "Origin": "Desserts_3"}, {"PrefabName": "Desserts_3", "Origin": "Desserts_4"},
        {"PrefabName": "Desserts_4", "Origin": "Desserts_1"}])");
    const auto explained = [] {
        QStringList items;
        for (auto* tip : OpenChainTips())
            items << tip->data<UIPanelData_ShowTip>()->item.PrefabName;
        return items;
    };
    click(button("Desserts_1"));
    for (int i = 0; i < 3; ++i) {
        run(1);
        click(
            in<UI_ShowTip_Item>(panels().TryGetUI<UIPanel_ShowTip>("UIPanel_ShowTip")->m_SpawnBgGrid).first()->m_info);
    }
    run(2);
    EXPECT_EQ(explained(), QStringList({ "Desserts_4", "Desserts_2", "Desserts_1" }));
    for (QStringList left = explained(); !left.isEmpty(); run(1)) {
        EXPECT_EQ(explained(), left);
        left.removeFirst();
        click(findItem(panels().TryGetUI("UIPanel_ShowTip"), "close"));
    }
    EXPECT_FALSE(panels().HasUI());
}

TEST_F(Tips, AQuickSeriesOfTapsOpensOneTip)
{
    auto* info = button("Desserts_3");
    for (int i = 0; i < 8; ++i) {
        click(info);
        run(.03);
        picture(); // lays out the tip
    }
    run(1);
    EXPECT_EQ(OpenChainTips().size(), 1);
}

TEST_F(Tips, WhatComesOutOfAnItem)
{
    const auto list = [](int from, int to) {
        QString entries;
        for (int i = from; i <= to; ++i)
            entries += QString(R"(, "Item_%1": "n%2", "Chance_%1": 1)").arg(i - from + 1).arg(i);
        return entries;
    };
    loadTables(R"("LootTable": [
            {"Loot_Table_Name": "Loot_A", "Item_1": "a1", "Chance_1": 1, "Item_2": "Loot_B", "Chance_2": 1,
                "Item_3": "a2", "Chance_3": 1},
            {"Loot_Table_Name": "Loot_B", "Item_1": "b1", "Chance_1": 1, "Item_2": "a1", "Chance_2": 1,
                "Item_3": "Loot_A", "Chance_3": 1, "Item_4": "b2", "Chance_4": 1},
            {"Loot_Table_Name": "Loot_Cards", "Item_1": "a1", "Chance_1": 1, "Item_2": "Season_Pack1", "Chance_2": 1},
            {"Loot_Table_Name": "Loot_Many")"
        + list(1, 11) + R"(, "Item_12": "Loot_More", "Chance_12": 1},
            {"Loot_Table_Name": "Loot_More")"
        + list(12, 20) + R"(}],
        "MergeObjectConfig": [
            {"PrefabName": "Chest", "Categories": "finiteContainer", "Pond": "Loot_A"},
            {"PrefabName": "Trunk", "Categories": "finiteContainer", "Pond": "Loot_Many"},
            {"PrefabName": "Hen", "Categories": "produced", "AutomaticOutput": "Egg"},
            {"PrefabName": "Blender", "Categories": "container", "Pond": "Loot_Cards"},
            {"PrefabName": "Empty", "Categories": "container", "Pond": "Loot_None"},
            {"PrefabName": "Parcel", "Categories": "taskBox", "Pond": "Loot_A", "UnlockChapter": "3,Egg;10,Loot_B"}])");
    EXPECT_EQ(ContentsOf(item("Chest")), QStringList({ "a1", "a2", "b1", "b2" }));
    EXPECT_EQ(ContentsOf(item("Trunk")).size(), 12);
    EXPECT_EQ(ContentsOf(item("Hen")), QStringList("Egg"));
    EXPECT_EQ(ContentsOf(item("Empty")), QStringList());
    EXPECT_EQ(ContentsOf(item("Blender")), QStringList("a1"));
    struct : CardSeason {
        bool IsRunning() const override { return true; }
    } album;
    setUpstairs<CardSeason>(&album);
    EXPECT_EQ(ContentsOf(item("Blender")), QStringList({ "a1", "Season_Pack1" }));
    setUpstairs<CardSeason>(nullptr);
    for (const auto& [level, contents] :
        { std::pair(3, QStringList("Egg")), { 5, { "b1", "a1", "b2", "a2" } }, { 11, {} } }) {
        PlayerData::Instance().curLevelIndex = level;
        EXPECT_EQ(ContentsOf(item("Parcel")), contents) << level;
    }
}

TEST_F(Tips, AChainKeepsSecretsAndSellsWhatTheShopHas)
{
    struct Book : ItemBook {
        bool IsDiscovered(const QString& key) const override { return key < "Desserts_4"; }
    } book;
    struct Shop : ItemShop {
        int left = 2;
        bool ChickItemCanBuy(const QString& key) const override { return left && key == "Desserts_2"; }
        int GetItemPrice(const QString&) const override { return 3; }
        void BuyShopItem(const QString&, QPointF, std::function<void(bool)> bought) override { bought(left-- > 0); }
    } shop;
    setUpstairs<ItemBook>(&book);
    setUpstairs<ItemShop>(&shop);
    ShowItemTip(item("Desserts_5"), true);
    run(1);
    picture("tip-secrets");
    const auto cells = in<UI_ShowTip_Item>(panels().TryGetUI<UIPanel_ShowTip>("UIPanel_ShowTip")->m_ChainRoot);
    QString seen;
    for (auto* cell : cells)
        seen += QString(cell->bg->icon() == "2754" ? "?"
                        : cell->bg->locked()       ? "*"
                                                   : ".")
            + (cell->m_ArrowGO->isVisible() ? ">" : "|");
    EXPECT_TRUE(seen.startsWith(".>.>.>?|*>?>")) << seen.toStdString();
    click(cells[1]->btn_buy);
    EXPECT_TRUE(cells[1]->btn_buy->isVisible());
    run(1.6);
    click(cells[1]->btn_buy);
    EXPECT_FALSE(cells[1]->btn_buy->isVisible());
}

// Whatever stands at the edge of the screen, its bubble is whole; the next touch closes it and presses nothing.
TEST_F(Tips, ABubbleTellsWhatIsInABagOrAPackOfCards)
{
    struct Album : CardSeason {
        std::optional<CardPack> Pack(const QString& key) const override
        {
            return key == "Season_Pack2" ? std::optional<CardPack>({ 3, 7 }) : std::nullopt;
        }
    } album;
    setUpstairs<CardSeason>(&album);
    for (const char* key : { "ThankYouLetter_1", "Season_Pack2" })
        for (const double x : { 0., 460., 930. }) {
            auto* info = make<Item_Show>("Item_Show", { x, 30 })->btn_info.get();
            info->RefreshPrefabName(key);
            click(info);
            run(.5);
            auto* bubble = qobject_cast<InfoBubble*>(stage().canvas->childItems().last());
            ASSERT_TRUE(bubble) << key;
            picture(x ? "" : QString("bubble-") + key);
            EXPECT_TRUE(bubble->boundingRect().contains(
                bubble->trans_Back->boundingRect().translated(bubble->trans_Back->position())));
            click(info);
            run(.1);
            EXPECT_FALSE(qobject_cast<InfoBubble*>(stage().canvas->childItems().last()));
            destroyItem(info->parentItem());
        }
    EXPECT_FALSE(panels().HasUI());
}

TEST_F(Tips, ANewPortraitIsWornOnDemand)
{
    for (const auto& [avatar, worn] : { std::pair("Icon_Reward_Stars", "Avatar6"), { "Avatar_BP1", "Avatar_BP1" } }) {
        panels().ShowUI(UIPanelData_NewAvatarTips(avatar));
        run(1);
        picture("new-avatar");
        click(panels().TryGetUI<UIPanel_NewAvatarTips>("UIPanel_NewAvatarTips")->btn_changeAvatar);
        run(1);
        EXPECT_EQ(PlayerData::Instance().GetLocalPlayerHeadIcon(), worn);
    }
    panels().ShowUI(UIPanelData_NewAvatarTips(""));
    run(1);
    EXPECT_FALSE(panels().HasUI());
}

// Shows the same rewards in each kind of cell.
TEST_F(Tips, CellsTellOfARewardWhatThereIsToTell)
{
    struct Case {
        MergeRewardItem reward;
        const char *name, *amount, *shown;
        bool hasInfo;
    };
    double x = 40;
    for (const auto& [reward, name, amount, shown, hasInfo] : {
             Case { { "Blender_4", 1 }, "Little Blender", "Level 4", "", true },
             Case { { "coins", 250 }, "Coins", "x250", "x250", false },
             Case { { "needle", 3 }, "Bubble Needles", "x3", "x3", false },
             Case { { "ThankYouLetter_1", 2 }, "Thank-You Letter", "Level 1", "x2", true },
         }) {
        SCOPED_TRACE(reward.name.toStdString());
        auto* gift = make<Item_GiftBag>("Item_GiftBag", { x, 200 });
        gift->SetData(reward);
        gift->ShowDouble(.3);
        EXPECT_EQ(gift->text_name->text(), name);
        EXPECT_EQ(gift->text_lv->text(), amount);
        EXPECT_EQ(gift->btnInfo->isVisible(), hasInfo);
        auto* row = make<UINovicePackageItem>("UINovicePackageItem", { 200, 900 + x * .8 });
        row->SetData(reward);
        EXPECT_EQ(row->text_count->text(), reward.num > 1 ? shown : amount);
        auto* show = make<Item_Show>("Item_Show", { x, 560 });
        show->SetData(reward);
        EXPECT_EQ(show->text_Count->text(), shown);
        auto* simple = make<SimpleItem>("SimpleItem", { x, 730 });
        simple->RefreshItem(reward, { .hasInfo = true, .showBG = true, .showYes = reward.num > 1 });
        EXPECT_EQ(simple->m_info->isVisible(), hasInfo);
        x += 250;
    }
    run(2);
    picture("reward-cells");
}

TEST_F(Tips, ARowOfPrizesIsFilledAnew)
{
    auto* row = fromText("Row { x: 100; y: 1000; spacing: 20; PrizeRow {} }");
    auto* prizes = row->findChild<PrizeRow*>();
    const auto shown = [row] {
        QStringList counts;
        for (auto* cell : in<SimpleItem>(row))
            if (cell->isVisible())
                counts << cell->t_count->text();
        return counts.join(' ');
    };
    prizes->Show({ { "coins", 100 }, { "Blender_4", 2 }, { "gems", 5 } }, { .hasInfo = true });
    EXPECT_EQ(shown(), "100 2 5");
    picture("prizes");
    prizes->Show({ { "energy", 20 } }, { .hasCount = false });
    EXPECT_EQ(shown(), "");
    prizes->Show({ { "energy", 20 }, { "coins", 7 } }, {});
    EXPECT_EQ(shown(), "20 7");
    EXPECT_EQ(in<SimpleItem>(row).size(), 3) << "the cells have stayed";
}
