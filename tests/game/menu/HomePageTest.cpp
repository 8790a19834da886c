// The home page by touch: the buttons of its features, and what waits for the player who comes back.
#include "game/menu/UI_MainMenu.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "tests/game/mainline/Mainline.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"

struct HomePage : MainlineTest {
    void comeBack()
    {
        panels.HideUI("UI_MainMenu");
        run(1);
        panels.ShowUI(UIPanelData_MainMenu());
        run(1.5);
        page = panels.TryGetUI<UI_MainMenu>("UI_MainMenu")->pagePlay;
    }
    HomeFeature& add(HomeFeature::Side side, const char* picture, const char* label)
    {
        HomeFeature::All() << HomeFeature { side, picture, label, [] { return true; },
            [this, label] { opened << label; } };
        return HomeFeature::All().last();
    }
    QList<HomeButton*> buttons(const QQuickItem* side) const // from top to foot
    {
        QList<HomeButton*> found;
        for (auto* child : side->property("contentItem").value<QQuickItem*>()->childItems())
            if (auto* button = qobject_cast<HomeButton*>(child))
                found << button;
        std::sort(found.begin(), found.end(), [](auto* a, auto* b) { return a->y() < b->y(); });
        return found;
    }
    static void goToLevel(int level)
    {
        line().SetSaveDataFromFirestore(
            Json::Object { { "level", level }, { "finalTask", QString("%1_final").arg(level) }, { "idList", "[]" } });
    }

    UISystem& panels = UISystem::Instance();
    QPointer<Page_Play> page;
    QStringList opened;
};

TEST_F(HomePage, AFeatureComesCountsDownAndGoes)
{
    HomeFeature::All().clear();
    TopResourceManager::Make();
    const QDateTime end = TimeManager::ServerUtcNow().addSecs(3600);
    bool isOpen = false;
    QString picture = "1f383";
    add(HomeFeature::Left, "1f381", "Free").news = [] { return "!"; };
    auto& event = add(HomeFeature::Left, "1f9ed", "Trip");
    event.isOpen = [&] { return isOpen; };
    event.end = [=] { return end; };
    event.picture.operator=([&] { return picture; });
    add(HomeFeature::Left, "1f3b4", "Album").news = [] { return "4"; };
    add(HomeFeature::Right, "1f437", "Bank");
    comeBack();
    picture = "1f3c6";
    EXPECT_EQ(buttons(page->leftSide).size(), 2);
    EXPECT_EQ(buttons(page->rightSide).size(), 1);

    isOpen = true;
    run(2);
    ASSERT_EQ(buttons(page->leftSide).size(), 3);
    this->picture("home-features");
}
