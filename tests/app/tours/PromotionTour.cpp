#include "base/Localization.h"
#include "engine/data/DataFolder.h"
#include "engine/run/Clock.h"
#include "game/menu/panels/UIPanel_Mail.h"
#include "game/promotion/carousel/CrossPromotionADSystem.h"
#include "game/promotion/games/Activity_CrossPromotion.h"
#include "game/promotion/games/CrossPromotionSystem.h"
#include "game/promotion/messages/UIPanelData_CrossPromotion.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/cloud/mail/MailSystem.h"
#include "sdk/core/config/WebAddresses.h"
#include "tests/app/tours/Languages.h"
#include "tests/support/WebServer.h"

using Localization::Translate;
using Quelto::FirebaseSystem;

TEST_P(Languages, HaveRoomInThePost)
{
    // The letters are made of translated texts, so they are as long in each language as the game's
    // own sentences.
    const QString words = Translate("Saving/CloudDamaged/Text"), more = Translate("Obj/AccountError/Tips4");
    const QString gifts = R"([{"name":"gems","num":20},{"name":"coins","num":1500},{"name":"energy","num":100},
        {"name":"Blender_4","num":1},{"name":"EnergyChest","num":2},{"name":"Candy_1","num":3}])";
    // Members that a letter leaves out are empty or false, so the first three have no link, and
    // the first four are unread. The set covers a long text with gifts, a text alone, gifts
    // without words, a link, and two letters already read.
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
    // The number is taken before the letter is added, so the first gets 9 and the sixth gets 4:
    // ids and times fall in the order of the array. A tenth letter would get 0.
    for (const auto& letter : letters)
        users.push_back(
            Json::Object { { "id", 9 - int64_t(users.size()) }, { "record_time", 9 - int64_t(users.size()) },
                { "expired_time", timeFrom("2026-03-04T10:00:00Z").toMSecsSinceEpoch() }, { "title", letter.title },
                { "content", letter.content }, { "gift", Json::parse(letter.gift.toUtf8()) }, { "link", letter.link },
                { "is_read", letter.isRead } });
    // The document must be in the cloud before the mail is refreshed, as that is when the game
    // fetches it. It lies under the player's own id.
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
        // The list jumps to the letter before its cell is asked for, as a cell far down may be out
        // of sight. The run of half a second outlasts the .3 of the jump, so the click meets a
        // list at rest.
        mailbox->layoutTrans->jump(i, .3);
        run(.5);
        click(mailbox->layoutTrans->cellOf(i));
        look(QString("post-%1").arg(i + 1));
    }
    close();

    for (const char* message : { "words", "coins", "money" }) { // "money" comes last: it stays for a day
        does(QString("message ") + message);
        run(1.5);
        show("UIPanel_InAppMessage", QString("-") + message);
    }
    // The promotion is saved first, so that the panel has a game to show.
    Activity_CrossPromotion::Instance().SaveNewPromotion("com.vantorel.owlpost");
    show(UIPanelData_CrossPromotion());
    CrossPromotionSystem::Instance().ShowResumePromotionUI();
    for (int poster = 1; poster <= 3; ++poster)
        look(QString("poster-%1").arg(poster), 4);
    close();

    // The carousel writes into a folder of its own, which Qt deletes when the test ends.
    const QTemporaryDir kept;
    setDataFolder(kept.path());
    WebServer web;
    // One server plays both parts: a POST gets the list of games, whose picture has an address on
    // this same server, and any other request gets the bytes of a picture.
    web.answer = [&](const WebServer::Asked& asked) -> WebServer::Answer {
        const QString games = R"({ "apps": [{ "package_name": "com.vantorel.owlpost", "image": "%1" }] })";
        return { 200, asked.method == "POST" ? games.arg(web.address("/poster")).toUtf8() : catalogue().read("1f989") };
    };
    // The address must be known before the carousel starts and asks for its games.
    Quelto::WebAddresses::Instance().promotions = web.address();
    auto& carousel = CrossPromotionADSystem::Instance();
    carousel.InitSystem();
    // The leading :: passes over any member of the same name. EXPECT, unlike ASSERT, lets the test
    // go on if this fails, so the data folder is still set back at the end.
    EXPECT_TRUE(::waitFor([&] { return carousel.IsReady(); }));
    show("UIPanel_CrossPromotionAD");
    setDataFolder(".");
}
