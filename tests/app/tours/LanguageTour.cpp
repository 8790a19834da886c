// The settings can be opened over many panels. If the language changes there, these panels must speak it, too.
#include "app/drive/Sight.h"
#include "game/cards/album/UIPanel_CollectCardData_Vorl.h"
#include "game/seasons/boards/BranchSystem.h"
#include "game/seasons/branch/UIPanelData_BranchRedeem.h"
#include "tests/app/tours/Tour.h"

// Opens each of several panels in English, changes the language through the settings on top of it,
// and compares the texts before and after. The tour runs under one name and starts in English, and
// each round ends in English again.
struct AnotherLanguage : Tour {
    AnotherLanguage() : Tour({ "anew", "en" }) {}
    static void TearDownTestSuite() {} // this test needn't meet every panel, as the tours must

    static UISystem& panels() { return UISystem::Instance(); }
    static bool isLetter(QChar sign) { return sign.isLetter(); }
    // Collects what the screen shows under the given panel. Texts without a letter, such as
    // "12/30", are left out, as they are the same in both languages. Sorting makes two lists equal
    // even if the items are seen in another order.
    static QStringList textsOf(const QString& panel)
    {
        QStringList texts;
        for (const auto& seen : SeenItems())
            if (seen.path.contains(panel) && std::ranges::any_of(seen.text, &isLetter))
                texts << seen.text;
        texts.sort();
        return texts;
    }
    void choose(const char* name)
    {
        // The way a player goes: the settings' button, the language button there, then the
        // language by its own name. Each tap needs the panel that the one before has opened.
        for (const QString& way : { QString("TopResource/settings"), QString("UIPanel_Setting/language"),
                 QString("UIPanel_ChooseLanguage/") + name }) {
            does("touch " + way);
            run(2);
        }
        // The languages lie over the settings, so they go first. Both are hidden by name, which
        // leaves the panel below open for the comparison.
        for (const char* panel : { "UIPanel_ChooseLanguage", "UIPanel_Setting" }) {
            panels().HideUI(panel);
            run(1);
        }
    }
};

TEST_F(AnotherLanguage, IsSpokenByWhateverIsOpen)
{
    does("points 300");
    const auto plain = [](const char* panel) { return std::make_shared<UIPanelDataBase>(panel, UIShowLayer::Popup); };
    const UIRequest requests[] { std::make_shared<UIPanel_CollectCardData_Vorl>("Season1_Town"),
        std::make_shared<UIPanelData_BranchRedeem>(BranchSystem::Instance().Board()), plain("UIPanel_SignIn"),
        plain("UIPanel_BuyBattlePass"), plain("UIPanel_BattlePass"), plain("UIPanel_DailyTask") };
    // Each request is shown twice: first to change the language under it, then to open it anew in
    // German. The second opening tells what the texts should be, so no translation is written down
    // here.
    for (const auto& request : requests) {
        const QString panel = request->UIPrefabName;
        SCOPED_TRACE(panel.toStdString());
        panels().ShowUI(request);
        run(4);
        const QStringList english = textsOf(panel);
        choose("Deutsch");
        const QStringList german = textsOf(panel);
        // If the panel has no text with letters, both lists are empty and equal, and this fails
        // too.
        EXPECT_NE(german, english);
        close();
        panels().ShowUI(request);
        run(4);
        EXPECT_EQ(german, textsOf(panel)) << "as it speaks when it opens";
        // The next panel's first reading must be English, or it would be compared with German.
        choose("English");
        close();
    }
}
