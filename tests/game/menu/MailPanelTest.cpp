// The mailbox by touch, with letters of the cloud.
#include "base/Localization.h"
#include "game/menu/panels/Item_Mail.h"
#include "game/menu/panels/UIPanel_Mail.h"
#include "game/shell/rewards/UIPanel_ShowRewards.h"
#include "sdk/cloud/mail/MailSystem.h"
#include "tests/support/OnlineGame.h"
#include "ui/panels/UISystem.h"

// The mailbox of a player who is signed in. post and cloudIs prepare the cloud, open shows the
// panel, and envelope and choose count the rows from 0 at the top.
struct MailPanel : OnlineGameTest {
    MailPanel() : OnlineGameTest("mia@home.example") {}
    // The newest letter first. Each letter lives until the year 5138, unless it says otherwise.
    void post(const std::vector<const char*>& letters)
    {
        Json::Array users;
        // Ids and times count down together: of three letters the first gets 3 and the last 1,
        // which makes the first the newest.
        int64_t id = int64_t(letters.size());
        for (const char* text : letters) {
            Json letter = Json::parse(text, nullptr, true);
            letter.set("id", id);
            letter.set("record_time", id);
            if (!letter.find("expired_time"))
                letter.set("expired_time", 99'999'999'999'999);
            users.push_back(letter);
            --id;
        }
        const QString account = Quelto::FirebaseSystem::Instance().FirebaseID();
        phone().cloud.Set("documents", account + "/user_mails", Json::Object { { "users", users } });
    }
    // Says how calls to the cloud answer, by name: a number delays the answer by that many
    // seconds, "fail" refuses it, and {} lets everything work again.
    void cloudIs(const char* calls) { phone().settings.Set("cloudCalls", Json::parse(calls)); }
    // Shorter times than usual show the panel before the cloud has answered.
    void open(double seconds = 1.5)
    {
        UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_Mail", UIShowLayer::Popup));
        run(seconds);
        panel = UISystem::Instance().TryGetUI<UIPanel_Mail>("UIPanel_Mail");
    }
    Item_Mail* envelope(int row) const { return qobject_cast<Item_Mail*>(panel->layoutTrans->cellOf(row)); }
    void choose(int row)
    {
        click(envelope(row));
        run(.7);
    }
    // Needs the panel of rewards to be open, so a claim must have gone through before.
    void takePrizes()
    {
        click(findItem(stage().canvas, "UIPanel_ShowRewards/collect"));
        run(3);
    }
    // What was gained beyond the 100 gems the player starts with.
    static int gems() { return Currencies::Instance().Gems() - 100; }

    // Becomes null by itself when the panel is destroyed, which is how a test sees that it has
    // closed.
    QPointer<UIPanel_Mail> panel;
};

TEST_F(MailPanel, LettersAreCollectedOneByOne)
{
    post({ "{ title: 'Second Helpings', content: 'Please bake again.', gift: [{ name: 'gems', num: 20 }] }",
        "{ title: 'A Fish This Big', gift: [{ name: 'gems', num: 5 }] }", "{ title: 'Cheese' }" });
    open();
    picture("mail");
    EXPECT_EQ(panel->t_mailTitle->text(), "Second Helpings");
    // The first letter is chosen on opening and so counts as read; the second still waits.
    EXPECT_FALSE(envelope(0)->unread->isVisible());
    EXPECT_TRUE(envelope(1)->unread->isVisible());
    choose(1);
    EXPECT_EQ(panel->t_mailTitle->text(), "A Fish This Big");

    click(panel->btn_claim);
    EXPECT_TRUE(panel->btn_claim->waiting());
    // A second tap while the claim is under way must not pay again: 5 gems are expected below, not
    // 10.
    click(panel->btn_claim);
    run(3);
    takePrizes();
    EXPECT_EQ(gems(), 5);
    // The claimed letter has left the list. The first one is chosen again and the third has moved
    // up into row 1.
    EXPECT_EQ(panel->t_mailTitle->text(), "Second Helpings");
    EXPECT_EQ(envelope(1)->t_title->text(), "Cheese");

    click(panel->btn_claim);
    run(3);
    takePrizes();
    // 5 gems from before and 20 from this letter.
    EXPECT_EQ(gems(), 25);
    EXPECT_EQ(panel->t_mailTitle->text(), "Cheese");
    EXPECT_FALSE(panel->btn_claim->isVisible());
    click(findItem(panel, "close"));
    run(1);
    EXPECT_FALSE(panel);
}

TEST_F(MailPanel, AClaimThatFailsCanBeTriedAgain)
{
    // The second prize has a name the game doesn't know. It must neither block the claim nor
    // change what the gems pay.
    post({ "{ title: 'Cheese', gift: [{ name: 'gems', num: 20 }, { name: 'of a newer version', num: 1 }] }" });
    open();
    // Only the writing fails, so the letter itself can still be read.
    cloudIs(R"({"updateFirestore user_mails":"fail"})");
    click(panel->btn_claim);
    run(1);
    picture("mail_failed");
    EXPECT_FALSE(panel->btn_claim->waiting());
    // Nothing is paid before the cloud has taken note, or a second try would pay twice.
    EXPECT_EQ(gems(), 0);
    cloudIs("{}");
    click(panel->btn_claim);
    run(3);
    takePrizes();
    EXPECT_EQ(gems(), 20);
    EXPECT_TRUE(panel->noMailRoot->isVisible());
}

TEST_F(MailPanel, LettersAreThereAsSoonAsTheyAreKnown)
{
    post({ "{ title: 'Cheese' }" });
    cloudIs(R"({"user_mails":1})"); // the cloud answers after a second
    // Still before the answer, so the panel can only say that it is looking.
    open(.8);
    EXPECT_TRUE(panel->noMailRoot->isVisible());
    EXPECT_EQ(panel->t_NoMail->text(), "Let me look…");
    run(1.5);
    EXPECT_EQ(panel->t_mailTitle->text(), "Cheese");
    panel->Close();
    run(1);
    cloudIs(R"({"user_mails":"fail"})");
    // Much too soon for an answer: the letter shown is the one known from the first opening. It
    // also has to outlast the failure that follows.
    open(.1);
    EXPECT_EQ(panel->t_mailTitle->text(), "Cheese");
    run(1);
    EXPECT_TRUE(panel->hasMailRoot->isVisible());
}

// For a letter with a link the button opens the page instead of claiming, so its gift is neither
// shown nor paid.
TEST_F(MailPanel, ALinkOpensItsPageAndPaysNothing)
{
    post({ "{ link: 'https://example.org/choir', gift: [{ name: 'gems', num: 20 }] }" });
    open();
    EXPECT_FALSE(panel->scroll_rewardItem->isVisible());
    click(panel->btn_claim);
    run(2);
    EXPECT_TRUE(reports().contains("example.org"));
    EXPECT_EQ(gems(), 0);
    EXPECT_EQ(panel->t_mailTitle->text(), "Rewards"); // a letter without a title
}

TEST_F(MailPanel, TextsAreInThePlayersLanguage)
{
    Localization::SetCurrentCode("de");
    const QString mailbox = Localization::Translate("Obj/Chain/Mailbox");
    // The player's own language goes first, then the translation of the key, then English, and
    // otherwise the text is empty. So with German chosen, the key wins over "Hello". Text that
    // isn't JSON is looked up as a key and shown as it stands if there is none, while a broken
    // object such as {Hello} shows nothing.
    const std::pair<const char*, QString> texts[] { { "", "" }, { "Obj/Chain/Mailbox", mailbox },
        { "Just words {0}", "Just words {0}" }, { R"({"en":"Hello","de":"Hallo","key":"Obj/Chain/Mailbox"})", "Hallo" },
        { R"({"en":"Hello","key":"Obj/Chain/Mailbox"})", mailbox }, { R"({"fr":"Salut","en":"Hello"})", "Hello" },
        { R"({"fr":"Salut"})", "" }, { "{Hello}", "" } };
    for (const auto& [text, shown] : texts)
        EXPECT_EQ(UIPanel_Mail::GetLocalizeText(text), shown) << text;
}
