// What a player seldom meets, or only on one day of the week: the tour looks at that, too.
#include "app/savegame/Black_Board.h"
#include "app/savegame/UIPanel_EmailLogin.h"
#include "app/savegame/UI_NewFiling.h"
#include "base/Localization.h"
#include "engine/Clock.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/events/daily/UIPanelData_Daily.h"
#include "game/events/daily/UIPanelData_DungeonTask.h"
#include "game/events/goals/DailyTaskSystem.h"
#include "game/menu/HVPageView.h"
#include "game/menu/panels/UIPanel_Mail.h"
#include "game/promotion/games/Activity_CrossPromotion.h"
#include "game/promotion/games/CrossPromotionSystem.h"
#include "game/promotion/messages/UIPanelData_CrossPromotion.h"
#include "game/shell/wallet/InternalShopData.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/cloud/mail/MailSystem.h"
#include "tests/app/Languages.h"
#include "tests/game/events/Today.h"
#include "ui/panels/UIPanel_LoginTip.h"

using Localization::Translate;
using Quelto::FirebaseSystem;

TEST_P(Languages, HaveRoomAroundTheSavedGame)
{
    static constexpr struct {
        const char *title, *text, *about = "";
    } notes[] {
        { "Saving/Full/Title", "Saving/Full/Text" },
        { "Saving/Damaged/Title", "Saving/Damaged/Text" },
        { "Saving/CloudDamaged/Title", "Saving/CloudDamaged/Text" },
        { "Saving/CloudSilent/Title", "Saving/CloudSilent/Text" },
        { "Code/Refused", "Code/NoAnswer" },
        { "Obj/AccountError/Tips1", "Obj/Account/NoAnswer" },
        { "Obj/AccountError/Tips2", "Obj/AccountError/Tips4" },
        { "Obj/AccountError/Tips2", "Obj/Account/SwitchLoses", "15" },
        { "Obj/Account/UnbindTitle", "Obj/Account/UnbindText", "Marigold" },
    };
    for (const auto& [title, text, about] : notes)
        show(UIPanelData_LoginTip(Translate(title), Translate(text, { about }), Translate("Saving/Okay")),
            QString(text).replace('/', '-'));
    for (const int days : { 0, 1, 12 }) {
        UIPanelData_NewFiling games;
        games.localLevel = 15;
        games.cloudLevel = 15 + days;
        games.cloudDate = QDateTime::fromMSecsSinceEpoch(clocks().device.now()).addDays(-days);
        show(games, QString::number(days));
    }
    show("UI_Nosignal");

    // The account's panel, and what follows a tap there.
    struct Step {
        const char* name;
        QStringList commands;
    };
    static const Step steps[] {
        { "guest", { "set signIn succeed", "touch UIPanel_AccountLogin/recovery" } },
        { "no-answer", { "set cloud silent", "touch UIPanel_AccountLogin/games", "wait 30" } },
        { "tied", { "set cloud succeed", "touch UIPanel_AccountLogin/games", "wait 3" } },
        { "both", { "touch UIPanel_AccountLogin/friends", "wait 3" } },
        { "saved", { "touch UIPanel_AccountLogin/save" } },
        { "not-saved", { R"(set cloudCalls {"setFirestore player_data":"fail"})", "touch UIPanel_AccountLogin/save" } },
        { "copied", { "set cloudCalls {}", "touch UIPanel_AccountLogin/copy" } },
    };
    panels().ShowUI(UIPanelDataBase("UIPanel_AccountLogin", UIShowLayer::TopPopup));
    run(2);
    for (const auto& [name, commands] : steps) {
        for (const QString& command : commands)
            does(command);
        look(QString("account-") + name, .9); // while it still says so
        run(2);
    }
    close();
    show(UIPanelDataBase("UIPanel_Setting", UIShowLayer::TopPopup), "-account");
    Black_Board::Instance().OnReadFirestoreSuccess(R"({"block":1})");
    look("account-blocked");
    Black_Board::Instance().OnReadFirestoreSuccess("{}");
    run(1);
}

TEST_P(Languages, HaveRoomInThePost)
{
    const QString words = Translate("Saving/CloudDamaged/Text"), more = Translate("Obj/AccountError/Tips4");
    const QString gifts = R"([{"name":"gems","num":20},{"name":"coins","num":1500},{"name":"energy","num":100},
        {"name":"Blender_4","num":1},{"name":"EnergyChest","num":2},{"name":"Candy_1","num":3}])";
    const struct {
        QString title, content, gift, link;
        bool isRead;
    } letters[] {
        { Translate("Saving/CloudDamaged/Title"), QStringList { words, more, words, more, words }.join("\n\n"), gifts },
        { Translate("Obj/AccountError/Tips1"), Translate("Obj/MailBox/NoMail/Text1"), "[]" },
        { "", "", R"([{"name":"gems","num":5}])" },
        { Translate("Obj/Account/Title"), words, "[]", "https://example.org/choir" },
        { Translate("Title/GameName"), more, gifts, "", true },
        { Translate("Saving/Damaged/Title"), words, "[]", "", true },
    };
    Json::Array users;
    for (const auto& letter : letters)
        users.push_back(
            Json::Object { { "id", 9 - int64_t(users.size()) }, { "record_time", 9 - int64_t(users.size()) },
                { "expired_time", timeFrom("2026-03-04T10:00:00Z").toMSecsSinceEpoch() }, { "title", letter.title },
                { "content", letter.content }, { "gift", Json::parse(letter.gift.toUtf8()) }, { "link", letter.link },
                { "is_read", letter.isRead } });
    phone().cloud.Set(
        "documents", FirebaseSystem::Instance().FirebaseID() + "/user_mails", Json::Object { { "users", users } });
    Quelto::Mail::MailSystem::Instance().RefreshMail();
    run(2);
    look("post-home");
    show(UIPanelDataBase("UIPanel_Setting", UIShowLayer::TopPopup), "-post");
    panels().ShowUI(UIPanelDataBase("UIPanel_Mail", UIShowLayer::TopPopup));
    run(2);
    const auto* mailbox = panels().TryGetUI<UIPanel_Mail>("UIPanel_Mail");
    ASSERT_TRUE(mailbox);
    for (int i = 0; i < int(std::size(letters)); ++i) {
        mailbox->layoutTrans->jump(i, .3);
        run(.5);
        click(mailbox->layoutTrans->cellOf(i));
        look(QString("post-%1").arg(i + 1));
    }
    close();

    for (const char* message : { "words", "coins", "money" }) { // the last one stays for a day
        does(QString("message ") + message);
        run(1.5);
        show("UIPanel_InAppMessage", QString("-") + message);
    }
    Activity_CrossPromotion::Instance().SaveNewPromotion("com.vantorel.owlpost");
    show(UIPanelData_CrossPromotion());
    CrossPromotionSystem::Instance().ShowResumePromotionUI();
    for (int poster = 1; poster <= 3; ++poster)
        look(QString("poster-%1").arg(poster), 4);
    close();
}

TEST_P(Languages, HaveRoomOnEachDayOfTheWeek)
{
    auto& daily = DailyActiveSystem::Instance;
    for (int day = 2; day <= 8; ++day) {
        comeBack(qPrintable(QString("2026-03-0%1T10:00:00Z").arg(day)), QString("day%1-comes").arg(day));
        const auto today = daily().Daily_Type();
        const QString name = '-' + GetName(today);
        show(UIPanelData_Daily(DailyOpenType::NORMAL), name);
        show(UIPanelData_DungeonTask(today), name);
        show("UIPanel_DailyTask", name);
        HVPageView::SkipToPage(HVPageView::Events);
        look("page-events" + name);
    }
    auto& wallet = Currencies::Instance();
    for (const auto& [currency, goal] :
        { std::pair { CurrencyID::Energy, 60 }, { CurrencyID::Coins, 100 }, { CurrencyID::Gems, 5 } })
        wallet.Spend(currency, goal, "tour");
    panels().ShowUI(UIPanelDataBase("UIPanel_DailyTask", UIShowLayer::Popup));
    look("goals-reached");
    auto& goals = DailyTaskSystem::Instance();
    for (const auto& goal : QList(goals.Goals()))
        goals.TryClaimDailyReward(goal.taskID, stage().center());
    look("goals-claimed", 4);
    close();

    does("open " + GetName(daily().Daily_Type()));
    look("event-board", 4);
    show(InternalShopData(), "-event");
    fulfilToday();
    show(UIPanelData_DungeonTask(daily().Daily_Type()), "-done");
    EXPECT_TRUE(daily().HandIn());
    run(3);
    close();
    panels().HideMergeUIAndShowMain();
    run(4);
    close(); // what has come by itself
    HVPageView::SkipToPage(HVPageView::Events);
    look("page-events-done");
    clocks().server.set(clocks().server.now() + 86'400'000);
    look("page-events-over");
}

TEST_P(Languages, HaveRoomForWhoIsNew)
{
    does("level 2");
    for (const auto& [page, name] : { std::pair { HVPageView::Shop, "shop" }, { HVPageView::Book, "book" },
             { HVPageView::Events, "events" }, { HVPageView::Home, "home" } }) {
        HVPageView::SkipToPage(page);
        look(QString("new-") + name);
    }
}
