/*
 * Drives the running game from screen to screen and fails the test for what looks wrong on each.
 * The constructor writes a saved game, goes through the opening once and starts again a day later
 * on the home screen. From there look() lets time pass, keeps a picture, inspects the screen and
 * then scrolls through its lists, doing the same at each stop. The list of panels that are still
 * unseen is shared by the tours of one process, so that TearDownTestSuite() can name those that no
 * tour has met. Where a stopwatch is set, look() hands the screen to it and returns without
 * picture or inspection.
 */
#include "tests/app/tours/Tour.h"
#include "app/drive/Sight.h"
#include "base/Localization.h"
#include "ui/tutorial/UI_TutorManager.h"
#include "ui/widgets/paint/UiPaint.h"
#include <QDir>
#include <QFileInfo>
#include <QRegularExpression>

Tour::Tour(const Way& way) : m_way(way)
{
    paint::takeCut(); // forgets the cut texts of other tests
    QDir().mkpath(QCoreApplication::applicationDirPath() + "/pictures/" + way.name);
    // All of this is saved before begin() starts the game, so that it comes up with this progress
    // and these coins.
    save("Int", "PlayerData_Exp", 6000);
    save("String", "GoalsTask", R"({"curLevelIndex":15})");
    save("Int", "SaveKey_curLV", 15);
    save("String", "playerName", "Wilhelmina of the Mill");
    save("Int", "Currency_Coins", 98765);
    save("Int", "Currency_Gems", 12345);
    save("Int", "Currency_Energy", 1234);
    // The month stands first: 2 March is later than both starts below, 28 February and 1 March, so
    // this time is still ahead in each of them.
    save("String", "NewComerGift_endTime", "3/2/2026 9:00:00 AM +00:00");
    begin("2026-02-28T10:00:00Z");
    EXPECT_TRUE(waitFor(film));
    click(stage().center());
    EXPECT_TRUE(waitFor(isPlaying, 30));
    comeBack("2026-03-01T10:00:00Z", "home-comes");
}

void Tour::comeBack(const char* time, const QString& looksAt)
{
    restart();
    begin(time);
    EXPECT_TRUE(waitFor(isHome, 30));
    if (m_way.language == "long") // begin() has set any other language
        does("speak long");
    UI_TutorManager::Instance().CloseTutor();
    run(5); // the square comes up, and popups open by themselves
    // At most nine rounds, so that popups that keep coming can't hold up the test for ever. With
    // "home-comes" the pictures are called home-comes1, home-comes2 and so on, one for each round.
    for (int i = 1; !UISystem::Instance().IsBaseUIFirst() && i < 10; ++i) {
        if (!looksAt.isEmpty())
            look(looksAt + QString::number(i));
        UISystem::Instance().HideAllUI();
        run(2);
    }
}

Tour::~Tour()
{
    // Goes back to half the design's size without a notch, so that the window of this way doesn't
    // last beyond the tour.
    const QSize usual = Stage::design.toSize() / 2;
    does(QString("window %1 %2 0").arg(usual.width()).arg(usual.height()));
}

void Tour::begin(const char* time)
{
    // Window, clocks, offers and language are set before start(), so that the game finds them from
    // its first moment on.
    does(QString("window %1 %2 %3").arg(m_way.window.width()).arg(m_way.window.height()).arg(m_way.notch));
    if (stopwatch)
        stopwatch->begin(*this);
    setClocks(time);
    openOffers();
    if (m_way.language != "long")
        Localization::SetCurrentCode(m_way.language); // the start reads which language is set
    start();
}

void Tour::openOffers() // all offers at once, which never happens in the game
{
    // The first group keeps the key, and only the quoted value after it is replaced: "endTime":
    // "2025-01-01" becomes "endTime": "2026-03-03 00:00". The span from 27 February to 3 March
    // holds both days on which the constructor starts the game.
    static const QRegularExpression start(R"re(("start(Time)?": *)"[^"]*")re"), end(R"re(("end(Time)?": *)"[^"]*")re");
    Json remote = phone().settings["remoteConfig"];
    for (const char* offer : { "oneandonegift", "CombiatieGift", "SavingPotGift", "activity_cyclegift2",
             "activity_cyclegift3", "activity_cyclegift4" }) {
        QString text = phone().CallStatic("getRemoteConfigString", { offer }).toString();
        EXPECT_TRUE(text.contains(start)) << offer;
        text.replace(start, R"re(\1"2026-02-27 00:00")re").replace(end, R"re(\1"2026-03-03 00:00")re");
        remote.set(offer, text);
    }
    phone().settings.Set("remoteConfig", remote);
}

void Tour::save(const char* type, const QString& key, const QVariant& value)
{
    // The type becomes part of the method's name: "Int" calls mmSetIntValue.
    phone().CallStatic(QString("mmSet%1Value").arg(type), { key, value });
}

Json Tour::does(const QString& command)
{
    // An error fails the test but doesn't end it; the caller gets the answer either way.
    const Json answer = m_drive.Answer(command);
    EXPECT_TRUE(answer["error"].isNull()) << command.toStdString() << ": " << answer["error"].toText();
    return answer;
}

void Tour::close()
{
    // Gives up after ten rounds, about seven seconds, without a failure of its own.
    for (int times = 0; times < 10 && !UISystem::Instance().IsBaseUIFirst(); ++times) {
        UISystem::Instance().HideAllUI();
        run(.7);
    }
}

// ---- Which panels there are

static QString rootOf(const QString& address) // the type of a template's root
{
    // Finds the first line that begins, without indentation, with a word and " {", which is the
    // root and not one of its children. Without such a line the result is empty.
    static const QRegularExpression root("^(\\w+) \\{", QRegularExpression::MultilineOption);
    return root.match(catalogue().read(address)).captured(1);
}

static bool isPanel(const QString& type) // type: a class, or another template
{
    // Classes are registered as pointers, hence the '*'. A name that isn't registered has no meta
    // object and is looked up as a template instead.
    if (const auto* known = QMetaType::fromName(type.toUtf8() + '*').metaObject())
        return known->inherits(&UIPanelBase::staticMetaObject);
    // Follows the roots from template to template until a registered class decides. A template
    // whose root bears its own name would lead back to itself, so it ends the search.
    const QString address = "templates/" + type + ".qml";
    return catalogue().has(address) && rootOf(address) != type && isPanel(rootOf(address));
}

static QStringList allPanels() // the names of their templates
{
    QStringList panels;
    QSet<QString> bases; // templates that only others are made of needn't open
    for (const QString& address : catalogue().addresses("templates")) {
        const QString name = QFileInfo(address).baseName(), root = rootOf(address);
        if (!isPanel(root))
            continue;
        panels << name;
        // A template may be named like the class at its root; it would strike itself off the list
        // if it counted as its own base.
        if (root != name)
            bases << root;
    }
    // Only after the loop, as a base may be listed before or after the templates that are made of
    // it.
    panels.removeIf([&](const QString& name) { return bases.contains(name); });
    return panels;
}

// Filled at the first call and kept for the whole process: inspect() takes out what it sees, and
// TearDownTestSuite() reports the rest.
static QStringList& unseen()
{
    static QStringList panels = allPanels();
    return panels;
}

void Tour::TearDownTestSuite()
{
    if (stopwatch) // times the screens, and inspects none
        return;
    QSet<QString> all, done; // tests, like "HaveRoomInTheAlbum"
    const auto& suite = *testing::UnitTest::GetInstance()->current_test_suite();
    for (int i = 0; i < suite.total_test_count(); ++i) {
        const auto* test = suite.GetTestInfo(i);
        // What follows the slash is the parameter. A test counts as done if it runs with at least
        // one of its parameters, so a tour in a single way can be a whole one.
        const QString name = QString(test->name()).section('/', 0, 0);
        all << name;
        if (test->should_run())
            done << name;
    }
    if (done == all) // who runs only some tests needn't meet every panel
        for (const QString& panel : unseen())
            ADD_FAILURE() << panel.toStdString() << " is in no tour: see tests/app/tours/Languages.h";
}

// ---- Looking

Json::Array Tour::flaws() { return m_drive.Answer("flaws")["flaws"].array(); }
Json::Array Tour::small() { return m_drive.Answer("small")["small"].array(); }

void Tour::inspect(const QString& screen)
{
    if (stopwatch)
        return;
    // Looks for every panel that is still missing, not just the one that `screen` names. One that
    // is open but still wholly transparent doesn't count as seen.
    unseen().removeIf([](const QString& name) {
        const auto* panel = UISystem::Instance().TryGetUI(name);
        return panel && panel->isVisible() && panel->mainGroup->opacity() > 0;
    });
    for (const QString& text : paint::takeCut()) // flaws() doesn't see texts that are painted in pictures
        tell(screen + ": '" + text + "' is cut");
    // The first answer only decides whether to wait. What gets told below is asked for again, so a
    // flaw that is gone after 1.5 seconds isn't reported.
    if (!flaws().empty()) { // something may still have moved
        run(1.5);
        picture();
    }
    for (const auto& flaw : flaws())
        tell(screen + ": " + flaw.toQString());
    for (const auto& small : small())
        tell(screen + ": " + small.toQString());
}

void Tour::tell(const QString& flaw) // each flaw only once
{
    // The text begins with the screen, so the same flaw on another screen is told again, as it is
    // by another Tour, which has its own m_told.
    if (m_told.contains(flaw))
        return;
    m_told << flaw;
    ADD_FAILURE() << m_way.name.toStdString() << ", " << flaw.toStdString();
}

static bool isInFront(QQuickItem* item)
{
    // RequireReachable() answers by throwing, which becomes a plain yes or no here. Only the
    // middle of the item is tried.
    try {
        RequireReachable({ item->mapToItem(stage().canvas, item->boundingRect().center()), item });
        return true;
    } catch (const DriveFault&) {
        return false;
    }
}

QList<QQuickItem*> Tour::listsIn(QQuickItem* item)
{
    QList<QQuickItem*> lists;
    // Children come first, so a list inside another one is scrolled before the one around it. What
    // is hidden or transparent is left out with all that is in it.
    for (auto* child : item->childItems())
        if (child->isVisible() && child->opacity() > 0)
            lists << listsIn(child);
    if (item->inherits("QQuickFlickable") && isInFront(item))
        lists << item;
    return lists;
}

void Tour::keepPicture(const QString& name)
{
    // Not as PNG: to pack thousands of those takes as long as all the rest.
    picture().save(QString("%1/pictures/%2/%3.jpg").arg(QCoreApplication::applicationDirPath(), m_way.name, name));
}

void Tour::look(const QString& screen, double after)
{
    run(after);
    if (stopwatch)
        return stopwatch->look(*this, screen);
    keepPicture(screen);
    inspect(screen);
    for (const QPointer<QQuickItem> list : listsIn(stage().canvas)) {
        const auto show = [&](double place, const QString& part) {
            list->setProperty("contentY", place);
            run(.4);
            keepPicture(screen + '~' + part);
            inspect(screen);
        };
        // A list with a top margin rests at a negative contentY. One that opened more than 20
        // further down is shown from its top first, or its beginning would be missed.
        const double top = -list->property("topMargin").toDouble();
        if (list->property("contentY").toDouble() > top + 20)
            show(top, "top");
        // The list may be destroyed while frames pass; the QPointer is null then and ends the
        // loop. Numbers begin at 2 because the picture without a number is the first part.
        for (int part = 2; list; ++part) {
            // Asked anew for each part, as a list can grow while it is scrolled. Steps of .7 of
            // its height let neighbouring parts overlap: with a height of 1000 and a content of
            // 2500, `end` is 1500 and the stops are 700, 1400 and 1500.
            const double end = list->property("contentHeight").toDouble() - list->height();
            const double at = list->property("contentY").toDouble();
            if (at > end - 20)
                break;
            show(std::min(at + list->height() * .7, end), QString::number(part));
        }
    }
}

void Tour::expectRoomFor(const QString& text, const QString& place)
{
    for (const auto& flaw : flaws()) {
        const QString said = flaw.toQString();
        // A flaw reads like 'Play now' is cut. The closing quote isn't asked for, so `text` may be
        // just the beginning of what is shown.
        if (said.startsWith('\'' + text) && (said.endsWith(" is cut") || said.endsWith(" leaves the screen")))
            tell(place + ": " + said);
    }
}

void Tour::expectRoomForEach(const QStringList& keys)
{
    QStringList texts;
    // The screen must show exactly one of these texts, so numbers in it have to be 88 and 200 for
    // it to be recognized.
    for (const QString& key : keys)
        texts << Localization::Translate(key, { "88", "200" });
    for (int turn = 0; turn < 6; ++turn, run(15)) // the texts take turns every 15 seconds
        for (const auto& seen : SeenItems())
            if (seen.item->property("text").isValid() && texts.contains(seen.text)) {
                for (const QString& text : texts) {
                    // The item that was found gets all the texts one after another, which saves
                    // waiting for their turns. Flaws of any of them are told under the first key.
                    seen.item->setProperty("text", text);
                    run(.1);
                    picture();
                    inspect(keys.first());
                }
                return;
            }
    ADD_FAILURE() << keys.first().toStdString() << ": none of them is to be seen";
}
