// Posters of other games: what the web service says, what the phone hears, and the carousel, played by touch.
#include "engine/data/DataFolder.h"
#include "game/menu/HVPageView.h"
#include "game/promotion/carousel/CrossPromotionADSystem.h"
#include "game/promotion/carousel/UIPanel_CrossPromotionAD.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/core/config/WebAddresses.h"
#include "tests/support/SavedGame.h"
#include "tests/support/WebServer.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UISystem.h"
#include <QBuffer>

struct Carousel : SavedGameTest {
    Carousel()
    {
        setDataFolder(kept.path());
        connect();
        server.answer = [this](const WebServer::Asked& asked) -> WebServer::Answer {
            if (asked.path.startsWith("/games"))
                return { status, list };
            if (asked.path == "/gone.png")
                return { 404 };
            QImage poster(108, 140, QImage::Format_RGB32);
            poster.fill(asked.path == "/1.png" ? Qt::darkCyan : Qt::darkMagenta);
            QBuffer file;
            poster.save(&file, "PNG");
            return { 200, file.data() };
        };
    }
    ~Carousel() override { setDataFolder("."); }

    void openMenu()
    {
        TopResourceManager::Make();
        UISystem::Instance().ShowUI(UIPanelData_MainMenu());
        run(3);
    }
    void connect()
    {
        Quelto::BraxoSdkListener::Instance().Enable();
        Quelto::WebAddresses::Instance().promotions = server.address("/games");
    }
    QByteArray app(const QString& package, const QString& image = {}) const
    {
        const QString address = image.isEmpty() ? server.address('/' + package + ".png") : image;
        return QString(R"({"image": "%1", "package_name": "%2"})").arg(address, package).toUtf8();
    }
    void begin(const QByteArray& reply)
    {
        list = reply;
        server.asked.clear();
        system().InitSystem();
        EXPECT_TRUE(waitFor([&] { return !server.asked.isEmpty(); }));
    }
    void beginWith(int posters)
    {
        QByteArrayList apps;
        for (int i = 1; i <= posters; ++i)
            apps << app(QString::number(i));
        begin(R"({"apps": [)" + apps.join(',') + "]}");
        EXPECT_TRUE(waitFor([] { return system().IsReady(); }));
    }
    UIPanel_CrossPromotionAD* ask()
    {
        if (!UISystem::Instance().IsBaseUI("UI_MainMenu"))
            openMenu();
        phone().SendCallback("onCrossPromotionDisplayed", "");
        for (int tenths = 0; tenths < 20 && !panel(); ++tenths)
            run(.1);
        run(1); // the panel comes
        return panel();
    }
    static UIPanel_CrossPromotionAD* panel()
    {
        return UISystem::Instance().TryGetUI<UIPanel_CrossPromotionAD>("UIPanel_CrossPromotionAD");
    }
    int finished() const { return reports().count("crossPromotionFinished"); }
    QStringList visited() const // the store's pages that were opened
    {
        QStringList packages;
        for (const auto& line : reports().split('\n'))
            if (const auto at = line.indexOf("label,carousel,promoteapp,"); at >= 0)
                packages << line.mid(at + 26).split(',')[0];
        return packages;
    }
    static CrossPromotionADSystem& system() { return CrossPromotionADSystem::Instance(); }

    const QTemporaryDir kept;
    WebServer server;
    QByteArray list;
    int status = 200;
};

TEST_F(Carousel, ThePhoneHearsOfItOnceEveryPosterIsHere)
{
    beginWith(2);
    EXPECT_EQ(server.asked[0].method, "POST");
    EXPECT_TRUE(server.asked[0].path.startsWith("/games?package_name=com.vantorel")) << server.asked[0].path.data();
    EXPECT_EQ(reports().count("crossPromotionResPrepared"), 1);
    restart();
    connect();
    beginWith(3);
    EXPECT_EQ(server.asked.size(), 2) << "the others were kept";
    EXPECT_EQ(reports().count("crossPromotionResPrepared"), 2);
}

TEST_F(Carousel, WithoutPostersItNeverOpens)
{
    const QByteArray good = app("1");
    const std::pair<int, QByteArray> cases[] {
        { 500, R"({"apps": [)" + good + "]}" }, { 200, "" }, { 200, "no list" }, { 200, "[]" },
        { 200, R"({"apps": "none"})" }, { 200, R"({"apps": []})" },
        { 200, R"({"apps": [{"image": 5}, 7, {"package_name": "2"}]})" },
        { 200, R"({"apps": [)" + good + ',' + app("2", server.address("/gone.png")) + "]}" }, // poster missing for now
    };
    for (const auto& [how, reply] : cases) {
        status = how;
        begin(reply);
        int frames = 0;
        waitFor([&] { return ++frames > 10; }); // the answers are on their way
        EXPECT_FALSE(ask()) << reply.data();
    }
    EXPECT_FALSE(reports().contains("crossPromotionResPrepared"));
}

TEST_F(Carousel, ADamagedEntryCostsItself)
{
    begin(R"({"apps": [)" + app("2", "file:///etc/hostname") + ',' + app("2", server.address("/../2.png")) + ','
        + app("", server.address("/2.png")) + ',' + app("1") + "]}");
    EXPECT_TRUE(waitFor([] { return system().IsReady(); }));
    EXPECT_EQ(system().CrossPromotionADInfos().size(), 1);
}

TEST_F(Carousel, TheMiddlePosterAndTheButtonLeadToItsGame)
{
    beginWith(3);
    auto* panel = ask();
    ASSERT_TRUE(panel);
    const QPointF middle = centerOf(findItem(panel, "posters"));
    click(middle);
    click(middle); // the store is opening already
    run(.6);
    click(middle + QPointF(470, 0)); // the poster beside the middle is no button
    EXPECT_EQ(visited(), QStringList { "1" });
    drag(middle, middle - QPointF(300, 0));
    click(middle); // the carousel still moves
    run(1);
    picture("carousel");
    click(panel->btn_start);
    EXPECT_EQ(visited(), QStringList({ "1", "2" }));
    panel->tabGroup->onChange(2);
    run(1);
    click(middle);
    EXPECT_EQ(visited(), QStringList({ "1", "2", "3" }));
}

TEST_F(Carousel, TheCrossComesAfterFiveSeconds)
{
    beginWith(1);
    auto* panel = ask();
    ASSERT_TRUE(panel);
    EXPECT_FALSE(panel->tabGroup->isVisible());
    click(panel->btn_close);
    click(QPointF(60, 1900));
    run(3.6);
    EXPECT_FALSE(panel->btn_close->isVisible());
    EXPECT_TRUE(panel->txt_close->text().endsWith('1')) << panel->txt_close->text().toStdString();
    run(1);
    EXPECT_EQ(finished(), 0);
    click(panel->btn_close);
    run(1);
    EXPECT_FALSE(Carousel::panel());
    EXPECT_EQ(finished(), 1);
}

TEST_F(Carousel, OfTwoEachHasTheOtherOnBothSides)
{
    beginWith(2);
    auto* panel = ask();
    ASSERT_TRUE(panel);
    const QPointF middle = centerOf(findItem(panel, "posters"));
    for (const char* next : { "2", "1", "2" }) {
        drag(middle, middle + QPointF(300, 0));
        run(1);
        click(panel->btn_start);
        run(1);
        EXPECT_EQ(visited().last(), next);
    }
    EXPECT_EQ(panel->tabGroup->chosen(), 1);
    picture("carousel-two");
}

TEST_F(Carousel, NobodyIsCalledAway)
{
    beginWith(3);
    UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_MoreGame", UIShowLayer::Popup));
    run(1);
    EXPECT_FALSE(ask()) << "from another panel";
    UISystem::Instance().HideUI("UIPanel_MoreGame");
    HVPageView::SkipToPage(HVPageView::Shop);
    run(1);
    EXPECT_FALSE(ask()) << "from the shop";
    HVPageView::SkipToPage(HVPageView::Home);
    run(3);
    ASSERT_TRUE(panel());
    EXPECT_TRUE(ask()) << "it is there";
    panel()->Close();
    run(4);
    EXPECT_FALSE(UISystem::Instance().HasUIInShow()) << "asked for three times, it came twice";
    EXPECT_EQ(finished(), 1);
    EXPECT_FALSE(ask()) << "one thing a visit";
}

TEST_F(Carousel, WhoPaysNeverMeetsItAndThePhoneWaitsForNothing)
{
    beginWith(1);
    auto& player = PlayerData::Instance();
    player.AddADGift();
    EXPECT_FALSE(ask());
    EXPECT_EQ(finished(), 1);
    player.buyADTime = QDateTime();
    player.Pay_Totals = 1;
    EXPECT_FALSE(ask());
    EXPECT_EQ(finished(), 2);
    player.Pay_Totals = 0;
    HVPageView::SkipToPage(HVPageView::Shop);
    run(1);
    EXPECT_FALSE(ask());
    player.Pay_Totals = 1; // paid just now, in the shop
    HVPageView::SkipToPage(HVPageView::Home);
    run(3);
    EXPECT_FALSE(panel());
    EXPECT_EQ(finished(), 3);
}
