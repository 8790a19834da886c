/*
 * Tests how a signal passes a value to its listeners, and what happens when one of them throws,
 * leaves or dies meanwhile. The listeners add what they hear to one shared list, so its length and
 * content show who was told and how often.
 */
#include "engine/wiring/Signal.h"
#include "tests/support/Game.h"

struct SignalTest : GameTest {
    struct Ear : QObject {
        explicit Ear(QStringList& heard) : heard(heard) {}
        void hear(int value) { heard << QString::number(value); }
        void leave(int value)
        {
            hear(value);
            from->forget(this, &Ear::leave);
        }
        QStringList& heard;
        Signal<int>* from = nullptr;
    };
    Signal<int> signal;
    QStringList heard;
};

TEST_F(SignalTest, AFaultInOneListenerLeavesTheOthersAlone)
{
    signal.listen(nullptr, [](int) { throw std::runtime_error("broken ear"); });
    signal.listen(nullptr, [this](int value) { heard << QString::number(value); });
    signal(3);
    EXPECT_EQ(heard, QStringList("3"));
    EXPECT_TRUE(logged.join("").contains("broken ear"));
    // Here the fault reaches the caller, and the second listener misses the 4.
    EXPECT_THROW(signal.tellUntilFault(4), std::runtime_error);
    EXPECT_EQ(heard, QStringList("3"));
}

TEST_F(SignalTest, WhoLeavesWhileItIsToldHearsItOnceMore)
{
    Ear ear(heard);
    ear.from = &signal;
    signal.listen(&ear, &Ear::leave);
    signal.listen(&ear, &Ear::hear);
    signal.listen(&ear, &Ear::hear);
    signal(1);
    signal(2);
    // hear was added twice and this takes off one of the two, so 3 is heard once.
    signal.forget(&ear, &Ear::hear);
    signal(3);
    EXPECT_EQ(heard.join(" "), "1 1 1 2 2 3");
}

TEST_F(SignalTest, TheDeadHearNothing)
{
    auto ear = std::make_unique<Ear>(heard);
    signal.listen(nullptr, [&](int) { ear.reset(); });
    signal.listen(ear.get(), &Ear::hear);
    signal(1);
    EXPECT_EQ(heard, QStringList());
    signal.forgetAll();
    EXPECT_FALSE(signal.isHeard());
}
