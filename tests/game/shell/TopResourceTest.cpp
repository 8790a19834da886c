#include "base/TimeManager.h"
#include "game/shell/player/MergeLevelDefinition.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shell/wallet/InfiniteEnergySystem.h"
#include "game/shell/wallet/MergeTwoSystem.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "game/shell/wallet/UIPanel_ActiveDoubleEnergyTip.h"
#include "game/shell/wallet/UIPanel_ChangeDoubleEnergy.h"
#include "game/shell/wallet/UI_Currency_Item.h"
#include "game/shell/wallet/UI_Main_Experience.h"
#include "sdk/core/config/ConfigService.h"
#include "tests/support/SavedGame.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiBar.h"
#include "ui/widgets/words/UiTitle.h"

struct TopResource : SavedGameTest {
    TopResource()
    {
        setClocks("2026-03-01T10:00:00Z");
        Quelto::ConfigService::Initialize(true);
        MergeLevelDefinition::Init();
        Currencies::Instance().Init();
        TopResourceManager::Make();
        run(.5);
    }
    ~TopResource() override
    {
        stage().window.resize(540, 1080);
        stage().setInsets({});
    }
    TopResourceManager& bar() { return *UISystem::Instance().TryGetUI<TopResourceManager>("UI_TopResource"); }
    Currencies& wallet = Currencies::Instance();
};

TEST_F(TopResource, ShowsWhatIsOwned)
{
    wallet.Spend(CurrencyID::Energy, 16, "tap");
    wallet.Add(CurrencyID::Coins, 2350, "gift");
    PlayerData::Instance().AddExperience(25); // level 1 takes 20, level 2 takes 30
    RefreshCurrency(CurrencyID::Exp);
    run(1);
    EXPECT_EQ(bar().gO_Energy->shown(), 84);
    EXPECT_EQ(bar().gO_Energy->timer(), "02:00");
    EXPECT_EQ(bar().gO_Coin->shown(), 2450);
    EXPECT_EQ(bar().gO_Coin->timer(), "");
    EXPECT_EQ(bar().gO_Exp->lbl_exp->text(), "2");
    EXPECT_FLOAT_EQ(bar().gO_Exp->slider_exp->value(), 5 / 30.);

    InfiniteEnergySystem::Instance().AddInfiniteEnergyTime(2 * 3600 + 600);
    run(1);
    picture("top_endless");
    EXPECT_TRUE(bar().gO_Energy->endless());
    EXPECT_EQ(bar().gO_Energy->timer(), "2h 10m");
}

TEST_F(TopResource, ANewLevelIsCelebrated)
{
    const auto* star = bar().gO_Exp->star.get();
    PlayerData::Instance().AddExperience(15);
    RefreshCurrency(CurrencyID::Exp);
    run(.8);
    EXPECT_EQ(star->scale(), 1);
    PlayerData::Instance().AddExperience(15);
    RefreshCurrency(CurrencyID::Exp);
    run(.9);
    EXPECT_GT(star->scale(), 1.5);
    EXPECT_EQ(bar().gO_Exp->lbl_exp->text(), "2");
    picture("top_level");
    run(2);
    EXPECT_EQ(star->scale(), 1);
    EXPECT_FLOAT_EQ(bar().gO_Exp->slider_exp->shown(), 10 / 30.);
}

TEST_F(TopResource, OffersDoubleEnergyOnTheBoardFromItsLevelOn)
{
    const QQuickItem* button = bar().btn_DoubleEnergy;
    auto* board = qobject_cast<UIPanelBase*>(fromText("UIPanelBase { mainGroup: group; Item { id: group } }"));
    UISystem::Instance().AddResident("UIPanel_Merge", board);
    PlayerData::Instance().curLevelIndex = 9;
    wallet.Spend(CurrencyID::Energy, 1, "tap");
    EXPECT_FALSE(button->isVisible());
    PlayerData::Instance().curLevelIndex = 10;
    wallet.Spend(CurrencyID::Energy, 1, "tap");
    EXPECT_TRUE(button->isVisible());
    EXPECT_EQ(bar().btn_DoubleEnergy->text(), "x1");
    MergeTwoSystem::Instance().SetDoubleEnergy(true);
    EXPECT_EQ(bar().btn_DoubleEnergy->text(), "x2");
    run(1);
    picture("top_double");
    board->setVisible(false);
    EXPECT_FALSE(button->isVisible());
}

TEST_F(TopResource, DoubleEnergyIsSwitchedByButtonAndLever)
{
    auto& panels = UISystem::Instance();
    const auto isOn = [] { return MergeTwoSystem::Instance().DoubleEnergyType(); };
    MergeTwoSystem::ShowSwitchPanel();
    run(1);
    auto* panel = panels.TryGetUI<UIPanel_ChangeDoubleEnergy>("UIPanel_ChangeDoubleEnergy");
    ASSERT_TRUE(panel);
    picture("double-off");
    click(panel->lever);
    EXPECT_TRUE(isOn());
    run(1);
    picture("double-on");
    click(panel->btn_changeState);
    EXPECT_FALSE(isOn());
    run(1);
    click(panel->btn_changeState);
    EXPECT_TRUE(isOn());
    panel->Close();
    run(.6);
    picture("double-tip");
    auto* tip = panels.TryGetUI<UIPanel_ActiveDoubleEnergyTip>("UIPanel_ActiveDoubleEnergyTip");
    ASSERT_TRUE(tip);
    EXPECT_EQ(tip->txt->text(), "On");
    EXPECT_TRUE(tip->go_on->isVisible());
    EXPECT_FALSE(tip->go_off->isVisible());
    run(1.5);
    EXPECT_FALSE(panels.HasUI()) << "it goes by itself";
}

TEST_F(TopResource, TheGearOpensTheSettingsOnceHoweverOftenItIsTapped)
{
    auto& panels = UISystem::Instance();
    for (const double pause : { 0., .1, .6, .6 }) {
        run(pause);
        click(bar().btn_setting);
    }
    run(1);
    EXPECT_EQ(panels.TryGetUIList({ "UIPanel_Setting" }).size(), 1);
    EXPECT_FALSE(bar().newMail->IsShown());
}

TEST_F(TopResource, LooksAgainWhenItComesBack)
{
    EXPECT_TRUE(FlyTargets::Instance().coins);
    UISystem::Instance().HideTopResource();
    EXPECT_FALSE(FlyTargets::Instance().coins);
    wallet.Add(CurrencyID::Coins, 5, "gift");
    UISystem::Instance().ShowTopResource();
    EXPECT_TRUE(FlyTargets::Instance().coins);
    EXPECT_EQ(bar().gO_Coin->value(), 105);
}

TEST_F(TopResource, FitsEveryScreen)
{
    wallet.Spend(CurrencyID::Energy, 16, "tap");
    wallet.Add(CurrencyID::Coins, 9899, "gift");
    wallet.Add(CurrencyID::Gems, 9899, "gift");
    PlayerData::Instance().AddExperience(800);
    RefreshCurrency(CurrencyID::Exp);
    struct Screen {
        const char* name;
        QSize size;
        double notch;
    };
    for (const auto& [name, size, notch] : { Screen { "top_9x16", { 540, 960 }, 0 },
             { "top_9x19.5", { 540, 1170 }, 44 }, { "top_3x4", { 810, 1080 }, 0 } }) {
        stage().window.resize(size);
        QCoreApplication::processEvents();
        stage().setInsets({ 0, notch, 0, 0 });
        run(1);
        picture(name);
        QList<QRectF> places;
        for (const QQuickItem* cell :
            QList<QQuickItem*> { bar().gO_Exp, bar().gO_Energy, bar().gO_Coin, bar().gO_Gem, bar().btn_setting }) {
            const QRectF place = cell->mapRectToItem(stage().canvas, cell->boundingRect());
            EXPECT_TRUE(QRectF({}, stage().canvas->size()).contains(place)) << name;
            EXPECT_GE(place.top(), stage().safeArea().top()) << name;
            for (const QRectF& other : places)
                EXPECT_LT((place & other).width(), 8) << name;
            places << place;
        }
    }
}
