/*
 * Registers member functions of small QObjects under a name, executes that name and checks who was
 * called. The handlers append to one shared list, so its joined text shows both the calls and
 * their order. Events are either global or bound to an owner object, and the two kinds treat
 * duplicates differently. Steps within a test build on each other, since a registration stays
 * until it is undone or its object dies.
 */
#include "sdk/core/run/EventManager.h"
#include "tests/support/Game.h"

using namespace Quelto;

struct EventManagerTest : GameTest {
    struct Ear : QObject {
        explicit Ear(QStringList& heard) : heard(heard) {}
        void hear() { heard << "call"; }
        void hearText(const QString& text) { heard << text; }
        void hearTwo(int number, QString text) { heard << QString::number(number) + text; }
        void hearBool(bool value) { heard << (value ? "yes" : "no"); }
        void fail() { throw std::runtime_error("broken ear"); }
        // Unregisters itself while the event is being executed, so the manager has to stand a
        // change of its handlers in mid-round.
        void leave()
        {
            heard << "last";
            EventManager::UnregisterEvent("e", this, &Ear::leave);
        }
        QStringList& heard;
    };
    QStringList heard;
    Ear ear { heard }, other { heard };
};

TEST_F(EventManagerTest, CallsEachHandlerOnceInOrderUpToAFault)
{
    EventManager::RegisterEvent("e", &ear, &Ear::leave);
    EventManager::RegisterEvent("e", &ear, &Ear::hear);
    EventManager::RegisterEvent("e", &ear, &Ear::hear);
    EventManager::RegisterEvent("e", &ear, &Ear::fail);
    EventManager::RegisterEvent("e", &other, &Ear::hear);
    // First round: `leave` writes "last" and drops out, `hear` writes "call" once although
    // registered twice, then `fail` throws. The exception ends the round without reaching the
    // caller, so `other` hears nothing; the second round adds only "call".
    EventManager::ExecuteEvent("e");
    EventManager::ExecuteEvent("e");
    EXPECT_EQ(heard.join(" "), "last call call");
    EXPECT_EQ(logged, QStringList());

    heard.clear();
    EventManager::UnregisterEvent("e", &ear, &Ear::fail);
    // One removal is enough, because the second registration of the same handler was not added.
    EventManager::UnregisterEvent("e", &ear, &Ear::hear);
    EventManager::UnregisterEvent("nobody's", &ear, &Ear::hear);
    EventManager::ExecuteEvent("e");
    EXPECT_EQ(heard.join(" "), "call"); // the handler of `other`
}

TEST_F(EventManagerTest, TheFirstHandlerDecidesAboutTheArguments)
{
    // Fixes the event's arguments to one bool: neither 1, an int, nor an empty list is converted,
    // so only `true` gets through.
    EventManager::RegisterEvent("e", &ear, &Ear::hearBool);
    EventManager::ExecuteEvent("e", 1);
    EventManager::ExecuteEvent("e");
    EventManager::ExecuteEvent("e", true);
    EXPECT_EQ(heard.join(" "), "yes");
    EXPECT_THROW(EventManager::RegisterEvent("e", &ear, &Ear::hear), std::invalid_argument);
    EXPECT_THROW(EventManager::UnregisterEvent("e", &ear, &Ear::hear), std::invalid_argument);
    EXPECT_THROW(EventManager::RegisterEvent(QString(), &ear, &Ear::hear), std::invalid_argument);

    heard.clear();
    // With its last handler gone, the name is free to take other arguments.
    EventManager::UnregisterEvent("e", &ear, &Ear::hearBool);
    EventManager::RegisterEvent("e", &ear, &Ear::hearTwo);
    EventManager::RegisterEvent("text", &ear, &Ear::hearText);
    EventManager::ExecuteEvent("e", 3, "x");
    EventManager::ExecuteEvent("text", QString("y"));
    EXPECT_EQ(heard.join(" "), "3x y");
}

TEST_F(EventManagerTest, EventsOfAnObjectTakeAHandlerTwiceAndEndWithIt)
{
    auto owner = std::make_unique<QObject>();
    EventManager::RegisterEvent(owner.get(), "e", &ear, &Ear::hear);
    // Kept twice, unlike in a global event: two calls come from the first round and one after a
    // single removal, three in all.
    EventManager::RegisterEvent(owner.get(), "e", &ear, &Ear::hear);
    EventManager::ExecuteEvent("e");
    EventManager::ExecuteEvent(&other, "e");
    EXPECT_EQ(heard, QStringList());
    EventManager::ExecuteEvent(owner.get(), "e");
    EventManager::UnregisterEvent(owner.get(), "e", &ear, &Ear::hear);
    EventManager::ExecuteEvent(owner.get(), "e");
    EXPECT_EQ(heard.join(" "), "call call call");

    // Serves only as a key after reset(); it must not be dereferenced.
    QObject* gone = owner.get();
    owner.reset();
    EventManager::ExecuteEvent(gone, "e");
    EXPECT_EQ(heard.size(), 3);
    EXPECT_THROW(EventManager::RegisterEvent(nullptr, "e", &ear, &Ear::hear), std::invalid_argument);
}

TEST_F(EventManagerTest, TheDeadHearNothing)
{
    auto shortLived = std::make_unique<Ear>(heard);
    EventManager::RegisterEvent("e", shortLived.get(), &Ear::hear);
    shortLived.reset();
    EventManager::ExecuteEvent("e");
    EventManager::RegisterEvent("e", &ear, &Ear::hearBool); // without a handler, the event may have other arguments
    EXPECT_EQ(heard, QStringList());
}
