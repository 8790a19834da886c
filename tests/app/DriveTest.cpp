#include "app/drive/Drive.h"
#include "app/drive/Sight.h"
#include "base/Localization.h"
#include "engine/run/Clock.h"
#include "native/LocalNative.h"
#include "sdk/core/time/ServerClock.h"
#include "tests/support/Game.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/controls/UiButton.h"
#include <QTemporaryDir>

struct DriveTest : GameTest {
    QTemporaryDir folder;
    LocalNative native { folder.path() };
    const FaultLog faults;
    Drive drive { native, faults };

    std::string ask(const QString& line) { return drive.Answer(line).write(); }
    int clicksOn(const QString& item, const QString& place)
    {
        int clicks = 0;
        findItem<UiButton>(stage().canvas, item)->onClick = [&] { ++clicks; };
        ask("touch " + place);
        return clicks;
    }
};

TEST_F(DriveTest, TouchesWhatAPlayerCouldTouch)
{
    fromText("Item { objectName: 'shop'; width: 1080; height: 2160;"
             "UiButton { objectName: 'buy'; text: 'Buy'; quick: true } UiButton { objectName: 'gone'; visible: false; "
             "y: 200 }"
             "UiButton { objectName: 'covered'; y: 400 } UiButton { objectName: 'below'; y: 2300 }"
             "Item { clip: true; y: 800; width: 300; height: 100; UiButton { objectName: 'cut'; y: 150 } }"
             "Item { objectName: 'deaf'; y: 1200; width: 50; height: 50 }"
             "TouchItem { objectName: 'cover'; y: 400; width: 300; height: 150 } }");
    fromText("Item { objectName: 'popup'; y: 600; UiButton { objectName: 'buy'; quick: true } }");

    EXPECT_EQ(clicksOn("shop/buy", "shop/buy"), 1);
    EXPECT_EQ(clicksOn("shop/buy", "100 60"), 1);
    EXPECT_EQ(clicksOn("shop/buy", "buy"), 0) << "the one in front is meant";
    EXPECT_EQ(clicksOn("popup/buy", "buy"), 1);
    for (const char* name : { "gone", "covered", "below", "cut", "deaf", "buy/shop", "shop/popup/buy" })
        EXPECT_NE(ask(QString("touch ") + name).find("error"), std::string::npos) << name;
}

TEST_F(DriveTest, SeesNamesTextsAndPlaces)
{
    fromText("Item { objectName: 'shop'; x: 10; y: 20; width: 100; height: 50;"
             "Text { text: 'Closed'; y: 60; width: 80; height: 30 }"
             "Text { text: 'ghost'; opacity: 0 } Item { visible: false; Text { text: 'hidden' } } }");
    EXPECT_EQ(drive.Answer("state")["items"].write(),
        R"([{"path":"shop","text":"","rect":[10,20,100,50]},{"path":"shop","text":"Closed","rect":[10,80,80,30]}])");
}

TEST_F(DriveTest, FindsWhatIsWrongWithAScreen)
{
    fromText("Item { width: 1080; height: 2160;"
             "UiText { text: 'Fits'; width: 300 } UiText { text: 'Welcome to the shop'; y: 100; width: 90; height: 50 }"
             "UiText { text: 'Sale'; y: 200 } UiText { text: 'Today'; x: 20; y: 210 }"
             "UiText { text: 'Far out'; x: 1050; y: 300 } UiText { text: 'Price'; x: 320; y: 440 }"
             "UiButton { text: 'Buy'; x: 300; y: 400 } UiButton { text: 'Unaffordable'; x: 700; y: 400; width: 100 }"
             "UiButton { text: 'Later'; x: 450; y: 480 } UiText { text: 'New'; x: 460; y: 500 }"
             "Flickable { objectName: 'list'; y: 900; width: 1080; height: 400; Item { width: 50; height: 50 } } }");
    QStringList found;
    const Json flaws = drive.Answer("flaws");
    for (const auto& flaw : flaws["flaws"].array())
        found << flaw.toQString();
    EXPECT_EQ(found.join(", ").toStdString(),
        "'Welcome to the shop' is cut, 'Today' covers 'Sale', 'Far out' leaves the screen, 'Buy' covers 'Price', "
        "'Unaffordable' is cut, 'Later' covers 'Buy', list is empty");
}

TEST_F(DriveTest, FindsWhatAFingerWouldMiss)
{
    auto* screen = fromText("Item { width: 1080; height: 2160;"
                            "UiClickable { objectName: 'large'; x: 100; y: 100; width: 160; height: 110 }"
                            "UiClickable { objectName: 'low'; x: 100; y: 300; width: 160; height: 60 }"
                            "UiButton { objectName: 'reaching'; x: 400; y: 300; width: 60; height: 60 }"
                            "UiClickable { objectName: 'narrowed'; x: 100; y: 500; width: 160; height: 110 }"
                            "UiClickable { x: 190; y: 500; width: 200; height: 110 }"
                            "UiClickable { objectName: 'covered'; x: 500; y: 100; width: 60; height: 60 }"
                            "UiClickable { x: 450; y: 50; width: 200; height: 200 } }");
    for (auto* item : screen->childItems())
        qobject_cast<TouchItem*>(item)->onClick = [] {};
    const Json answer = drive.Answer("small");
    QStringList found;
    for (const auto& small : answer["small"].array())
        found << small.toQString().section(' ', 1, 1);
    EXPECT_EQ(found, QStringList({ "low", "narrowed" })) << answer.write();
}

TEST_F(DriveTest, DragsAndTypes)
{
    auto* list = fromText("Flickable { objectName: 'list'; width: 1080; height: 1000; contentHeight: 5000 }");
    ask("drag 500 800 500 300");
    EXPECT_GT(list->property("contentY").toDouble(), 300);

    auto* field = fromText("TextInput { focus: true }");
    for (const char* key : { "M", "i", "a", "x", "Backspace" })
        ask(QString("key ") + key);
    EXPECT_EQ(field->property("text").toString(), "Mia");
}

TEST_F(DriveTest, OpenPanelsSpeakANewLanguageToo)
{
    auto *title = fromText("Text {}"), *name = fromText("Text { property bool isByPlayer: true }");
    for (auto* item : { title, name }) {
        item->setParentItem(UISystem::Instance().GetUIParent(UIShowLayer::Popup));
        item->setProperty("text", Localization::Translate("Season1_Wild/Name"));
    }
    for (const auto& [language, text] :
        { std::pair { "de", "Wilde Gäste" }, { "long", "Wildwi Guestsgue" }, { "en", "Wild Guests" } }) {
        ask(QString("speak ") + language);
        EXPECT_EQ(title->property("text").toString(), text);
        EXPECT_EQ(name->property("text").toString(), "Wild Guests") << "a player's name";
    }
}

TEST_F(DriveTest, TimeRunsFromWhereTheClocksWereSet)
{
    ask("clock 2026-03-01T10:00:00Z 2026-03-01T10:00:07Z");
    const qint64 before = clocks().device.now();
    const auto& server = Quelto::ServerClock::Instance();
    EXPECT_EQ(server.Now() - before, 7000);
    ask("wait 90");
    EXPECT_EQ(clocks().device.now() - before, 90'000);
    ask("set serverClock 2026-03-02T10:00:00Z");
    EXPECT_EQ(server.Now() - before, 86'400'000);
}

TEST_F(DriveTest, ThePhonesSideCallsBackWithTheNextFrame)
{
    QStringList heard;
    native.callback = [&](const QString& name, const QString& text) { heard << name << text; };
    ask("native onPaid {\"id\": \"gems 5\"}");
    EXPECT_TRUE(heard.isEmpty());
    ask("wait 0");
    EXPECT_EQ(heard, QStringList({ "onPaid", "{\"id\": \"gems 5\"}" }));
}

TEST_F(DriveTest, SettingsOfThePhoneCanBeChosen)
{
    EXPECT_EQ(ask("set payment cancel"), "{}");
    EXPECT_EQ(native.settings["payment"].toText(), "cancel");
    ask("set products { 5: { price: '5 €' } }");
    EXPECT_EQ(native.settings["products"]["5"]["price"].toText(), "5 €");
    EXPECT_NE(ask("set weather fine").find("error"), std::string::npos);
}
